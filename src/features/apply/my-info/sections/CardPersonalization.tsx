import { useWatch } from 'react-hook-form';
import { StyleSheet } from 'react-native';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { FormInput, FormRadio, FormSlider } from '@/forms/form';
import { useLoad, useLocalization, useRequestToast } from '@/hooks';
import { FormCard, FormCardBody, FormCardHeader, VStack } from '@/kit';
import { buildSettings } from '@/platform/buildSettings';
import { CardPreviews } from '../../card/CardPreviews';
import { LONGEST_CARD_NAME } from '../../card/cardName';
import {
  askForLimits,
  type LimitRange,
  limitsOf,
  limitWithin,
  mainProduct,
} from '../../card/useLimitRange';
import { useLimitsShown } from '../../card/useLimitsShown';
import type { SectionProps } from '../myInfoValues';

type CardPersonalizationProps = SectionProps & {
  /** The product has one limit for all. */
  isFixedLimit: boolean;
  /** What is asked for. The other part stays in the form with what it began with. */
  section?: 'all' | 'limit' | 'name';
};

/** Lets the applicant choose a limit and the name on the card. */
export function CardPersonalization({
  myInfoData,
  control,
  isFixedLimit,
  section = 'all',
}: CardPersonalizationProps) {
  const { t } = useLocalization();
  const face = useAppSelector(({ cardApply }) => cardApply.applyExtraParms?.selCardFaceCode);
  const limits = useLimits();
  const [determineLimitFlag, preNameOnCard] = useWatch({
    control,
    name: ['determineLimitFlag', 'preNameOnCard'],
  });
  useLimitsShown(isFixedLimit ? undefined : limits);

  return (
    <VStack style={styles.cards}>
      {!isFixedLimit && (
        <FormCard style={section === 'name' && styles.hidden}>
          <FormCardHeader>{t('apply_form_credit_lit_preference')}</FormCardHeader>
          <FormCardBody>
            <FormRadio
              control={control}
              name="determineLimitFlag"
              defaultValue={myInfoData.preCreditLimit ? 'N' : 'Y'}
              vertical
              options={[
                { value: 'Y', label: t('apply_form_let_velk_determine') },
                { value: 'N', label: t('apply_form_set_my_preferred_limit') },
              ]}
            />
            {determineLimitFlag === 'N' && (
              <FormSlider
                // Other limits begin with a choice within them.
                key={Object.values(limits).join()}
                control={control}
                name="preCreditLimit"
                limitData={limits}
                defaultValue={limitWithin(limits, myInfoData.preCreditLimit)}
              />
            )}
          </FormCardBody>
        </FormCard>
      )}
      <FormCard style={section === 'limit' && styles.hidden}>
        <FormCardHeader>{t('apply_form_name_on_card')}</FormCardHeader>
        <FormCardBody>
          <FormInput
            control={control}
            name="preNameOnCard"
            label={t('apply_form_embossed_name')}
            defaultValue={myInfoData.preNameOnCard}
            maxLength={LONGEST_CARD_NAME}
            autoCapitalize="characters"
          />
          <CardPreviews
            name={preNameOnCard}
            radius={4}
            hasBlackText={() => face === buildSettings.lightCardFace}
          />
        </FormCardBody>
      </FormCard>
    </VStack>
  );
}

/** The product's own limits, until the server has told better ones where it leaves them open. */
function useLimits(): LimitRange {
  const { post } = useRequestToast();
  const product = useAppSelector(({ cardApply }) => mainProduct(cardApply.appliedRovuv));
  const isOpen = product?.preCreditLimitStep === 0;
  const { data } = useLoad(async () => (isOpen ? askForLimits(post) : undefined), { on: 'mount' });
  return data ?? limitsOf(product);
}

const styles = StyleSheet.create({ cards: { gap: 16 }, hidden: { display: 'none' } });
