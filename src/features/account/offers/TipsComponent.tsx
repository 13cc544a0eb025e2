/*
 * Lists notes under an optional title, either on a card panel or, when colorless, straight on the
 * page. The list, the single tip and the children can be combined and appear in that order.
 * Colorless changes the text colours and turns the list's rings into bullets.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors } from '@/design/colors';
import { radius } from '@/design/spacing';
import { HStack, Text, VStack } from '@/kit';
import { cardSurface } from '@/kit/layout/cardSurface';

type TipsComponentProps = {
  tipsTitle?: string;
  /**
   * The texts serve as React keys, so they have to differ from one another.
   */
  tipsList?: readonly string[];
  /** One text alone. */
  tips?: string;
  /** Plain notes on the page's own ground. */
  colorless?: boolean;
  /**
   * Applied last, so it can override the spacing and the panel.
   */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** Notes to what a page shows. */
export function TipsComponent({
  tipsTitle,
  tipsList = [],
  tips,
  colorless = false,
  style,
  children,
}: TipsComponentProps) {
  const textColor = colorless ? 'text-sec' : 'text-default';
  // The panel's surface and padding are left out when colorless. The single tip keeps its ring and
  // text colour either way.
  return (
    <VStack style={[styles.notes, !colorless && styles.panel, style]}>
      {tipsTitle && (
        <Text variant="body-md" color={textColor}>
          {tipsTitle}
        </Text>
      )}
      {tipsList.map((tip) => (
        <HStack key={tip} style={styles.entry}>
          {colorless ? (
            <Text variant="body-md" color="text-sec">
              •
            </Text>
          ) : (
            <Ring dot={8} />
          )}
          <Text variant="body-md" color={colorless ? 'text-sec' : 'text-link'} style={styles.text}>
            {tip}
          </Text>
        </HStack>
      ))}
      {tips && (
        <HStack style={styles.entry}>
          <Ring dot={4} />
          <Text variant="body-md" style={styles.text}>
            {tips}
          </Text>
        </HStack>
      )}
      {children}
    </VStack>
  );
}

/**
 * The ring is 14 wide with a border of 1, which leaves 12 inside: a dot of 8 has 2 around it, a
 * dot of 4 has 4.
 */
function Ring({ dot }: { dot: number }) {
  return (
    <View style={styles.ring}>
      <View style={{ width: dot, height: dot, ...styles.dot }} />
    </View>
  );
}

const styles = StyleSheet.create({
  notes: { gap: 8 },
  panel: { ...cardSurface, paddingHorizontal: 16, paddingVertical: 12 },
  entry: { alignItems: 'flex-start', gap: 8 },
  text: { flex: 1 },
  ring: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 14,
    height: 14,
    marginTop: 3,
    borderWidth: 1,
    borderColor: colors.brand.blue,
    borderRadius: radius.full,
  },
  dot: { borderRadius: radius.full, backgroundColor: colors.brand.blue },
});
