/*
 * Draws a coloured notice with an optional status icon, action button and close control. `type`
 * picks the colours and the icon, `level` the measures and the text variant. It holds no state:
 * presses go straight to the caller's handlers.
 */
import type { ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { type ColorToken, semanticColors } from '@/design/colors';
import {
  CloseLineIcon,
  ErrorFilledIcon,
  InfoHollowIcon,
  SuccessFilledIcon,
  WarningFilledIcon,
} from '@/design/icons/genericIcons';
import { radius } from '@/design/spacing';
import { useLocalization } from '@/i18n/useLocalization';
import { DimmingPressable } from '../layout/DimmingPressable';
import { HStack } from '../layout/HStack';
import { touchMargin } from '../layout/touchMargin';
import { isPlainText } from '../text/isPlainText';
import { Text } from '../text/Text';

/**
 * Token names, not colour values: the background is looked up in `semanticColors`, the others go
 * to `Text` and the icon as they are.
 */
type TypeLook = {
  background: ColorToken;
  message: ColorToken;
  StatusIcon: typeof InfoHollowIcon;
  icon: ColorToken;
};

const typeLooks = {
  info: {
    background: 'background-info-subdued',
    message: 'text-sec',
    StatusIcon: InfoHollowIcon,
    icon: 'icon-default',
  },
  success: {
    background: 'background-success-subdued',
    message: 'text-success',
    StatusIcon: SuccessFilledIcon,
    icon: 'icon-success',
  },
  warning: {
    background: 'background-warning-subdued',
    message: 'text-default',
    StatusIcon: WarningFilledIcon,
    icon: 'icon-warning',
  },
  error: {
    background: 'background-error-subdued',
    message: 'text-error',
    StatusIcon: ErrorFilledIcon,
    icon: 'icon-error',
  },
} as const satisfies Record<string, TypeLook>;

/**
 * `slotHeight` and the vertical padding add up to `minHeight`: 20 + 2 × 10 = 40 for primary, 16 +
 * 2 × 8 = 32 for secondary. Change them together, or a notice of one line no longer fits its least
 * height.
 */
const levelLooks = {
  primary: {
    box: { minHeight: 40, borderRadius: radius.xs, paddingHorizontal: 16, paddingVertical: 10 },
    gap: 8,
    variant: 'body-md',
    slotHeight: 20,
  },
  secondary: {
    box: { minHeight: 32, borderRadius: radius.xxxs, paddingHorizontal: 12, paddingVertical: 8 },
    gap: 4,
    variant: 'body-sm',
    slotHeight: 16,
  },
} as const;

export type NotificationProps = {
  type?: keyof typeof typeLooks;
  level?: keyof typeof levelLooks;
  /** A text is cut after two lines; an element stands as it is. */
  message?: ReactNode;
  showStatusIcon?: boolean;
  /** Shows the close control. The notice stays until its owner takes it away. */
  onClose?: () => void;
  /** Shows the action button. */
  buttonLabel?: string;
  /**
   * Has no effect without a `buttonLabel`; an empty label hides the button too.
   */
  onButtonPress?: () => void;
  style?: StyleProp<ViewStyle>;
};

/** A notice within a page. Its controls stay beside the first line of the message. */
export function Notification({
  type = 'info',
  level = 'primary',
  message,
  showStatusIcon = true,
  onClose,
  buttonLabel,
  onButtonPress,
  style,
}: NotificationProps) {
  const { t } = useLocalization();
  const { background, message: messageColor, StatusIcon, icon } = typeLooks[type];
  const { box, gap, variant, slotHeight } = levelLooks[level];
  // Shared by the status icon and both controls. With this fixed height they centre within the
  // first line's space instead of the whole message.
  const slot = { height: slotHeight };

  // Where button and close control stand side by side, each reaches half the gap towards the
  // other: 4 of 8 at primary, 2 of 4 at secondary. Their touch areas meet there without
  // overlapping. At the secondary level the message is `text-sec` for any type, so the type shows
  // in background and icon alone.
  return (
    <HStack style={[box, { gap, backgroundColor: semanticColors[background] }, style]}>
      {showStatusIcon && (
        <View style={[styles.iconSlot, slot]}>
          <StatusIcon width={14} height={14} color={icon} />
        </View>
      )}
      <HStack style={[styles.body, { gap }]}>
        {isPlainText(message) ? (
          <Text
            variant={variant}
            color={level === 'primary' ? messageColor : 'text-sec'}
            numberOfLines={2}
            style={styles.message}
          >
            {message}
          </Text>
        ) : (
          <View style={styles.message}>{message}</View>
        )}
        {Boolean(buttonLabel) && (
          <Pressable
            accessibilityRole="button"
            hitSlop={{ ...touchMargin(slotHeight), left: 10, right: gap / 2 }}
            style={[styles.button, slot]}
            onPress={onButtonPress}
          >
            <Text variant="caption-md-500" color="text-link" numberOfLines={1}>
              {buttonLabel}
            </Text>
          </Pressable>
        )}
        {onClose && (
          <DimmingPressable
            accessibilityLabel={t('common_close')}
            hitSlop={{ ...touchMargin(slotHeight), left: gap / 2, right: 24 }}
            style={[styles.iconSlot, slot]}
            onPress={onClose}
          >
            <CloseLineIcon width={16} height={16} color="icon-default" />
          </DimmingPressable>
        )}
      </HStack>
    </HStack>
  );
}

/**
 * `flex-start` in `body` holds the controls at the top when the message wraps, and `flex: 1` on
 * the message gives it the width they leave, which pushes them to the far edge. `top: 1` shifts
 * the icons down a little without moving their neighbours.
 */
const styles = StyleSheet.create({
  body: { flex: 1, alignItems: 'flex-start' },
  message: { flex: 1 },
  button: { justifyContent: 'center' },
  iconSlot: { top: 1, width: 16, alignItems: 'center', justifyContent: 'center' },
});
