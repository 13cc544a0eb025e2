/*
 * Checks that a shake moves the view even when reduced motion is set to always, by reading the
 * animated style partway through.
 */
import { act, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { getAnimatedStyle, ReducedMotionConfig, ReduceMotion } from 'react-native-reanimated';
import { quietConsole } from '@/testing/quietConsole';
import { ShakeAnimation, type ShakeHandle } from './ShakeAnimation';

test("a shake is seen also where the phone's animations are removed", () => {
  jest.useFakeTimers();
  quietConsole();
  const handle = createRef<ShakeHandle>();
  render(
    <>
      <ReducedMotionConfig mode={ReduceMotion.Always} />
      <ShakeAnimation ref={handle} />
    </>,
  );
  act(() => {
    handle.current?.shake();
    // The first swing to -2 takes 50 ms, so the view is then away from its resting place at 0.
    jest.advanceTimersByTime(50);
  });
  const { transform } = getAnimatedStyle(screen.root as never);
  expect(transform).not.toEqual([{ translateX: 0 }]);
});
