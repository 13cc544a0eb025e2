import { appStore } from '@/engine/store/appStore';
import { jumioFlow } from '../flow/applicationFlows';
import type { StepProps } from '../flow/formSteps';
import { useSaveJumioInfo } from '../flow/useSaveApplication';
import { OtherInfoStep } from '../occupation/OtherInfoStep';

/** For a lite product it hands in the proof of address too, as no step for documents follows. */
export function JumioOtherInfo(props: StepProps) {
  const { saveFun, setCardDraftDataFun } = useSaveJumioInfo();
  return (
    <OtherInfoStep
      {...props}
      flow={jumioFlow}
      save={async (fields) => {
        setCardDraftDataFun(fields);
        await saveFun(fields);
        if (!props.queryInfo.isHundred) return;
        const proof = appStore.getState().cardApply.ocrInfoData;
        await saveFun({ stepNo: 4, addressProofFiles: [proof?.ocrAttachedImage ?? null] });
        if (!proof?.ocrAttachedImage) return;
        const { ocrAttachedImage: attachedImage, ocrFileurl: imageTempUrl } = proof;
        setCardDraftDataFun({
          addressProofFiles: [{ attachedName: '', attachedImage, imageTempUrl }],
        });
      }}
    />
  );
}
