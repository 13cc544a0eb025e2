import { render } from '@testing-library/react-native';
import { type ReactNode, type Ref, use, useEffect, useImperativeHandle } from 'react';
import { View } from 'react-native';
import { KeyboardController } from 'react-native-keyboard-controller';
import { pass } from '@/testing/pass';
import { KeyboardAwareScrollView } from './KeyboardAwareScrollView';
import { RevealContext } from './RevealContext';

jest.mock('react-native-keyboard-controller', () => ({
  ...jest.requireActual('react-native-keyboard-controller/jest'),
  KeyboardAwareScrollView: MockScroller,
}));

const mockScrollTo = jest.fn();

type ScrollerProps = { ref: Ref<object>; innerViewRef: Ref<View>; children: ReactNode };

function MockScroller({ ref, innerViewRef, children }: ScrollerProps) {
  useImperativeHandle(ref, () => ({ scrollTo: mockScrollTo }));
  return <View ref={innerViewRef}>{children}</View>;
}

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
  jest.mocked(KeyboardController.dismiss).mockReturnValue(new Promise(() => {}));
  render(
    <KeyboardAwareScrollView>
      <WrongChoice />
    </KeyboardAwareScrollView>,
  );
  await pass(1000);
  expect(mockScrollTo).toHaveBeenCalledWith({ y: 420 });
});
