import type { ComponentPropsWithRef } from 'react';
import { ScrollView as PlatformScrollView } from 'react-native';
import { useSafeAreaStyle } from './useSafeAreaStyle';

export interface ScrollViewProps extends ComponentPropsWithRef<typeof PlatformScrollView> {
  safeAreaBottom?: boolean;
}

export function ScrollView({
  keyboardShouldPersistTaps = 'handled',
  safeAreaBottom,
  contentContainerStyle,
  ...props
}: ScrollViewProps) {
  const safeAreaStyle = useSafeAreaStyle({ safeAreaBottom }, contentContainerStyle);
  return (
    <PlatformScrollView
      {...props}
      keyboardShouldPersistTaps={keyboardShouldPersistTaps}
      contentContainerStyle={[contentContainerStyle, safeAreaStyle]}
    />
  );
}
