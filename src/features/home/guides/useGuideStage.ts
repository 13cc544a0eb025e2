import { useEffect, useEffectEvent, useState } from 'react';
import type { HomeLayoutStore } from '../homeLayout';
import type { HomeGuideId } from './homeGuideSteps';

/** Those that draw parts of the page again where they lie. */
const pointingGuides: readonly HomeGuideId[] = ['userGuide', 'featrueGuide', 'cashHubGuide'];

/** How long the page may take to glide to its top before it jumps there. */
const GLIDE_MS = 1000;

type Page = Pick<HomeLayoutStore, 'scrollY' | 'measureAgain'> & {
  scrollTo: (y: number, animated: boolean) => void;
};

/**
 * Whether a guide may open: one that points at the page waits until that has come to its top. What it
 * points at is measured anew whenever the page moves.
 */
export function useGuideStage(
  activeId: HomeGuideId | null,
  { scrollY, measureAgain, ...page }: Page,
): boolean {
  const isPointing = activeId !== null && pointingGuides.includes(activeId);
  const [isSet, setIsSet] = useState(false);
  const scrollToTop = useEffectEvent((animated: boolean) => page.scrollTo(0, animated));

  useEffect(() => {
    if (!isPointing) return undefined;
    const jump = setTimeout(() => scrollToTop(false), GLIDE_MS);
    const look = () => {
      measureAgain();
      if (scrollY.get() > 0) return;
      // From now on the guide may move the page itself.
      clearTimeout(jump);
      setIsSet(true);
    };
    look();
    scrollToTop(true);
    const unsubscribe = scrollY.subscribe(look);
    return () => {
      clearTimeout(jump);
      unsubscribe();
      setIsSet(false);
    };
  }, [isPointing, scrollY, measureAgain]);

  return !isPointing || isSet;
}
