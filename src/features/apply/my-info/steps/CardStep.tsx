/*
 * Lets the applicant set the credit limit and the name on the card, then saves both as step 5. The
 * chosen cards decide whether the limit is fixed, which rules apply and which part of the section
 * shows.
 */
import { isHarbrookApplyCard } from '@/engine/configuration/productFlags';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { useLocalization } from '@/hooks';
import { trackCardApplication } from '@/tracking/trackCardApplication';
import { hasFixedLimit } from '../../flow/mainProduct';
import { cardPersonalRule } from '../myInfoRules';
import type { MyInfoValues } from '../myInfoValues';
import { CardPersonalization } from '../sections/CardPersonalization';
import { StepButton } from './StepButton';
import type { StepProps } from './StepProps';
import { useSavedForm } from './useSavedForm';

export function CardStep(props: StepProps) {
  const { t } = useLocalization();
  const cards = useAppSelector(({ cardApply }) => cardApply.appliedRovuv);
  const isFixedLimit = hasFixedLimit(cards);
  const isPartnerCard = isHarbrookApplyCard(cards);
  // Undefined makes useSavedForm fall back to its ordinary step event, so a fixed limit is still
  // reported, only without an amount.
  const { form, buttonProps } = useSavedForm(props, {
    stepNo: 5,
    rules: cardPersonalRule(t, isPartnerCard),
    report: isFixedLimit ? undefined : reportLimit,
  });

  return (
    <>
      <CardPersonalization
        myInfoData={props.myInfoData}
        control={form.control}
        isFixedLimit={isFixedLimit}
        section={isPartnerCard ? 'limit' : 'all'}
      />
      <StepButton {...buttonProps} />
    </>
  );
}

/**
 * Runs for refused attempts too. A limit left to the issuer is reported as 0, even if the form
 * still holds an amount.
 */
function reportLimit({ determineLimitFlag, preCreditLimit = 0 }: MyInfoValues, isValid: boolean) {
  trackCardApplication('creditLimitClickNext', {
    form_step: 'card_personalization',
    apply_method: 'singpass',
    is_form_valid: isValid,
    selected_limit: determineLimitFlag === 'Y' ? 0 : preCreditLimit,
  });
}
