import type { BottomTabScreenProps } from '@react-navigation/bottom-tabs';
import type { ComponentType } from 'react';
import { HomePage } from '@/features/home/screens/HomePage';
import { ProfilePage } from '@/features/profile/screens/ProfilePage';
import type { MessageKey } from '@/i18n/locales';
import type { StatusBarTone } from '@/kit/navigation/RouteEntry';
import { TAB_LABEL_KEYS, type TabName } from '@/kit/navigation/tabs';
import { UpcomingPay, UpcomingReceive } from '../tabs/Upcoming';

export type TabParamList = Record<TabName, undefined>;

type TabEntry = {
  [Name in TabName]: {
    routeName: Name;
    getComponent: () => ComponentType<BottomTabScreenProps<TabParamList, Name>>;
    tabBarLabel: MessageKey;
    statusBar?: StatusBarTone;
  };
}[TabName];

export const tabRoutes: TabEntry[] = [
  { routeName: 'Home', getComponent: () => HomePage, tabBarLabel: TAB_LABEL_KEYS.Home },
  {
    routeName: 'Pay',
    getComponent: () => UpcomingPay,
    tabBarLabel: TAB_LABEL_KEYS.Pay,
    statusBar: 'light',
  },
  {
    routeName: 'Receive',
    getComponent: () => UpcomingReceive,
    tabBarLabel: TAB_LABEL_KEYS.Receive,
    statusBar: 'light',
  },
  { routeName: 'Profile', getComponent: () => ProfilePage, tabBarLabel: TAB_LABEL_KEYS.Profile },
];

/** The tone that a tab sets while it is in front. */
export const tabStatusBarMap: Readonly<Partial<Record<string, StatusBarTone>>> = Object.fromEntries(
  tabRoutes.flatMap(({ routeName, statusBar }) => (statusBar ? [[routeName, statusBar]] : [])),
);
