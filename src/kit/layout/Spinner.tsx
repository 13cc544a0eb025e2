/*
 * Shows the system's activity indicator, or a turning icon of the application's own where the
 * system's may vanish.
 */
import type { ComponentPropsWithRef } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { canSystemSpinnerVanish } from '@/platform/systemSpinner';
import { TurningIcon } from '../display/TurningIcon';

export interface SpinnerProps
  extends Omit<ComponentPropsWithRef<typeof ActivityIndicator>, 'color'> {
  color?: string;
}

/** Those of the system's own. */
const SIZES = { small: 20, large: 36 };

/** Tells that something is under way. */
export function Spinner({ color = colors.icon.brand, className = '', ...props }: SpinnerProps) {
  if (canSystemSpinnerVanish()) {
    // `small` is assumed when no size is given. The icon needs a number, so a named size is looked
    // up, `large` giving 36, and a number is used as it is.
    const { size = 'small', style } = props;
    return (
      <View className={className} style={[styles.box, style]}>
        <TurningIcon size={typeof size === 'number' ? size : SIZES[size]} color={color} />
      </View>
    );
  }
  return <ActivityIndicator {...props} color={color} className={className} />;
}

const styles = StyleSheet.create({ box: { alignItems: 'center', justifyContent: 'center' } });
