import type { Currency } from '@/engine/store/records/currency';
import type { RouteEntry } from '@/kit/navigation/RouteEntry';
import type { VaTransaction } from './offers/transactions';
import { LinkCreditCard } from './screens/LinkCreditCard';
import { ReceivePage } from './screens/ReceivePage';
import { ReceiveResultOk } from './screens/ReceiveResultOk';
import { TessaryAgree } from './screens/TessaryAgree';
import { TessaryGuide } from './screens/TessaryGuide';
import { TessaryIndex } from './screens/TessaryIndex';
import { TessaryTransaction } from './screens/TessaryTransaction';
import { TessaryTransactionBill } from './screens/TessaryTransactionBill';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      TessaryGuide: undefined;
      LinkCreditCard: undefined;
      /** It leads to the account, or back to where its terms were wanted. */
      TessaryAgree: { currency?: Currency; backType?: 'back' } | undefined;
      TessaryIndex: undefined;
      TessaryTransaction: undefined;
      TessaryTransactionBill: { billDetail: VaTransaction } | undefined;
      ReceivePage: undefined;
      ReceiveResultOk: { orderNo: string } | undefined;
    }
  }
}

export const virtualRouteList = [
  { routeName: 'TessaryGuide', getComponent: () => TessaryGuide, title: 'routeName_guide' },
  { routeName: 'LinkCreditCard', getComponent: () => LinkCreditCard, title: 'link_card' },
  { routeName: 'TessaryAgree', getComponent: () => TessaryAgree, title: 'routeName_tessary' },
  {
    routeName: 'TessaryIndex',
    getComponent: () => TessaryIndex,
    title: 'routeName_tessary',
    statusBar: 'light',
  },
  {
    routeName: 'TessaryTransaction',
    getComponent: () => TessaryTransaction,
    title: 'virtual_transactions',
  },
  {
    routeName: 'TessaryTransactionBill',
    getComponent: () => TessaryTransactionBill,
    title: 'virtual_transactions_detail',
  },
] satisfies RouteEntry[];

export const receiveRoutes = [
  {
    routeName: 'ReceivePage',
    getComponent: () => ReceivePage,
    title: 'reseive_lomary_topup',
    statusBar: 'light',
  },
  {
    routeName: 'ReceiveResultOk',
    getComponent: () => ReceiveResultOk,
    title: 'reseive_by_payNow',
    headerShown: false,
  },
] satisfies RouteEntry[];
