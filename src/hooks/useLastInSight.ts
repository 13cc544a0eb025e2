import { useState } from 'react';
import type { ViewToken } from 'react-native';
import { useLatest } from './useLatest';

/**
 * For the `onViewableItemsChanged` of a list that loads more at its end. The list itself doesn't tell
 * that its end is reached when a tablet shows all of its first items at once, nor when a slow phone
 * draws the last ones only after it has scrolled there. `usePagedList` hands it out with the rest; only
 * a list that ends with something else than the last item loaded needs its own.
 */
export function useLastInSight(lastItem: unknown, onSight: () => void) {
  const getLastItem = useLatest(lastItem);
  const getAction = useLatest(onSight);
  // The list takes no other function later on.
  const [follow] = useState(() => ({ viewableItems }: { viewableItems: ViewToken[] }) => {
    const last = getLastItem();
    if (last && viewableItems.some(({ item }) => item === last)) getAction()();
  });
  return follow;
}
