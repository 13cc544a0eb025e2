import { StyleSheet } from 'react-native';
import { isHarbrookApplyCard } from '@/engine/configuration/productFlags';
import { appStore } from '@/engine/store/appStore';
import { useAppSelector } from '@/engine/store/useAppSelector';
import {
  createValidationResolver,
  FormInput,
  FormRadio,
  FormSlider,
  useAppForm,
} from '@/forms/form';
import { useLocalization, useSubmit } from '@/hooks';
import type { Translate } from '@/i18n/translate';
import { Button, FormCard, FormCardBody, FormCardHeader, VStack } from '@/kit';
import { LoadedPage } from '@/kit/display/LoadedPage';
import { trackCardApplication } from '@/tracking/trackCardApplication';
import { trackFormStepNext } from '@/tracking/trackFormStep';
import type { ApplicationFlow } from '../flow/applicationFlows';
import type { StepProps } from '../flow/formSteps';
import { useSaveApplication } from '../flow/useSaveApplication';
import { useStepDraft } from '../flow/useStepDraft';
import { CardPreviews } from './CardPreviews';
import { cardNameOf, LONGEST_CARD_NAME } from './cardName';
import { limitWithin, mainProduct, useLimitRange } from './useLimitRange';
import { useLimitsShown } from './useLimitsShown';

type CardValues = {
  determineLimitFlag?: 'Y' | 'N';
  /** In dollars. */
  preCreditLimit?: number;
  preNameOnCard?: string;
};

type CardPersonalStepProps = StepProps & {
  flow: ApplicationFlow;
  /** How the name is written on the cards. */
  previewLook?: Omit<Parameters<typeof CardPreviews>[0], 'name'>;
};

/** Lets the applicant choose a limit and the name on the card. */
export function CardPersonalStep({
  flow,
  queryInfo: { info },
  saveOkFun,
  previewLook,
}: CardPersonalStepProps) {
  const { t } = useLocalization();
  const cards = useAppSelector(({ cardApply }) => cardApply.appliedRovuv);
  const isFixedLimit = mainProduct(cards)?.fixedLimit === '1';
  const isPartnerCard = isHarbrookApplyCard(cards);
  const range = useLimitRange();
  const { saveFun, setCardDraftDataFun } = useSaveApplication(flow);
  const { control, getValues, handleSubmit, watch } = useAppForm<CardValues>({
    mode: 'onBlur',
    resolver: ruleFun(t, isPartnerCard),
  });
  const markSaved = useStepDraft(setCardDraftDataFun, () => {
    const { preCreditLimit, ...fields } = cardFields(getValues(), isFixedLimit);
    // As long as no limits are offered, the one that was chosen before stays.
    return preCreditLimit === undefined ? fields : { ...fields, preCreditLimit };
  });
  useLimitsShown(isFixedLimit ? undefined : range.data);

  const trackNext = (isValid: boolean) => {
    if (isFixedLimit) {
      trackFormStepNext('card_personalization', flow.method, isValid);
      return;
    }
    const { determineLimitFlag, preCreditLimit } = getValues();
    trackCardApplication('creditLimitClickNext', {
      form_step: 'card_personalization',
      apply_method: flow.method,
      is_form_valid: isValid,
      selected_limit: determineLimitFlag === 'Y' ? 0 : (preCreditLimit ?? 0),
    });
  };
  const { isBusy, submit } = useSubmit(async (values: CardValues) => {
    trackNext(true);
    const fields = cardFields(values, isFixedLimit);
    setCardDraftDataFun(fields);
    await saveFun({ ...fields, stepNo: 5 });
    markSaved();
    saveOkFun();
  });

  const wantsOwnLimit = !isFixedLimit && watch('determineLimitFlag') === 'N';
  return (
    <VStack style={styles.step}>
      {!isFixedLimit && (
        <FormCard>
          <FormCardHeader>{t('apply_form_credit_lit_preference')}</FormCardHeader>
          <FormCardBody>
            <FormRadio
              control={control}
              name="determineLimitFlag"
              defaultValue={info.determineLimitFlag === 'Y' ? 'Y' : 'N'}
              vertical
              options={[
                { value: 'Y', label: t('apply_form_let_velk_determine') },
                { value: 'N', label: t('apply_form_set_my_preferred_limit') },
              ]}
            />
            {wantsOwnLimit && (
              <LoadedPage load={range}>
                {(limits) => (
                  <FormSlider
                    control={control}
                    name="preCreditLimit"
                    limitData={limits}
                    defaultValue={limitWithin(limits, draftLimit(flow) / 100)}
                  />
                )}
              </LoadedPage>
            )}
          </FormCardBody>
        </FormCard>
      )}
      <FormCard style={isPartnerCard && styles.hidden}>
        <FormCardHeader>{t('apply_form_name_on_card')}</FormCardHeader>
        <FormCardBody>
          <FormInput
            control={control}
            name="preNameOnCard"
            label={t('apply_form_embossed_name')}
            defaultValue={cardNameOf(String(info.preNameOnCard || info.custName || ''))}
            maxLength={LONGEST_CARD_NAME}
            autoCapitalize="characters"
          />
          <CardPreviews name={watch('preNameOnCard')} {...previewLook} />
        </FormCardBody>
      </FormCard>
      <Button
        variant="primary"
        size="lg"
        widthFull
        loading={isBusy}
        // Without the limits there is nothing yet that the applicant could have chosen.
        disabled={wantsOwnLimit && !range.data}
        onPress={handleSubmit(submit, () => trackNext(false))}
      >
        {t('common_next')}
      </Button>
    </VStack>
  );
}

/** In cents, like every limit that is kept. */
const draftLimit = (flow: ApplicationFlow) =>
  Number(flow.draftOf(appStore.getState().cardApply)?.preCreditLimit ?? 0);

function cardFields(values: CardValues, isFixedLimit: boolean) {
  const { preNameOnCard, determineLimitFlag, preCreditLimit } = values;
  const isLeftToIssuer = isFixedLimit || determineLimitFlag === 'Y';
  const ownLimit = preCreditLimit === undefined ? undefined : Math.round(preCreditLimit * 100);
  return {
    preNameOnCard,
    determineLimitFlag: isLeftToIssuer ? 'Y' : 'N',
    preCreditLimit: isLeftToIssuer ? 0 : ownLimit,
  };
}

function ruleFun(t: Translate, isPartnerCard: boolean) {
  return createValidationResolver<CardValues>(({ object, string }) =>
    object({
      preNameOnCard: isPartnerCard
        ? string()
        : string()
            .required()
            .matches(/^[A-Za-z ]+$/, t('rule_alphabets_spaces')),
    }),
  );
}

const styles = StyleSheet.create({ step: { gap: 16 }, hidden: { display: 'none' } });
