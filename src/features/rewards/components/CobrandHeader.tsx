/*
 * Hands its title, back handler and optional right part unchanged to the kit's bar, and adds only
 * the white ground and the space above and below.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { NavBar } from '@/kit';

type CobrandHeaderProps = { title: string; onBack: () => void; right?: ReactNode };

/** The white bar that the co-brand card's screens draw themselves. */
export function CobrandHeader(props: CobrandHeaderProps) {
  return (
    <View style={styles.bar}>
      <NavBar {...props} />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { paddingVertical: 20, backgroundColor: colors.background.white },
});
