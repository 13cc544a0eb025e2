import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { ChevronRightIcon, Pressable } from '@/kit';

export type ChoiceRowProps = {
  /** What was chosen is being used. */
  isBusy: boolean;
  onPress: () => void;
  children: ReactNode;
};

/** What was chosen, or that something is to be chosen. A tap opens the choice. */
export function ChoiceRow({ isBusy, onPress, children }: ChoiceRowProps) {
  return (
    <Pressable
      hitSlop={{ top: 8, bottom: 8 }}
      disabled={isBusy}
      onPress={onPress}
      style={styles.row}
    >
      {children}
      <ChevronRightIcon width={20} color="icon-default" />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 32 },
});
