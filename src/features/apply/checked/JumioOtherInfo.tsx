import { appStore } from '@/engine/store/appStore';
import { addressProofFiles } from '@/features/application-documents/offers/addressProofFiles';
import { useStaysOpen } from '@/hooks';
import { jumioFlow } from '../flow/applicationFlows';
import type { StepProps } from '../flow/applicationSteps';
import { useSaveJumioInfo } from '../flow/useSaveApplication';
import { OtherInfoStep } from '../occupation/OtherInfoStep';

/** For a lite product it hands in the proof of address too, as no step for documents follows. */
export function JumioOtherInfo(props: StepProps) {
  const { saveFun, setCardDraftDataFun } = useSaveJumioInfo();
  const isOpen = useStaysOpen();

  const saveProof = async () => {
    // Who has left may be applying for another card by now, whose proof this would be.
    if (!isOpen()) return;
    const { ocrInfoData } = appStore.getState().cardApply;
    const { ocrAttachedImage, ocrFileurl } = ocrInfoData ?? {};
    if (ocrAttachedImage) {
      const file = { attachedName: '', attachedImage: ocrAttachedImage, imageTempUrl: ocrFileurl };
      setCardDraftDataFun({ addressProofFiles: [file] });
    }
    await saveFun({ addressProofFiles: addressProofFiles(ocrInfoData), stepNo: 4 });
  };
  return (
    <OtherInfoStep
      {...props}
      flow={jumioFlow}
      saveMore={props.queryInfo.isHundred ? saveProof : undefined}
    />
  );
}
