import type { ReactNode } from 'react';
import { Pressable, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import type { ColorText } from '@/design/colors';
import { openAddress } from '@/platform/links';
import { touchMargin } from '../layout/touchMargin';
import { Text } from '../text/Text';

export type LinkProps = {
  /** Opened by the system: a web page, "tel:", "mailto:". */
  href?: string;
  onPress?: () => void;
  /** Says that `href` leaves the application, which every address does. */
  isExternal?: boolean;
  isDisabled?: boolean;
  isUnderlined?: boolean;
  color?: ColorText;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  children?: ReactNode;
};

/** At least, whatever its text is like. */
const LINE = 14;

export function Link({
  href,
  onPress,
  isDisabled = false,
  isUnderlined = false,
  color = 'text-link',
  style,
  textStyle,
  children,
}: LinkProps) {
  const follow = () => {
    onPress?.();
    // A phone without an application for the address has nowhere to go.
    if (href) openAddress(href).catch(() => {});
  };

  return (
    <Pressable
      accessibilityRole="link"
      disabled={isDisabled}
      hitSlop={{ ...touchMargin(LINE), left: 8, right: 8 }}
      style={style}
      onPress={follow}
    >
      <Text
        color={color}
        fontSize={12}
        textDecorationLine={isUnderlined ? 'underline' : 'none'}
        style={textStyle}
      >
        {children}
      </Text>
    </Pressable>
  );
}
