/*
 * Shows a spinner while isMaking is true, and otherwise a notice of the failed load whose button
 * calls onRetry.
 */
import { StyleSheet } from 'react-native';
import { useLocalization } from '@/hooks';
import { Center, Spinner } from '@/kit';
import { EmptyStatusBlock } from '@/kit/display/EmptyStatus';

type PayNowWaitingProps = { isMaking: boolean; onRetry: () => void };

/** Stands where a code will be, or where none could be had. */
export function PayNowWaiting({ isMaking, onRetry }: PayNowWaitingProps) {
  const { t } = useLocalization();
  return (
    <Center style={styles.place}>
      {isMaking ? (
        <Spinner />
      ) : (
        <EmptyStatusBlock
          type="no-network"
          size="sm"
          intlKey="common_load_failed"
          subtitleKey="common_load_failed_desc"
          action={{ label: t('common_retry'), onPress: onRetry }}
        />
      )}
    </Center>
  );
}

/**
 * The fixed height is the same for the spinner and the notice, so what stands below doesn't jump
 * between them.
 */
const styles = StyleSheet.create({ place: { height: 380 } });
