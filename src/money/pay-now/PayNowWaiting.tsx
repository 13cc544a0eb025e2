import { StyleSheet } from 'react-native';
import { Center, Spinner } from '@/kit';
import { LoadFailedBlock } from '@/kit/display/LoadFailedBlock';

type PayNowWaitingProps = { isMaking: boolean; onRetry: () => void };

/** Stands where a code will be, or where none could be had. */
export function PayNowWaiting({ isMaking, onRetry }: PayNowWaitingProps) {
  return (
    <Center style={styles.place}>
      {isMaking ? <Spinner /> : <LoadFailedBlock onRetry={onRetry} />}
    </Center>
  );
}

const styles = StyleSheet.create({ place: { height: 380 } });
