import type { DictEntry } from '@/engine/dictionary/dictionaryEntries';
import type { RouteName } from '@/engine/navigation/routeParams';
import type { Currency, ServerAmount } from '@/engine/store/records/currency';
import type { protectedRoutes, publicRoutes, sharedRoutes } from './routeSets';

/**
 * Routes that built screens open already, of features still to come. Whoever brings one moves its
 * line to the feature's `routes.ts`.
 */
type UpcomingRoutes = {
  CashProgram: undefined;
  /** `needCertification`: the transfer needs a document that supports it. */
  CashProgramConfirm: {
    needCertification: boolean;
    currency: Currency;
    customerRemark: string;
    transferPurpose: DictEntry;
    feeAmount: ServerAmount;
    totalAmount: ServerAmount;
    receiveAmount: ServerAmount;
  };
  /** `backRoute`: where its header leads back to, past the screens in between. */
  RemittoDetail: { uniteOrderNo: string; backRoute?: RouteName };
  RemittoTransaction: undefined;
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends UpcomingRoutes {}
  }
}

type RouteTable = typeof protectedRoutes | typeof publicRoutes | typeof sharedRoutes;
type Registered = RouteTable[number]['routeName'];
type Forgotten = Exclude<RouteName, Registered | keyof UpcomingRoutes>;
type Arrived = Extract<Registered, keyof UpcomingRoutes>;

/** An error here names declared routes that no table in `routeSets.ts` holds. */
({}) satisfies Record<Forgotten, 'is in no route table'>;

/** An error here names routes that have come, or a table that lacks `satisfies RouteEntry[]`. */
({}) satisfies Record<Arrived, 'is upcoming no longer'>;
