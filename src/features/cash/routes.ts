/*
 * Names the screens of transfers and cash loans twice: for the compiler, with the params each one
 * takes, and for the navigator, with the component and header of each. The two are tied together
 * only by the route name, so a new screen needs an entry in both.
 */
import type { RouteName } from '@/engine/navigation/routeParams';
import type { RouteEntry } from '@/kit/navigation/RouteEntry';
import { CashCentre } from './hub/CashCentre';
import { RemittoGuide } from './hub/RemittoGuide';
import { RemittoDetail } from './orders/RemittoDetail';
import { RemittoTransaction } from './orders/RemittoTransaction';
import { AddPayee } from './payees/AddPayee';
import { RemittoPage } from './payees/RemittoPage';
import { CashRecordDetail } from './records/CashRecordDetail';
import { CashRecords } from './records/CashRecords';
import { CashProgram } from './transfer/CashProgram';
import { CashProgramConfirm } from './transfer/CashProgramConfirm';
import type { PricedTransfer } from './transfer/useTransferCheck';

/**
 * Merges with the interface that React Navigation reads its route names and params from. `declare
 * global` is allowed here because the imports make this a module.
 */
declare global {
  namespace ReactNavigation {
    interface RootParamList {
      /**
       * `undefined` means that a route takes no params. CashCentre lists it beside an object, as
       * its params may be left out.
       */
      RemittoGuide: undefined;
      Remitto: undefined;
      CashProgram: undefined;
      /**
       * The whole priced transfer rather than an id, so there is nothing to confirm when the
       * screen is opened without it.
       */
      CashProgramConfirm: PricedTransfer;
      /** `backRoute`: where its header leads back to, past the screens in between. */
      RemittoDetail: { uniteOrderNo: string; backRoute?: RouteName };
      RemittoTransaction: undefined;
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
  { routeName: 'CashProgram', getComponent: () => CashProgram, title: 'remitto_cash_title' },
  {
    routeName: 'CashProgramConfirm',
    // Being wrapped in a function, the component is read when the route is asked for and not while
    // the modules still load.
    getComponent: () => CashProgramConfirm,
    title: 'remitto_confirm_title',
  },
  { routeName: 'RemittoDetail', getComponent: () => RemittoDetail, linkParams: ['uniteOrderNo'] },
  {
    routeName: 'RemittoTransaction',
    getComponent: () => RemittoTransaction,
    title: 'remitto_record_title',
  },
  { routeName: 'AddPayee', getComponent: () => AddPayee, title: 'add_a_payee' },
  { routeName: 'CashCentre', getComponent: () => CashCentre, title: 'cash_centre_title' },
  { routeName: 'CashRecords', getComponent: () => CashRecords, title: 'cash_records_title' },
  {
    routeName: 'CashRecordDetail',
    // Like RemittoDetail, this route names in `linkParams` the one param that its declaration
    // above requires.
    getComponent: () => CashRecordDetail,
    linkParams: ['applyNo'],
    title: 'cash_detail_title',
  },
] satisfies RouteEntry[];
