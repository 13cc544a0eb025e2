import { useRef } from 'react';
import { useLocalization } from '@/hooks';
import { residencelRule } from '../myInfoRules';
import type { ResidenceChecks } from '../myInfoValues';
import { ResidenceInfo } from '../sections/ResidenceInfo';
import { StepButton } from './StepButton';
import type { StepProps } from './StepProps';
import { useSavedForm } from './useSavedForm';

export function ResidenceStep(props: StepProps) {
  const { myInfoData, orgMyInfoData } = props;
  const { t } = useLocalization();
  const checks = useRef<ResidenceChecks>(null);
  const { form, buttonProps } = useSavedForm(props, {
    stepNo: 2,
    rules: residencelRule(t, orgMyInfoData?.residentAddress),
    isReady: () => !checks.current?.checkgetaddress() && !checks.current?.toastfloorandunit(),
  });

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
