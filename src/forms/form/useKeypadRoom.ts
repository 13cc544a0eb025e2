import { type RefObject, useEffect, useEffectEvent } from 'react';
import type { View } from 'react-native';
import { useSafeAreaFrame, useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAppSelector } from '@/engine/store/useAppSelector';
import type { ScrollView } from '@/kit/layout/ScrollView';

/** The page has its new height by then. */
const SETTLING_MS = 100;
/** The smallest phones have no more room between the top of a page and the keypad. */
const ABOVE_KEYPAD = 4;

/**
 * Keeps an amount field in sight above the keypad that opens over the page. Gives the room that the
 * page needs at its end meanwhile.
 */
export function useKeypadRoom(
  page: RefObject<ScrollView | null>,
  /** The line of the amount alone: with what stands below it, it may not fit. */
  field: RefObject<View | null>,
): number {
  const isOpen = useAppSelector(({ global }) => global.customKeyboardAction);
  const keypadHeight = useAppSelector(({ global }) => global.customKeyboardHeight);
  // The phone's own buttons lift the keypad. Older phones leave them out of the window's dimensions.
  const { height } = useSafeAreaFrame();
  const { bottom } = useSafeAreaInsets();

  const showField = useEffectEvent(() => {
    field.current?.measureInWindow((_x, y, _width, fieldHeight) => {
      const hidden = y + fieldHeight - (height - bottom - (keypadHeight || height / 2));
      if (hidden > 0) page.current?.scrollTo({ y: hidden + ABOVE_KEYPAD, animated: true });
    });
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: another height hides another part.
  useEffect(() => {
    if (!isOpen) return undefined;
    // What is hidden is reckoned from the top of the page.
    page.current?.scrollTo({ y: 0, animated: false });
    const timer = setTimeout(showField, SETTLING_MS);
    return () => clearTimeout(timer);
  }, [isOpen, keypadHeight, height, bottom]);

  return isOpen ? height / 2 : 0;
}
