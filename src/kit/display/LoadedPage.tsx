import type { ReactNode } from 'react';
import { useLocalization } from '@/i18n/useLocalization';
import { useFailureReason } from '../overlays/useFailureReason';
import { EmptyStatusPage, type EmptyStatusPageProps, LoadingSkeleton } from './EmptyStatus';

type LoadFailedPageProps = Pick<EmptyStatusPageProps, 'respectSafeArea'> & { onRetry: () => void };

/** Says that a page couldn't be loaded, and loads it again. */
export function LoadFailedPage({ onRetry, ...pageProps }: LoadFailedPageProps) {
  const { t } = useLocalization();
  const reason = useFailureReason();
  return (
    <EmptyStatusPage
      {...pageProps}
      type="no-network"
      intlKey="common_load_failed"
      subtitleKey="common_load_failed_desc"
      subtitle={reason}
      action={{ label: t('common_retry'), onPress: onRetry }}
    />
  );
}

type LoadedPageProps<Data> = {
  load: { data: Data | undefined; isLoading: boolean; hasFailed: boolean; refresh: () => void };
  /** Stands in until the first answer. */
  placeholder?: ReactNode;
  children: (data: Data) => ReactNode;
};

/** A page in one of its three states: loading, failed, or with what was loaded. */
export function LoadedPage<Data>({
  load: { data, isLoading, hasFailed, refresh },
  placeholder = <LoadingSkeleton lines={8} />,
  children,
}: LoadedPageProps<Data>) {
  if (hasFailed) return <LoadFailedPage onRetry={refresh} />;
  if (isLoading) return placeholder;
  // There is an answer, though it may be that there is nothing.
  return children(data as Data);
}
