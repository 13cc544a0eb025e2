/*
 * Shows the shared upload step with the file groups that manualGroups derives from the queried
 * record. The introduction is a single text if isHundred holds and two paragraphs otherwise. The
 * proof of address is worked out from the recognised data and goes along as a further field.
 */
import { addressProofFiles } from '@/features/application-documents/offers/addressProofFiles';
import { useLocalization } from '@/hooks';
import { manualGroups } from '../documents/fileGroups';
import { UploadStep } from '../documents/UploadStep';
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
      otherFields={({ ocrInfoData }) => ({ addressProofFiles: addressProofFiles(ocrInfoData) })}
    />
  );
}
