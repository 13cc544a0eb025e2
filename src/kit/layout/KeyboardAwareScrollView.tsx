import type { ComponentPropsWithRef } from 'react';
import { KeyboardAwareScrollView as PlatformKeyboardAwareScrollView } from 'react-native-keyboard-controller';
import { useSafeAreaStyle } from './useSafeAreaStyle';

export interface KeyboardAwareScrollViewProps
  extends ComponentPropsWithRef<typeof PlatformKeyboardAwareScrollView> {
  safeAreaBottom?: boolean;
}

/** Scrolls the focused field into view and keeps it `bottomOffset` pixels above the keyboard. */
export function KeyboardAwareScrollView({
  bottomOffset = 20,
  keyboardShouldPersistTaps = 'handled',
  safeAreaBottom,
  contentContainerStyle,
  ...props
}: KeyboardAwareScrollViewProps) {
  const safeAreaStyle = useSafeAreaStyle({ safeAreaBottom }, contentContainerStyle);
  return (
    <PlatformKeyboardAwareScrollView
      {...props}
      bottomOffset={bottomOffset}
      keyboardShouldPersistTaps={keyboardShouldPersistTaps}
      contentContainerStyle={[contentContainerStyle, safeAreaStyle]}
    />
  );
}
