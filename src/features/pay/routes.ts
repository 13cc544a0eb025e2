import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import type { Currency } from '@/engine/store/records/currency';
import type { RouteEntry } from '@/kit/navigation/RouteEntry';
import type { TabEntry } from '@/kit/navigation/TabEntry';
import { TAB_LABEL_KEYS } from '@/kit/navigation/tabs';
import type { QRData } from './qrData';
import { Pay } from './screens/Pay';
import { PayDetails } from './screens/PayDetails';
import { PaymentCode } from './screens/PaymentCode';
import { PaymentWebview } from './screens/PaymentWebview';

/** A code that another screen has read already; without one the scanner opens. */
type PayParams = { QRData?: QRData } | undefined;

export type PaymentWebviewParams = {
  /** A card gateway, a token gateway, or the card network's own page. */
  provider: 'fomopay' | 'triplea' | 'unionpay';
  url: string;
  /** Stands in the header in place of the page's own title. */
  title?: string;
  /** What the order pays into: the account of this currency, or the card. */
  currency?: Currency;
  creditCard?: CreditCardRecord;
  /** What the network's page needs to know of the scanned code. */
  extraObj?: Readonly<Record<string, unknown>>;
};

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      Pay: PayParams;
      PayStack: PayParams;
      PaymentCode: undefined;
      PayDetails: { txnId: string } | undefined;
      PaymentWebview: PaymentWebviewParams;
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

/** What other screens open to pay. Where they say "Pay", the tabs may take it for their own. */
export const payStackRoute = {
  routeName: 'PayStack',
  getComponent: () => Pay,
  headerShown: false,
  statusBar: 'light',
} satisfies RouteEntry;

export const payRouteList = [
  { routeName: 'Pay', getComponent: () => Pay, headerShown: false, statusBar: 'light' },
  {
    routeName: 'PaymentCode',
    getComponent: () => PaymentCode,
    headerShown: false,
    statusBar: 'light',
  },
  {
    routeName: 'PayDetails',
    getComponent: () => PayDetails,
    linkParams: ['txnId'],
    title: 'pay_details',
  },
] satisfies RouteEntry[];

export const paymentWebviewRoutes = [
  {
    routeName: 'PaymentWebview',
    getComponent: () => PaymentWebview,
    title: 'routeName_loading',
    headerShown: true,
  },
] satisfies RouteEntry[];
