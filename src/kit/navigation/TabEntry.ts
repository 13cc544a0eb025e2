import type { BottomTabScreenProps } from '@react-navigation/bottom-tabs';
import type { ComponentType } from 'react';
import type { MessageKey } from '@/i18n/locales';
import type { StatusBarTone } from './RouteEntry';
import type { TabName } from './tabs';

export type TabParamList = Record<TabName, undefined>;

/** One tab of the bar. A feature that has one names it in its `routes.ts`. */
export type TabEntry = {
  [Name in TabName]: {
    routeName: Name;
    getComponent: () => ComponentType<BottomTabScreenProps<TabParamList, Name>>;
    tabBarLabel: MessageKey;
    statusBar?: StatusBarTone;
  };
}[TabName];
