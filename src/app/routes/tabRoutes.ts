/*
 * Gathers the tabs of the features in one list and derives the status bar tones from it by route
 * name; a tab without `statusBar` gets no entry, so its lookup gives undefined.
 */
import { homeTab } from '@/features/home/routes';
import { payTab } from '@/features/pay/routes';
import { profileTab } from '@/features/profile/routes';
import { receiveTab } from '@/features/receive/routes';
import type { StatusBarTone } from '@/kit/navigation/RouteEntry';
import type { TabEntry } from '@/kit/navigation/TabEntry';

export const tabRoutes: TabEntry[] = [homeTab, payTab, receiveTab, profileTab];

/** The tone that a tab sets while it is in front. */
export const tabStatusBarMap: Readonly<Partial<Record<string, StatusBarTone>>> = Object.fromEntries(
  tabRoutes.flatMap(({ routeName, statusBar }) => (statusBar ? [[routeName, statusBar]] : [])),
);
