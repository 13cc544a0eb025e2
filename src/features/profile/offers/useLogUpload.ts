/*
 * Uploads the logs under a loading toast and then shows one message for the outcome.
 */
import { uploadLogs } from '@/engine/logging/fileLogger';
import { useLoadingToast, useLocalization, useSubmit } from '@/hooks';
import { useToast } from '@/kit';

/** Sends what was logged today, and tells how that went. */
export function useLogUpload(): () => void {
  const { t } = useLocalization();
  const toast = useToast();
  const showLoading = useLoadingToast();

  const { submit } = useSubmit(async () => {
    // Success and failure both become a text here, so the toast below is reached either way. No
    // file name means that there was nothing to send.
    const description = await showLoading(() =>
      uploadLogs().then(
        (fileName) => (fileName ? 'thank you' : t('version_no_logs')),
        () => t('common_failed_try_again'),
      ),
    );
    toast.show({ description });
  });
  return submit;
}
