import { useState } from 'react';
import type { ViewToken } from 'react-native';
import { useLatest } from './useLatest';

/**
 * For the `onViewableItemsChanged` of a long list that loads more at its end. A slow phone may draw
 * the last items only when it has scrolled there already: then the list doesn't tell that its end is
 * reached.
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
