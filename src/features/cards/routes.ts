import type { StatementPeriodRecord } from '@/engine/store/records/cardRecords';
import type { RouteEntry } from '@/kit/navigation/RouteEntry';
import { BillDetail } from './screens/BillDetail/BillDetail';
import { CardDetail } from './screens/CardDetail/CardDetail';
import { CreditCardPage } from './screens/CreditCardPage/CreditCardPage';
import { PreviousStatements } from './screens/PreviousStatements';
import { PreviousStatementsDetail } from './screens/PreviousStatementsDetail';
import { Solvane } from './screens/Solvane/Solvane';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      Solvane: undefined;
      Credit: undefined;
      /** Without an id it shows the selected card; `billTab` "billed" begins with its statement. */
      CardDetail: { customerCardInfoId?: string; billTab?: string } | undefined;
      /** Shows the selected line. */
      BillDetail: undefined;
      PreviousStatementsDetail: { bill24Period: StatementPeriodRecord };
      PreviousStatements: { bill24PeriodList: StatementPeriodRecord[] };
    }
  }
}

/** Everything about a card. */
export const cardRouteList = [
  {
    routeName: 'Credit',
    getComponent: () => CreditCardPage,
    title: 'routeName_titleCard',
    gestureEnabled: false,
    statusBar: 'light',
  },
  {
    routeName: 'CardDetail',
    getComponent: () => CardDetail,
    linkParams: ['customerCardInfoId', 'billTab'],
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

/** The services of the premium card, which can be read without a login. */
export const solvaneRoute = {
  routeName: 'Solvane',
  getComponent: () => Solvane,
  title: 'solvane_title',
  statusBar: 'light',
} satisfies RouteEntry;
