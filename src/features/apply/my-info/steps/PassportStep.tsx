/*
 * Takes the passport files and saves them as step 4, wrapping the common save to keep the files
 * for the rest of the visit.
 */
import { finishUploads } from '@/features/application-documents/offers/finishUploads';
import { useLocalization } from '@/hooks';
import { filesRule } from '../myInfoRules';
import { UploadInformation } from '../sections/UploadInformation';
import { StepButton } from './StepButton';
import type { StepProps } from './StepProps';
import { useSavedForm } from './useSavedForm';

export function PassportStep(props: StepProps) {
  const { t } = useLocalization();
  const { form, buttonProps } = useSavedForm(
    {
      ...props,
      // Files are kept before the request starts, so they remain even if it fails.
      save: (step) => {
        props.keepFiles(step.values.passportFiles);
        return props.save(step);
      },
    },
    {
      stepNo: 4,
      rules: filesRule(t),
      // Runs ahead of the rules, which therefore see the form after the uploads.
      isReady: () => finishUploads(form.control),
    },
  );

  return (
    <>
      <UploadInformation control={form.control} userPassportFiles={props.userPassportFiles} />
      <StepButton {...buttonProps} />
    </>
  );
}
