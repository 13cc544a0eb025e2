import type { StatementPeriodRecord } from '@/engine/store/records/cardRecords';
import type { RouteEntry } from '@/kit/navigation/RouteEntry';
import { BillDetail } from './screens/BillDetail/BillDetail';
import { CardDetail } from './screens/CardDetail/CardDetail';
import { PreviousStatements } from './screens/PreviousStatements';
import { PreviousStatementsDetail } from './screens/PreviousStatementsDetail';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      /** Without an id it shows the selected card; `billTab` "billed" begins with its statement. */
      CardDetail: { customerCardInfoId?: string; billTab?: string } | undefined;
      /** Shows the selected line. */
      BillDetail: undefined;
      PreviousStatementsDetail: { bill24Period: StatementPeriodRecord };
      PreviousStatements: { bill24PeriodList: StatementPeriodRecord[] };
    }
  }
}

/** Everything about a card. The routes still to come stand in `app/routes/upcomingRoutes.ts`. */
export const cardRouteList = [
  {
    routeName: 'CardDetail',
    getComponent: () => CardDetail,
    title: 'routeName_cardDetails',
    headerShown: true,
  },
] satisfies RouteEntry[];

/** What was paid with a card. */
export const statementRouteList = [
  { routeName: 'BillDetail', getComponent: () => BillDetail, title: 'bill_detail__title' },
  {
    routeName: 'PreviousStatementsDetail',
    getComponent: () => PreviousStatementsDetail,
    title: 'bill_detail__titl',
  },
  {
    routeName: 'PreviousStatements',
    getComponent: () => PreviousStatements,
    title: 'statement__previous',
  },
] satisfies RouteEntry[];
