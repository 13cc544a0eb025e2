import { cloneElement, type ReactElement, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import type { ColorToken } from '@/design/colors';
import { ChevronRightCenterIcon, ChevronRightIcon } from '@/design/icons/genericIcons';
import type { TextVariant } from '@/design/typography';
import { Button } from '../buttons/Button';
import { DimmingPressable } from '../layout/DimmingPressable';
import { HStack } from '../layout/HStack';
import { isPlainText } from '../text/isPlainText';
import { Text } from '../text/Text';

type SizeLook = {
  regular: TextVariant;
  medium: TextVariant;
  iconSide: number;
};

const sizeLooks = {
  12: { regular: 'caption-md-400', medium: 'caption-md-500', iconSide: 16 },
  14: { regular: 'body-md', medium: 'subtitle-sm', iconSide: 20 },
  16: { regular: 'body-lg', medium: 'subtitle-md', iconSide: 24 },
} as const satisfies Record<number, SizeLook>;

/** Of a value that is the stronger side, for those who draw it themselves. */
export const valueVariant = (size: keyof typeof sizeLooks = 14) => sizeLooks[size].medium;

type Emphasis = 'left' | 'right';

export type ListItemProps = {
  /** Gets the width and height that go with `size`. */
  icon?: ReactElement<{ width?: number; height?: number }>;
  label?: string;
  /** Without one the row shows "-", or a chevron alone. */
  value?: ReactNode;
  size?: keyof typeof sizeLooks;
  /** The side whose text is the stronger one. */
  emphasis?: Emphasis;
  trailing?: 'none' | 'chevron' | 'button';
  buttonLabel?: string;
  onButtonPress?: () => void;
  onPress?: () => void;
  /** For a row that is one choice of several. */
  isChosen?: boolean;
  disabled?: boolean;
  /** Brings no room of its own above and below: the column that it stands in sets the gaps. */
  isCompact?: boolean;
  style?: StyleProp<ViewStyle>;
};

type TextLook = {
  variant: TextVariant;
  color: ColorToken;
};

function textLooks(
  emphasis: Emphasis,
  { regular, medium }: SizeLook,
  disabled: boolean,
): { label: TextLook; value: TextLook } {
  if (emphasis === 'right') {
    return {
      label: { variant: regular, color: 'text-sec' },
      value: { variant: medium, color: 'text-default' },
    };
  }
  return {
    label: { variant: medium, color: disabled ? 'text-disabled' : 'text-default' },
    value: { variant: regular, color: disabled ? 'text-disabled' : 'text-sec' },
  };
}

/** The label and value row of detail cards, read-only forms and menus. */
export function ListItem({
  icon,
  label,
  value,
  size = 14,
  emphasis = 'right',
  trailing = 'none',
  buttonLabel = '',
  onButtonPress,
  onPress,
  isChosen,
  disabled = false,
  isCompact = false,
  style,
}: ListItemProps) {
  const rowStyle = [styles.row, isCompact && styles.compact, style];
  const sizeLook = sizeLooks[size];
  const looks = textLooks(emphasis, sizeLook, disabled);
  const square = { width: sizeLook.iconSide, height: sizeLook.iconSide };
  const hasChevron = trailing === 'chevron';
  const isChevronAlone = hasChevron && value === undefined;

  const content = (
    <>
      {icon && cloneElement(icon, square)}
      <Text {...looks.label} style={styles.half}>
        {label}
      </Text>
      {trailing === 'button' ? (
        <Button variant="text" style={styles.button} onPress={onButtonPress}>
          {buttonLabel}
        </Button>
      ) : (
        <HStack
          style={[styles.right, !isChevronAlone && styles.half, hasChevron && icon && styles.apart]}
        >
          {!isChevronAlone && <Value value={value} look={looks.value} />}
          {hasChevron && <Chevron square={square} isCentred={Boolean(icon)} disabled={disabled} />}
        </HStack>
      )}
    </>
  );

  return onPress ? (
    <DimmingPressable
      accessibilityRole={isChosen === undefined ? 'button' : 'radio'}
      aria-checked={isChosen}
      onPress={onPress}
      disabled={disabled}
      style={rowStyle}
    >
      {content}
    </DimmingPressable>
  ) : (
    <HStack style={rowStyle}>{content}</HStack>
  );
}

function Value({ value, look }: { value: ReactNode; look: TextLook }) {
  const text = value === undefined || value === null || value === '' ? '-' : value;
  if (!isPlainText(text)) return text;
  return (
    <Text {...look} textAlign="right" style={styles.value}>
      {text}
    </Text>
  );
}

type ChevronProps = {
  square: { width: number; height: number };
  isCentred: boolean;
  disabled: boolean;
};

function Chevron({ square, isCentred, disabled }: ChevronProps) {
  const color = disabled ? 'icon-disabled' : 'icon-default';
  return isCentred ? (
    <ChevronRightCenterIcon {...square} color={color} />
  ) : (
    <ChevronRightIcon {...square} color={color} style={styles.nearValue} />
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingVertical: 12 },
  compact: { alignSelf: 'stretch', paddingVertical: 0 },
  half: { flex: 1 },
  // Its label stands where a value would: the room around it is for the finger.
  button: { marginVertical: -6, marginRight: -12 },
  right: { alignItems: 'center', justifyContent: 'flex-end' },
  apart: { gap: 2 },
  // A long word, such as an e-mail address, breaks before it covers the label.
  value: { flexShrink: 1, minWidth: 0 },
  nearValue: { marginLeft: -4 },
});
