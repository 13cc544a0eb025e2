import { useLocalization } from '@/i18n/useLocalization';
import { useFailureReason } from '../overlays/useFailureReason';
import { EmptyStatusBlock } from './EmptyStatus';

/** Says that a part of a page or a sheet couldn't be loaded, and loads it again. */
export function LoadFailedBlock({ onRetry }: { onRetry: () => void }) {
  const { t } = useLocalization();
  const reason = useFailureReason();
  return (
    <EmptyStatusBlock
      type="no-network"
      size="sm"
      intlKey="common_load_failed"
      subtitle={reason}
      action={{ label: t('common_retry'), onPress: onRetry }}
    />
  );
}
