import { savedAddressProof } from '@/features/application-documents/offers/savedAddressProof';
import { useLocalization } from '@/hooks';
import { manualGroups } from '../documents/fileGroups';
import { knownFiles, UploadStep } from '../documents/UploadStep';
import { manualFlow } from '../flow/applicationFlows';
import type { StepProps } from '../flow/applicationSteps';

export function ManualUpload(props: StepProps) {
  const { t } = useLocalization();
  const { isHundred } = props.queryInfo;
  return (
    <UploadStep
      {...props}
      flow={manualFlow}
      groups={manualGroups(props.queryInfo)}
      intro={
        isHundred
          ? t('apply_guide_other_tip_manual_pirel')
          : `${t('apply_guide_other_tip1')} \n\n${t('apply_guide_other_tip2')}`
      }
      // The address step has uploaded it, maybe before the application was left and resumed.
      otherFields={(info) => ({
        addressProofFiles: [
          savedAddressProof()?.ocrAttachedImage ??
            knownFiles(info, 'addressProofFiles')[0]?.attachedImage ??
            null,
        ],
      })}
    />
  );
}
