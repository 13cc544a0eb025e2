import type { AttachedFile } from '@/features/application-documents/offers/attachedFiles';
import { finishUploads } from '@/features/application-documents/offers/finishUploads';
import { useLocalization } from '@/hooks';
import { filesRule } from '../myInfoRules';
import { UploadInformation } from '../sections/UploadInformation';
import { StepButton } from './StepButton';
import type { StepProps } from './StepProps';
import { useSavedForm } from './useSavedForm';

type PassportStepProps = StepProps & {
  /** What this visit has saved. */
  userPassportFiles: AttachedFile[] | undefined;
  keepFiles: (files: AttachedFile[] | undefined) => void;
};

export function PassportStep({ userPassportFiles, keepFiles, ...props }: PassportStepProps) {
  const { t } = useLocalization();
  const { form, buttonProps } = useSavedForm(
    {
      ...props,
      save: (step) => {
        keepFiles(step.values.passportFiles);
        return props.save(step);
      },
    },
    {
      stepNo: 4,
      rules: filesRule(t),
      isReady: () => finishUploads(form.control),
    },
  );

  return (
    <>
      <UploadInformation control={form.control} userPassportFiles={userPassportFiles} />
      <StepButton {...buttonProps} />
    </>
  );
}
