/*
 * Edits home and mailing address, saves them as step 2 and keeps what was typed but not saved as a
 * draft. The section hands its own checks up through a ref, and they must pass before the rules
 * run.
 */
import { useRef } from 'react';
import { useStepDraft } from '@/features/application-documents/offers/useStepDraft';
import { useLocalization, useStaysOpen } from '@/hooks';
import { residencelRule } from '../myInfoRules';
import type { ResidenceChecks } from '../myInfoValues';
import { residenceDraft } from '../residenceDraft';
import { ResidenceInfo } from '../sections/ResidenceInfo';
import { StepButton } from './StepButton';
import type { StepProps } from './StepProps';
import { useSavedForm } from './useSavedForm';

export function ResidenceStep(props: StepProps) {
  const { orgMyInfoData, keepResidence } = props;
  // The draft comes last so that unsaved typing wins over the record.
  const myInfoData = { ...props.myInfoData, ...props.residenceDraft };
  const { t } = useLocalization();
  const checks = useRef<ResidenceChecks>(null);
  const isOpen = useStaysOpen();
  // If the step was left during the save, the draft stays untouched, but the form is told of the
  // save either way.
  const onSaved = () => {
    // Something else may have been typed since the step was left.
    if (isOpen()) {
      markSaved();
      keepResidence(undefined);
    }
    props.onSaved();
  };
  const { form, buttonProps } = useSavedForm(
    { ...props, onSaved },
    {
      stepNo: 2,
      rules: residencelRule(t, orgMyInfoData?.residentAddress),
      // Each check shows its own message, and the && stops after the first that objects, so only
      // one appears.
      isReady: () => !checks.current?.checkgetaddress() && !checks.current?.toastfloorandunit(),
    },
  );
  const markSaved = useStepDraft(keepResidence, () => residenceDraft(form.getValues(), myInfoData));

  return (
    <>
      <ResidenceInfo
        myInfoData={myInfoData}
        orgMyInfoData={orgMyInfoData}
        form={form}
        ref={checks}
      />
      <StepButton {...buttonProps} />
    </>
  );
}
