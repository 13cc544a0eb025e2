import type { ReactNode, Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { radius, shadow } from '@/design/spacing';

type CodeCardProps = {
  /** Of what is saved, to take its picture. */
  ref: Ref<View>;
  /** Of the code. */
  side: number;
  /** That its shortest text has on each side. */
  modules: number;
  children: ReactNode;
};

const PADDING = 16;

/** Phones find a code in a picture by the white around it. */
const WHITE_MODULES = 4;

/** The card of a code that can be saved. Its picture takes in some of the white page around the card. */
export function CodeCard({ ref, side, modules, children }: CodeCardProps) {
  const white = Math.ceil((side * WHITE_MODULES) / modules);
  return (
    <View style={styles.card}>
      <View
        ref={ref}
        collapsable={false}
        style={[styles.picture, { margin: -white, padding: white }]}
      >
        {children}
      </View>
      <View style={styles.edge} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { alignSelf: 'center', padding: PADDING },
  picture: { backgroundColor: colors.background.white },
  // Above the picture, which would hide the shadow, and not in it.
  edge: {
    ...StyleSheet.absoluteFill,
    borderRadius: radius.s,
    boxShadow: shadow.md,
    pointerEvents: 'none',
  },
});
