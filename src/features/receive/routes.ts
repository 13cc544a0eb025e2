/*
 * Describes the receive tab and the screen for setting an amount to the navigation, which gets
 * each component through a function.
 */
import type { RouteEntry } from '@/kit/navigation/RouteEntry';
import type { TabEntry } from '@/kit/navigation/TabEntry';
import { TAB_LABEL_KEYS } from '@/kit/navigation/tabs';
import { ReceiveTab } from './screens/ReceiveTab/ReceiveTab';
import { SetAmount } from './screens/SetAmount';

/**
 * Merges into the global list of routes, so calls that navigate to SetAmount are type-checked.
 * Undefined means that it takes no parameters.
 */
declare global {
  namespace ReactNavigation {
    interface RootParamList {
      SetAmount: undefined;
    }
  }
}

export const receiveTab = {
  routeName: 'Receive',
  getComponent: () => ReceiveTab,
  tabBarLabel: TAB_LABEL_KEYS.Receive,
  statusBar: 'light',
} satisfies TabEntry;

export const personalCodeRoutes = [
  { routeName: 'SetAmount', getComponent: () => SetAmount, title: 'receive_velk_set_amount' },
] satisfies RouteEntry[];
