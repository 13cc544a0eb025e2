/*
 * Collects a customer's occupation details in one form and saves them as a step of the flow it is
 * given. A valid form is written to the card draft, sent, followed by the extra save where there
 * is one, and only then marked as saved before the flow moves on. An invalid form sends nothing
 * and is only tracked as a failed attempt.
 */
import { ApplyOtherForm } from '@/features/application-documents/offers/ApplyOtherForm';
import {
  type OccupationValues,
  occupationDraft,
  occupationFields,
  occupationRules,
} from '@/features/application-documents/offers/occupationStep';
import { useStepDraft } from '@/features/application-documents/offers/useStepDraft';
import { useAppForm } from '@/forms/form';
import { useLocalization, useSubmit } from '@/hooks';
import { MainButton } from '@/kit';
import { trackFormStepNext } from '@/tracking/trackFormStep';
import type { ApplicationFlow } from '../flow/applicationFlows';
import type { StepProps } from '../flow/applicationSteps';
import { useSaveApplication } from '../flow/useSaveApplication';

type OtherInfoStepProps = StepProps & {
  flow: ApplicationFlow;
  /** Follows the save where this flow hands in more with the step. */
  saveMore?: () => Promise<unknown>;
};

/** Asks for occupation, income and the origin of funds. */
export function OtherInfoStep({ flow, queryInfo, saveOkFun, saveMore }: OtherInfoStepProps) {
  const { t } = useLocalization();
  const { saveFun, setCardDraftDataFun } = useSaveApplication(flow);
  const { info, isSingapo, isHundred } = queryInfo;
  const { control, getValues, handleSubmit, watch } = useAppForm<OccupationValues>({
    mode: 'onBlur',
    resolver: occupationRules(t, isSingapo, isHundred),
  });
  // The callback calls getValues when the draft is asked for, so it sees the form as it is then,
  // not as it was at render.
  const markSaved = useStepDraft(setCardDraftDataFun, () => occupationDraft(getValues()));
  const { isBusy, submit } = useSubmit(async (values: OccupationValues) => {
    trackFormStepNext('other_info', flow.method);
    const fields = occupationFields(values, isHundred);
    setCardDraftDataFun(fields);
    await saveFun(fields);
    // If this rejects, markSaved and saveOkFun are skipped although saveFun has already gone
    // through, so a new attempt sends the fields again.
    await saveMore?.();
    markSaved();
    saveOkFun();
  });

  return (
    <ApplyOtherForm
      control={control}
      info={info}
      isSingapo={isSingapo}
      isHundred={isHundred}
      onWatch={() => watch('selfEmployment')}
      submitButton={
        <MainButton
          loading={isBusy}
          onPress={handleSubmit(submit, () => trackFormStepNext('other_info', flow.method, false))}
        >
          {t('common_next')}
        </MainButton>
      }
    />
  );
}
