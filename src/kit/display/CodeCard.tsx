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

/** The card of a code that can be saved. The picture takes in some of the white page around the card. */
export function CodeCard({ ref, side, modules, children }: CodeCardProps) {
  const around = Math.max(0, Math.ceil((side * WHITE_MODULES) / modules) - PADDING);
  return (
    <View
      ref={ref}
      collapsable={false}
      style={[styles.picture, { margin: -around, padding: around }]}
    >
      <View style={styles.card}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  picture: { alignSelf: 'center', backgroundColor: colors.background.white },
  card: {
    padding: PADDING,
    borderRadius: radius.s,
    backgroundColor: colors.background.white,
    boxShadow: shadow.md,
  },
});
