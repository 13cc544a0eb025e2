import type { RouteEntry } from '@/kit/navigation/RouteEntry';
import type { VaTransaction } from './offers/transactions';
import { ReceiveResultOk } from './screens/ReceiveResultOk';
import { TessaryTransactionBill } from './screens/TessaryTransactionBill';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      TessaryTransactionBill: { billDetail: VaTransaction } | undefined;
      ReceiveResultOk: { orderNo: string } | undefined;
    }
  }
}

export const virtualRouteList = [
  {
    routeName: 'TessaryTransactionBill',
    getComponent: () => TessaryTransactionBill,
    title: 'virtual_transactions_detail',
  },
] satisfies RouteEntry[];

export const receiveRoutes = [
  {
    routeName: 'ReceiveResultOk',
    getComponent: () => ReceiveResultOk,
    title: 'reseive_by_payNow',
    headerShown: false,
  },
] satisfies RouteEntry[];
