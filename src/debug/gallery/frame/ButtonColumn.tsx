/*
 * Stacks full-width buttons, one for each entry, in the order given.
 */
import { StyleSheet } from 'react-native';
import { Button } from '@/kit/buttons/Button';
import { VStack } from '@/kit/layout/VStack';

type ButtonColumnProps = { buttons: readonly { label: string; onPress: () => void }[] };

/** Each does what can't be shown inside the page. */
export function ButtonColumn({ buttons }: ButtonColumnProps) {
  // Labels serve as keys and so must differ within a column.
  return (
    <VStack style={styles.column}>
      {buttons.map(({ label, onPress }) => (
        <Button
          key={label}
          variant="secondary"
          size="md"
          widthFull
          style={styles.button}
          onPress={onPress}
        >
          {label}
        </Button>
      ))}
    </VStack>
  );
}

/**
 * The automatic height replaces the fixed one a button size may bring; minHeight keeps one-line
 * buttons at 36 or more.
 */
const styles = StyleSheet.create({
  column: { gap: 8 },
  // Some labels take two lines.
  button: { height: 'auto', minHeight: 36, paddingVertical: 6 },
});
