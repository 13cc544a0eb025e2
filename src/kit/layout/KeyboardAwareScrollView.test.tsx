/*
 * Checks two things about the scroll view: that a revealed view is scrolled to even if the
 * keyboard's dismissal is never reported, and how much room is kept above the keyboard. A plain
 * view replaces the package's scroller, so that its props can be read and its scrolling recorded.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { type Ref, use, useEffect, useImperativeHandle } from 'react';
import { View, type ViewProps } from 'react-native';
import { KeyboardController } from 'react-native-keyboard-controller';
import { pass } from '@/testing/pass';
import { KeyboardAwareScrollView } from './KeyboardAwareScrollView';
import { RevealContext } from './RevealContext';

// Jest lifts this call above the imports. It can still name `MockScroller`, since function
// declarations are hoisted and Jest lets a mock factory use names that begin with "mock".
jest.mock('react-native-keyboard-controller', () => ({
  ...jest.requireActual('react-native-keyboard-controller/jest'),
  KeyboardAwareScrollView: MockScroller,
}));

const mockScrollTo = jest.fn();

type ScrollerProps = ViewProps & {
  ref: Ref<object>;
  innerViewRef: Ref<View>;
  bottomOffset: number;
};

/**
 * Both refs have to be filled: `reveal` measures against the inner view and gives up without it,
 * then scrolls through the handle.
 */
function MockScroller({ ref, innerViewRef, children, ...props }: ScrollerProps) {
  useImperativeHandle(ref, () => ({ scrollTo: mockScrollTo }));
  return (
    <View testID="scroller" {...props}>
      <View ref={innerViewRef}>{children}</View>
    </View>
  );
}

/**
 * Has no `isFocused`, so it passes for a view that isn't an input, and reports its top at 500.
 */
const choice = {
  measureLayout: (_: unknown, tell: (left: number, top: number) => void) => tell(0, 500),
} as unknown as View;

function WrongChoice() {
  const reveal = use(RevealContext);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the form was submitted once
  useEffect(() => void reveal(choice), []);
  return null;
}

test('a wrong choice comes into sight also if the keyboard went unheard', async () => {
  jest.useFakeTimers();
  // Never settles, so only the time limit of 1000 ms can end the wait.
  jest.mocked(KeyboardController.dismiss).mockReturnValue(new Promise(() => {}));
  render(
    <KeyboardAwareScrollView>
      <WrongChoice />
    </KeyboardAwareScrollView>,
  );
  await pass(1000);
  // The top at 500, less the 80 pixels left free above it.
  expect(mockScrollTo).toHaveBeenCalledWith({ y: 420 });
});

// The columns are the page's height, the offset asked for and the one kept. The height less 360,
// but at least 20, is the upper limit: 404 leaves 44, while 200 would leave -160 and so gives 20.
test.each([
  ['on a high page, what it asks for', 576, 160, 160],
  ['on a low one, what leaves the field in sight', 404, 160, 44],
  ['in a slit, no less than by default', 200, 160, 20],
  ['on any, no more than it asks for', 404, 10, 10],
])('keeps free above the keyboard: %s', (_, height, asked, kept) => {
  render(<KeyboardAwareScrollView bottomOffset={asked} />);
  const scroller = () => screen.getByTestId('scroller');
  fireEvent(scroller(), 'layout', { nativeEvent: { layout: { height } } });
  expect(scroller().props.bottomOffset).toBe(kept);
});
