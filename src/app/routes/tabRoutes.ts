import { homeTab } from '@/features/home/routes';
import { payTab } from '@/features/pay/routes';
import { profileTab } from '@/features/profile/routes';
import type { StatusBarTone } from '@/kit/navigation/RouteEntry';
import type { TabEntry } from '@/kit/navigation/TabEntry';
import { TAB_LABEL_KEYS } from '@/kit/navigation/tabs';
import { UpcomingReceive } from '../tabs/Upcoming';

export const tabRoutes: TabEntry[] = [
  homeTab,
  payTab,
  {
    routeName: 'Receive',
    getComponent: () => UpcomingReceive,
    tabBarLabel: TAB_LABEL_KEYS.Receive,
    statusBar: 'light',
  },
  profileTab,
];

/** The tone that a tab sets while it is in front. */
export const tabStatusBarMap: Readonly<Partial<Record<string, StatusBarTone>>> = Object.fromEntries(
  tabRoutes.flatMap(({ routeName, statusBar }) => (statusBar ? [[routeName, statusBar]] : [])),
);
