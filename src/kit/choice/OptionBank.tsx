/*
 * Draws a list row for a bank or card: logo, name, optional number, and a mark or custom content
 * at the end. The row acts as a radio, or as a button when a press leads on. Being disabled
 * changes the colours and the spoken state, but a press can still go to `onDisabledPress`. What is
 * selected stays with the caller.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { CheckIcon } from '@/design/icons/genericIcons';
import { radius } from '@/design/spacing';
import { Image, type ImageProps } from '../display/Image';
import { DimmingPressable, type DimmingPressableProps } from '../layout/DimmingPressable';
import { Text } from '../text/Text';
import { optionRowStyles } from './optionRowStyles';

export const OPTION_BANK_ROW_HEIGHT = 56;
export const OPTION_BANK_ROW_HEIGHT_WITH_NUMBER = 62;

export interface OptionBankProps
  extends Pick<DimmingPressableProps, 'accessibilityActions' | 'onAccessibilityAction'> {
  bankName: string;
  logo?: ImageProps['source'];
  /** Shown as it is, so masked already where it has to be. */
  cardNumber?: string;
  selected?: boolean;
  /**
   * With `onDisabledPress` given the row stays pressable, and `aria-disabled` still tells screen
   * readers that it can't be chosen.
   */
  disabled?: boolean;
  /** A press leads on with it: nothing is marked as chosen. */
  leadsOn?: boolean;
  /** Takes the place of the check mark. */
  trailing?: ReactNode;
  /**
   * Not called while the row is disabled.
   */
  onPress?: () => void;
  /** Says why a disabled one can't be chosen. */
  onDisabledPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** A bank or one of its cards in a list to choose from. */
export function OptionBank({
  bankName,
  logo,
  cardNumber,
  selected = false,
  disabled = false,
  leadsOn = false,
  trailing,
  onPress,
  onDisabledPress,
  style,
  ...actions
}: OptionBankProps) {
  // An empty `cardNumber` counts as none both here and at the second line of text, so 62 is used
  // only when a number is drawn.
  const minHeight = cardNumber ? OPTION_BANK_ROW_HEIGHT_WITH_NUMBER : OPTION_BANK_ROW_HEIGHT;

  return (
    <DimmingPressable
      {...actions}
      accessibilityRole={leadsOn ? 'button' : 'radio'}
      aria-checked={leadsOn ? undefined : selected}
      aria-disabled={disabled}
      disabled={disabled && !onDisabledPress}
      onPress={disabled ? onDisabledPress : onPress}
      style={[optionRowStyles.row, { minHeight }, style]}
    >
      <View style={styles.bank}>
        {logo ? (
          <Image source={logo} resizeMode="contain" style={styles.logo} />
        ) : (
          <View style={styles.logo} />
        )}
        <View style={styles.names}>
          <Text
            variant="subtitle-sm"
            color={disabled ? 'text-disabled' : 'text-default'}
            numberOfLines={1}
          >
            {bankName}
          </Text>
          {cardNumber ? (
            <Text
              variant="body-sm"
              color={disabled ? 'text-disabled' : 'text-sec'}
              numberOfLines={1}
            >
              {cardNumber}
            </Text>
          ) : null}
        </View>
      </View>
      {trailing ?? (
        <View style={styles.mark}>
          {selected ? <CheckIcon width={20} color="icon-brand" /> : null}
        </View>
      )}
    </DimmingPressable>
  );
}

/**
 * The boxes of the logo and the mark keep their size when empty, so names line up across rows with
 * and without them.
 */
const styles = StyleSheet.create({
  bank: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12 },
  logo: { width: 32, height: 32, borderRadius: radius.xxs },
  names: { flex: 1, gap: 2 },
  mark: { width: 20, height: 20 },
});
