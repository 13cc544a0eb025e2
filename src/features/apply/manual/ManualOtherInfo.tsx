import { manualFlow } from '../flow/applicationFlows';
import type { StepProps } from '../flow/formSteps';
import { useSaveManualInfo } from '../flow/useSaveApplication';
import { OtherInfoStep } from '../occupation/OtherInfoStep';

export function ManualOtherInfo(props: StepProps) {
  const { saveFun, setCardDraftDataFun } = useSaveManualInfo();
  return (
    <OtherInfoStep
      {...props}
      flow={manualFlow}
      save={async (fields) => {
        await saveFun(fields);
        setCardDraftDataFun(fields);
      }}
    />
  );
}
