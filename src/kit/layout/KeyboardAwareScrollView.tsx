import {
  type ComponentPropsWithRef,
  type RefObject,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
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

const ABOVE_KEYBOARD = 20;

/** What a keyboard takes of a page, with the field that is typed into and its label. */
const KEYBOARD_AND_FIELD = 360;

/** What stays above a view that was scrolled into sight: its label, for one. */
const ROOM_ABOVE = 80;

const KEYBOARD_LEAVES_WITHIN_MS = 1000;

/**
 * Scrolls the focused field into view and keeps it `bottomOffset` pixels above the keyboard, or as many
 * as a low page has room for: otherwise the field would leave it at the top.
 */
export function KeyboardAwareScrollView({
  ref,
  bottomOffset = ABOVE_KEYBOARD,
  keyboardShouldPersistTaps = 'handled',
  safeAreaBottom,
  contentContainerStyle,
  onLayout,
  children,
  ...props
}: KeyboardAwareScrollViewProps) {
  const safeAreaStyle = useSafeAreaStyle({ safeAreaBottom }, contentContainerStyle);
  const [height, setHeight] = useState(Number.POSITIVE_INFINITY);
  const room = Math.max(ABOVE_KEYBOARD, height - KEYBOARD_AND_FIELD);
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
      bottomOffset={Math.min(bottomOffset, room)}
      onLayout={(event) => {
        setHeight(event.nativeEvent.layout.height);
        onLayout?.(event);
      }}
      keyboardShouldPersistTaps={keyboardShouldPersistTaps}
      contentContainerStyle={[contentContainerStyle, safeAreaStyle]}
    >
      <RevealContext value={reveal}>{children}</RevealContext>
    </PlatformKeyboardAwareScrollView>
  );
}
