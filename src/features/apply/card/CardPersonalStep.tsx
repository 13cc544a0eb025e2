/*
 * Renders the form step in which an applicant picks a credit limit and the name on the card, and
 * saves both. The cards in the store decide its shape: a fixed limit removes the limit section,
 * and a partner card hides the name. Form values hold the limit in dollars, and `cardFields` turns
 * them into what is stored, for the draft and for the request alike. The server's or the product's
 * range feeds the slider and the report that limits were shown. A valid press on the button saves
 * the step and then calls `saveOkFun`.
 */
import { StyleSheet } from 'react-native';
import { isHarbrookApplyCard } from '@/engine/configuration/productFlags';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { useStepDraft } from '@/features/application-documents/offers/useStepDraft';
import { createValidationResolver, FormSlider, useAppForm } from '@/forms/form';
import { useLocalization, useSubmit } from '@/hooks';
import { MainButton, VStack } from '@/kit';
import { LoadedPage } from '@/kit/display/LoadedPage';
import { trackCardApplication } from '@/tracking/trackCardApplication';
import { trackFormStepNext } from '@/tracking/trackFormStep';
import type { ApplicationFlow } from '../flow/applicationFlows';
import type { StepProps } from '../flow/applicationSteps';
import { hasFixedLimit } from '../flow/mainProduct';
import { useSaveApplication } from '../flow/useSaveApplication';
import type { PreviewLook } from './CardPreviews';
import { cardNameOf, cardNameRule } from './cardName';
import { LimitPreference } from './LimitPreference';
import { type LimitChoice, limitFields, limitWithin } from './limits';
import { NameOnCard } from './NameOnCard';
import { useLimitRange } from './useLimitRange';
import { useLimitsShown } from './useLimitsShown';

type CardValues = LimitChoice & { preNameOnCard?: string };

type CardPersonalStepProps = StepProps & {
  flow: ApplicationFlow;
  previewLook?: PreviewLook;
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
  const isFixedLimit = hasFixedLimit(cards);
  const isPartnerCard = isHarbrookApplyCard(cards);
  const range = useLimitRange();
  const { saveFun, setCardDraftDataFun } = useSaveApplication(flow);
  // The schema has a rule for the name alone. The limit is bounded by the range that the slider is
  // given, and its starting value by `limitWithin`.
  const { control, getValues, handleSubmit, watch } = useAppForm<CardValues>({
    mode: 'onBlur',
    resolver: createValidationResolver((validator) =>
      validator.object({ preNameOnCard: cardNameRule(validator, t, isPartnerCard) }),
    ),
  });
  const markSaved = useStepDraft(setCardDraftDataFun, () => {
    const { preCreditLimit, ...fields } = cardFields(getValues(), isFixedLimit);
    // As long as no limits are offered, the one that was chosen before stays.
    return preCreditLimit === undefined ? fields : { ...fields, preCreditLimit };
  });
  // A fixed limit passes undefined here, so that no offer of limits is reported when the section
  // isn't drawn, even if the range has loaded.
  useLimitsShown(isFixedLimit ? undefined : range.data);

  // Runs for valid and invalid presses alike. The values come straight from the form, so the limit
  // is reported in dollars: a choice of 2500 is reported as 2500 but saved as 250000. Zero stands
  // for a limit left to the issuer, and also for one not yet set.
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
    // The draft takes the new fields before the request goes out. If `saveFun` rejects, the two
    // calls after it don't run, so the step isn't marked as saved and the applicant stays on it.
    setCardDraftDataFun(fields);
    await saveFun({ ...fields, stepNo: 5 });
    markSaved();
    saveOkFun();
  });

  // Watching the radio field redraws the step when the choice changes, which mounts or removes the
  // slider. The saved limit comes in cents: 500000 starts the slider at 5000. A saved 0, as kept
  // for "Y", becomes the usual 1000 in `limitWithin`, which then fits it into the range.
  const wantsOwnLimit = !isFixedLimit && watch('determineLimitFlag') === 'N';
  return (
    <VStack style={styles.step}>
      {!isFixedLimit && (
        <LimitPreference
          control={control}
          defaultValue={info.determineLimitFlag === 'Y' ? 'Y' : 'N'}
        >
          {wantsOwnLimit && (
            <LoadedPage load={range}>
              {(limits) => (
                <FormSlider
                  control={control}
                  name="preCreditLimit"
                  limitData={limits}
                  defaultValue={limitWithin(limits, Number(info.preCreditLimit ?? 0) / 100)}
                />
              )}
            </LoadedPage>
          )}
        </LimitPreference>
      )}
      <NameOnCard
        control={control}
        defaultValue={cardNameOf(String(info.preNameOnCard || info.custName || ''))}
        isHidden={isPartnerCard}
        {...previewLook}
      />
      <MainButton
        loading={isBusy}
        // Without the limits there is nothing yet that the applicant could have chosen.
        disabled={wantsOwnLimit && !range.data}
        onPress={handleSubmit(submit, () => trackNext(false))}
      >
        {t('common_next')}
      </MainButton>
    </VStack>
  );
}

/**
 * With the flag at "N" and a limit of 2500 this gives 250000 cents. A fixed limit gives "Y" and 0,
 * whatever the form holds.
 */
const cardFields = ({ preNameOnCard, ...limit }: CardValues, isFixedLimit: boolean) => ({
  preNameOnCard,
  ...limitFields(limit, isFixedLimit),
});

const styles = StyleSheet.create({ step: { gap: 16 } });
