/*
 * Draws a bar 44 pixels high below the top inset, with an optional back button, a title and
 * whatever the caller puts at the right. The title lies in a layer of its own, so it stays centred
 * on the bar however wide the two ends are.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ColorToken } from '@/design/colors';
import { ChevronLeftIcon } from '@/design/icons/genericIcons';
import { useLocalization } from '@/i18n/useLocalization';
import { Text } from '../text/Text';
import { HeaderButton } from './HeaderButton';

export type NavBarProps = {
  title?: string;
  /** Without it there is no back button. */
  onBack?: () => void;
  /** Shown at the right end. */
  right?: ReactNode;
  /** "onPrimary" for a bar over the brand colour or a dark picture. */
  colorMode?: keyof typeof colorModes;
  testID?: string;
};

/**
 * `satisfies` checks each entry against the colour tokens, while `as const` keeps the exact names.
 * A new mode needs both colours and is then accepted by `colorMode`.
 */
const colorModes = {
  light: { title: 'text-default', chevron: 'icon-default' },
  onPrimary: { title: 'text-on-primary', chevron: 'icon-on-primary' },
} as const satisfies Record<string, Record<'title' | 'chevron', ColorToken>>;

/** A bar for screens that draw their own background: it has none and starts below the status bar. */
export function NavBar({ title, onBack, right, colorMode = 'light', testID }: NavBarProps) {
  // Inside `LoweredTop` this inset includes the extra distance, so the bar moves down with the
  // page.
  const { top } = useSafeAreaInsets();
  const { t } = useLocalization();
  const colors = colorModes[colorMode];

  // The title layer comes first so that the buttons are drawn over it. The left group is rendered
  // even when empty: `space-between` needs two items in the row to keep `right` at the far end.
  return (
    <View testID={testID} style={{ paddingTop: top }}>
      <View style={styles.bar}>
        {title ? (
          <View style={styles.titleLayer}>
            <Text variant="heading-sm" color={colors.title} numberOfLines={1}>
              {title}
            </Text>
          </View>
        ) : null}
        <View style={styles.group}>
          {onBack && (
            <HeaderButton
              side="left"
              icon={<ChevronLeftIcon width={24} color={colors.chevron} />}
              accessibilityLabel={t('common_back')}
              onPress={onBack}
            />
          )}
        </View>
        <View style={styles.group}>{right}</View>
      </View>
    </View>
  );
}

/**
 * The layer ends 48 pixels from either side, which leaves a title 264 pixels on a bar 360 wide; a
 * longer one is cut to a single line. It ignores touches, so they reach what lies beneath.
 */
const styles = StyleSheet.create({
  bar: {
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 20,
  },
  titleLayer: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: 48,
    right: 48,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  group: { flexDirection: 'row', alignItems: 'center' },
});
