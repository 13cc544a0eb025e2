import type { RouteEntry } from '@/kit/navigation/RouteEntry';
import { CashCentre } from './hub/CashCentre';
import { RemittoGuide } from './hub/RemittoGuide';
import { AddPayee } from './payees/AddPayee';
import { RemittoPage } from './payees/RemittoPage';
import { CashRecordDetail } from './records/CashRecordDetail';
import { CashRecords } from './records/CashRecords';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      RemittoGuide: undefined;
      Remitto: undefined;
      AddPayee: undefined;
      /** `resumeAt` is when a customer comes back who had to link a card for a product. */
      CashCentre:
        | { resumeAt?: number; resumeProduct?: string; resumeAfterActivation?: boolean }
        | undefined;
      CashRecords: undefined;
      CashRecordDetail: { applyNo: string };
    }
  }
}

/** Transfers from a card to a bank account, and cash loans. */
export const remittoRouteList = [
  { routeName: 'RemittoGuide', getComponent: () => RemittoGuide, headerShown: false },
  { routeName: 'Remitto', getComponent: () => RemittoPage, headerShown: true },
  { routeName: 'AddPayee', getComponent: () => AddPayee, title: 'add_a_payee' },
  { routeName: 'CashCentre', getComponent: () => CashCentre, title: 'cash_centre_title' },
  { routeName: 'CashRecords', getComponent: () => CashRecords, title: 'cash_records_title' },
  {
    routeName: 'CashRecordDetail',
    getComponent: () => CashRecordDetail,
    title: 'cash_detail_title',
  },
] satisfies RouteEntry[];
