import type { RouteEntry } from '@/kit/navigation/RouteEntry';
import type { TabEntry } from '@/kit/navigation/TabEntry';
import { TAB_LABEL_KEYS } from '@/kit/navigation/tabs';
import type { QRData } from './offers/qrData';
import { Pay } from './screens/Pay';

/** A code that another screen has read already; without one the scanner opens. */
type PayParams = { QRData?: QRData } | undefined;

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      Pay: PayParams;
      PayStack: PayParams;
    }
  }
}

/** Its button in the bar opens "PayStack" above the tabs. */
export const payTab = {
  routeName: 'Pay',
  getComponent: () => Pay,
  tabBarLabel: TAB_LABEL_KEYS.Pay,
  statusBar: 'light',
} satisfies TabEntry;

/** What other screens open to pay: the name "Pay" leads to the tab. */
export const payStackRoute = {
  routeName: 'PayStack',
  getComponent: () => Pay,
  headerShown: false,
  statusBar: 'light',
} satisfies RouteEntry;

export const payRouteList = [
  { routeName: 'Pay', getComponent: () => Pay, headerShown: false, statusBar: 'light' },
] satisfies RouteEntry[];
