import { type ComponentPropsWithRef, type RefObject, useImperativeHandle, useRef } from 'react';
import type { TextInput, View } from 'react-native';
import {
  type KeyboardAwareScrollViewRef,
  KeyboardController,
  KeyboardAwareScrollView as PlatformKeyboardAwareScrollView,
} from 'react-native-keyboard-controller';
import { waitAtMost } from '@/engine/utilities/waitAtMost';
import { RevealContext } from './RevealContext';
import { useSafeAreaStyle } from './useSafeAreaStyle';

export interface KeyboardAwareScrollViewProps
  extends ComponentPropsWithRef<typeof PlatformKeyboardAwareScrollView> {
  safeAreaBottom?: boolean;
}

/** What stays above a view that was scrolled into sight: its label, for one. */
const ROOM_ABOVE = 80;

const KEYBOARD_LEAVES_WITHIN_MS = 1000;

/** Scrolls the focused field into view and keeps it `bottomOffset` pixels above the keyboard. */
export function KeyboardAwareScrollView({
  ref,
  bottomOffset = 20,
  keyboardShouldPersistTaps = 'handled',
  safeAreaBottom,
  contentContainerStyle,
  children,
  ...props
}: KeyboardAwareScrollViewProps) {
  const safeAreaStyle = useSafeAreaStyle({ safeAreaBottom }, contentContainerStyle);
  const scroller = useRef<KeyboardAwareScrollViewRef>(null);
  const content = useRef<View>(null);
  useImperativeHandle<KeyboardAwareScrollViewRef | null, KeyboardAwareScrollViewRef | null>(
    ref,
    () => scroller.current,
    [],
  );

  const reveal = async (view: View | TextInput) => {
    // An input comes into sight with its keyboard. One that leaves takes the page back to where it was.
    if ('isFocused' in view) return;
    // After a visit to another application, the package may wait for one that is gone.
    await waitAtMost(KeyboardController.dismiss(), KEYBOARD_LEAVES_WITHIN_MS);
    if (!content.current) return;
    view.measureLayout(content.current, (_, top) =>
      scroller.current?.scrollTo({ y: Math.max(0, top - ROOM_ABOVE) }),
    );
  };
  return (
    <PlatformKeyboardAwareScrollView
      {...props}
      ref={scroller}
      // The type doesn't know that it is empty at first.
      innerViewRef={content as RefObject<View>}
      bottomOffset={bottomOffset}
      keyboardShouldPersistTaps={keyboardShouldPersistTaps}
      contentContainerStyle={[contentContainerStyle, safeAreaStyle]}
    >
      <RevealContext value={reveal}>{children}</RevealContext>
    </PlatformKeyboardAwareScrollView>
  );
}
