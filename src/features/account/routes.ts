/*
 * Describes the account's screens twice: as types, which tell React Navigation what params each
 * name takes, and as two lists of entries that tie the same names to components, titles and header
 * settings. A new screen needs both, under exactly the same name. The lists hold plain data and
 * register nothing themselves.
 */
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import type { Currency } from '@/engine/store/records/currency';
import type { RouteEntry } from '@/kit/navigation/RouteEntry';
import { TessaryDigitalAssets } from './gateways/TessaryDigitalAssets';
import type { VaTransaction } from './history/transactions';
import { LinkCreditCard } from './screens/LinkCreditCard';
import { ReceivePage } from './screens/ReceivePage';
import { ReceiveResultOk } from './screens/ReceiveResultOk';
import { TessaryAgree } from './screens/TessaryAgree';
import { TessaryGuide } from './screens/TessaryGuide';
import { TessaryIndex } from './screens/TessaryIndex';
import { TessaryTransaction } from './screens/TessaryTransaction';
import { TessaryTransactionBill } from './screens/TessaryTransactionBill';
import { Stavel } from './wallets/Stavel';
import { TessaryToken } from './wallets/TessaryToken';

/**
 * Merges into React Navigation's global interface, so its hooks know these names throughout the
 * program. Where a type includes `undefined`, a screen can be opened by name alone and has to cope
 * without params.
 */
declare global {
  namespace ReactNavigation {
    interface RootParamList {
      TessaryGuide: undefined;
      LinkCreditCard: undefined;
      /** It leads to the account, or back to where its terms were wanted. */
      TessaryAgree: { currency?: Currency; backType?: 'back' } | undefined;
      TessaryIndex: undefined;
      TessaryTransaction: undefined;
      /**
       * The whole transaction travels as the param, not an id to load it by.
       */
      TessaryTransactionBill: { billDetail: VaTransaction } | undefined;
      /** Of the gateways, 3 takes cards and 7 tokens. With a card, the order repays that card. */
      TessaryDigitalAssets: { channelNo?: 3 | 7; creditCard?: CreditCardRecord } | undefined;
      /**
       * Names are matched by case: this screen opens as 'STAVEL', although its component is
       * `Stavel`.
       */
      STAVEL: { title?: string } | undefined;
      TessaryToken: { title?: string } | undefined;
      ReceivePage: undefined;
      /** Without a card, the order has topped up the account of the currency. */
      ReceiveResultOk:
        | { orderNo: string; currency?: Currency; creditCard?: CreditCardRecord }
        | undefined;
    }
  }
}

/**
 * `satisfies` checks each entry but keeps the literal route names in the list's type, which an
 * annotation would widen.
 */
export const virtualRouteList = [
  { routeName: 'TessaryGuide', getComponent: () => TessaryGuide, title: 'routeName_guide' },
  { routeName: 'LinkCreditCard', getComponent: () => LinkCreditCard, title: 'link_card' },
  {
    routeName: 'TessaryAgree',
    // The function puts off reading the import until the component is asked for, so the list can
    // be built even if a screen's imports lead back here.
    getComponent: () => TessaryAgree,
    linkParams: ['currency'],
    title: 'routeName_tessary',
  },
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
    routeName: 'TessaryToken',
    getComponent: () => TessaryToken,
    title: 'routeName_d_stavel',
    statusBar: 'light',
  },
  {
    routeName: 'TessaryTransactionBill',
    getComponent: () => TessaryTransactionBill,
    title: 'virtual_transactions_detail',
  },
  {
    routeName: 'TessaryDigitalAssets',
    // Of this screen's two params only the channel is listed for links; the card is a whole
    // record.
    getComponent: () => TessaryDigitalAssets,
    linkParams: ['channelNo'],
    title: 'routeName_d_digital',
  },
  {
    routeName: 'STAVEL',
    getComponent: () => Stavel,
    title: 'routeName_stavel',
    statusBar: 'light',
  },
] satisfies RouteEntry[];

export const receiveRoutes = [
  {
    routeName: 'ReceivePage',
    // This title holds only until the page is mounted, which then sets one by currency.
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
