import { useBottomTabBarHeight } from '@react-navigation/bottom-tabs';
import { createContext, useContext, useEffect, useEffectEvent } from 'react';
import { useSafeAreaFrame } from 'react-native-safe-area-context';
import type { WindowRect } from '@/kit/layout/useWindowRect';

/** Scrolls the page beneath the guides. */
export const PageScroll = createContext<(y: number, animated: boolean) => void>(() => {});

/**
 * On a low screen, brings up a part of the page that a guide points at from behind the tab bar, for as
 * long as the caller is there.
 */
export function useClearOfTabBar({ y, height }: WindowRect): void {
  const scrollTo = useContext(PageScroll);
  const frame = useSafeAreaFrame();
  const hidden = y + height - (frame.y + frame.height - useBottomTabBarHeight());

  const bringUp = useEffectEvent(() => {
    if (hidden <= 0) return undefined;
    scrollTo(hidden, true);
    return () => scrollTo(0, true);
  });
  useEffect(() => bringUp(), []);
}
