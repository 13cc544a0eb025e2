/*
 * Describes the home tab: its route name, the page behind it and its label.
 */
import type { TabEntry } from '@/kit/navigation/TabEntry';
import { TAB_LABEL_KEYS } from '@/kit/navigation/tabs';
import { HomePage } from './screens/HomePage';

export const homeTab = {
  routeName: 'Home',
  getComponent: () => HomePage,
  tabBarLabel: TAB_LABEL_KEYS.Home,
} satisfies TabEntry;
