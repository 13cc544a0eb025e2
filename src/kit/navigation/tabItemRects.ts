import { useSyncExternalStore } from 'react';
import { createObservable } from '@/engine/utilities/createObservable';
import type { WindowRect } from '../layout/useWindowRect';
import type { TabName } from './tabs';

type TabItemPart = 'icon' | 'label';
type TabItemRects = Readonly<
  Partial<Record<TabName, Readonly<Partial<Record<TabItemPart, WindowRect>>>>>
>;

const tabItemRects = createObservable<TabItemRects>({});

/** The tab bar tells where it has laid out the icon or the label of a tab. */
export function reportTabItemRect(tab: TabName, part: TabItemPart, rect: WindowRect): void {
  const rects = tabItemRects.get();
  const known = rects[tab]?.[part];
  if (known && isSameRect(known, rect)) return;
  tabItemRects.set({ ...rects, [tab]: { ...rects[tab], [part]: rect } });
}

/** Where the tabs lie on the screen, for the guides that point at them. */
export function useTabItemRects(): TabItemRects {
  return useSyncExternalStore(tabItemRects.subscribe, tabItemRects.get);
}

function isSameRect(one: WindowRect, other: WindowRect): boolean {
  return (
    one.x === other.x &&
    one.y === other.y &&
    one.width === other.width &&
    one.height === other.height
  );
}
