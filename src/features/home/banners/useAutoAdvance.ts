import { useIsFocused } from '@react-navigation/native';
import { type RefObject, useEffect, useEffectEvent } from 'react';
import type { ScrollView } from '@/kit/layout/ScrollView';
import { useScreenReader } from '@/platform/accessibilitySettings';

type AutoAdvance = {
  scroller: RefObject<ScrollView | null>;
  pageWidth: number;
  pageCount: number;
  currentPage: number;
  seconds: number;
  /** While a finger holds the pages. */
  isHeld: boolean;
};

/**
 * Turns to the next page after a while, and from the last one back to the first. A screen reader would
 * be moved along, so the pages stand still for it.
 */
export function useAutoAdvance(advance: AutoAdvance): void {
  const { scroller, pageWidth, pageCount, currentPage, seconds, isHeld } = advance;
  const isFocused = useIsFocused();
  const isReadOut = useScreenReader();
  const isRunning = isFocused && !isHeld && !isReadOut && pageCount > 1;

  // Another page may have come over the home while the banners were turning.
  const showCurrentPage = useEffectEvent(() =>
    scroller.current?.scrollTo({ x: currentPage * pageWidth, animated: false }),
  );
  useEffect(() => {
    if (isFocused) showCurrentPage();
  }, [isFocused]);

  useEffect(() => {
    if (!isRunning) return;
    const nextPage = (currentPage + 1) % pageCount;
    const timer = setTimeout(() => {
      scroller.current?.scrollTo({ x: nextPage * pageWidth, animated: true });
    }, seconds * 1000);
    return () => clearTimeout(timer);
  }, [isRunning, scroller, pageWidth, pageCount, currentPage, seconds]);
}
