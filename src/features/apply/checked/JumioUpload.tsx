/*
 * The upload step of the Jumio flow: the shared step with the groups that checkedGroups picks for
 * this application. The two introductory tips are left out for a lite product.
 */
import { useLocalization } from '@/hooks';
import { checkedGroups } from '../documents/fileGroups';
import { UploadStep } from '../documents/UploadStep';
import { jumioFlow } from '../flow/applicationFlows';
import type { StepProps } from '../flow/applicationSteps';

export function JumioUpload(props: StepProps) {
  const { t } = useLocalization();
  const intro = `${t('apply_guide_other_tip1')} \n\n${t('apply_guide_other_tip2')}`;
  return (
    <UploadStep
      {...props}
      flow={jumioFlow}
      groups={checkedGroups(props.queryInfo)}
      intro={props.queryInfo.isHundred ? undefined : intro}
    />
  );
}
