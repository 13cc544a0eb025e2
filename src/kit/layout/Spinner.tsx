import type { ComponentPropsWithRef } from 'react';
import { ActivityIndicator } from 'react-native';
import { colors } from '@/design/colors';

export type SpinnerProps = ComponentPropsWithRef<typeof ActivityIndicator>;

export function Spinner({ color = colors.icon.brand, className = '', ...props }: SpinnerProps) {
  return <ActivityIndicator {...props} color={color} className={className} />;
}
