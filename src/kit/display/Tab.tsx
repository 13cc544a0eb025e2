import { isValidElement, type ReactElement, type ReactNode } from 'react';
import {
  type LayoutChangeEvent,
  Pressable,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { type ColorToken, semanticColors } from '@/design/colors';
import { radius } from '@/design/spacing';
import { Text } from '../text/Text';
import { Image, type ImageProps } from './Image';

export const TAB_MIN_HEIGHT = 44;

type TabState = {
  selected: boolean;
  color: string;
};

/** A text, a logo (an element or an image) or whatever a function draws for the tab's state. */
export type TabLabel =
  string | { logo: ReactElement | ImageProps['source'] } | ((state: TabState) => ReactNode);

type ToneLook = {
  active: ColorToken;
  inactive: ColorToken;
  bar: ColorToken;
};

const toneLooks = {
  default: { active: 'text-default', inactive: 'text-sec', bar: 'brand-blue' },
  'on-primary': {
    active: 'text-on-primary',
    inactive: 'text-on-primary-subdued',
    bar: 'icon-on-primary',
  },
} as const satisfies Record<string, ToneLook>;

/** "on-primary" is for a brand-coloured ground. */
export type TabTone = keyof typeof toneLooks;

/** The look of the bar under the active tab, wherever it is drawn. */
export function barStyle(tone: TabTone): ViewStyle {
  return {
    height: 2,
    borderRadius: radius.full,
    backgroundColor: semanticColors[toneLooks[tone].bar],
  };
}

export type TabProps = {
  label: TabLabel;
  selected: boolean;
  onPress?: () => void;
  tone?: TabTone;
  /** Takes an equal share of the row. */
  fill?: boolean;
  /** Keeps a text on one line. */
  singleLine?: boolean;
  /** The selected tab draws its own bar. */
  staticIndicator?: boolean;
  onLayout?: (event: LayoutChangeEvent) => void;
  /** Tells the width of the bar too, which is that of the label. */
  onLabelLayout?: (event: LayoutChangeEvent) => void;
};

export function Tab({
  label,
  selected,
  onPress,
  tone = 'default',
  fill = false,
  singleLine = false,
  staticIndicator = true,
  onLayout,
  onLabelLayout,
}: TabProps) {
  const color = semanticColors[toneLooks[tone][selected ? 'active' : 'inactive']];
  const bar: StyleProp<ViewStyle> = selected && staticIndicator ? barStyle(tone) : styles.emptyBar;

  return (
    <Pressable
      role="tab"
      aria-selected={selected}
      onPress={onPress}
      onLayout={onLayout}
      style={[styles.tab, fill && styles.fill]}
    >
      <View onLayout={onLabelLayout} style={styles.labelBlock}>
        <Label label={label} selected={selected} color={color} singleLine={singleLine} />
        <View style={bar} />
      </View>
    </Pressable>
  );
}

function Label({
  label,
  selected,
  color,
  singleLine,
}: TabState & Pick<TabProps, 'label' | 'singleLine'>) {
  if (typeof label === 'function') return label({ selected, color });
  if (typeof label === 'string') {
    return (
      <Text
        variant={selected ? 'subtitle-sm' : 'body-md'}
        color={color}
        textAlign="center"
        numberOfLines={singleLine ? 1 : undefined}
      >
        {label}
      </Text>
    );
  }
  const { logo } = label;
  return (
    <View style={styles.logoSlot}>
      {isValidElement(logo) ? (
        logo
      ) : (
        <Image source={logo} resizeMode="contain" style={styles.logo} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  tab: { minHeight: TAB_MIN_HEIGHT, paddingTop: 14, alignItems: 'center' },
  fill: { flex: 1 },
  labelBlock: { maxWidth: '100%', gap: 8 },
  emptyBar: { height: 2 },
  logoSlot: { height: 20, justifyContent: 'center' },
  logo: { width: 80, height: 16 },
});
