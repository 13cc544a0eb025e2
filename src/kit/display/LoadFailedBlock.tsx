import { useLocalization } from '@/i18n/useLocalization';
import { EmptyStatusBlock } from './EmptyStatus';

/** Says that a part of a page or a sheet couldn't be loaded, and loads it again. */
export function LoadFailedBlock({ onRetry }: { onRetry: () => void }) {
  const { t } = useLocalization();
  return (
    <EmptyStatusBlock
      type="no-network"
      size="sm"
      intlKey="common_load_failed"
      action={{ label: t('common_retry'), onPress: onRetry }}
    />
  );
}
