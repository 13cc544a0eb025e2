/*
 * Declares which parameters each repayment screen takes and lists the routes that open them. The
 * type declaration and the list are joined by the route names alone, so a new screen needs an
 * entry in both.
 */
import type { ServerAmount } from '@/engine/store/records/currency';
import type { ResultPageProps } from '@/forms/results/ResultPage';
import type { RouteEntry } from '@/kit/navigation/RouteEntry';
import { ChooseCardToPay } from './screens/ChooseCardToPay';
import { FOMOPay } from './screens/FOMOPay';
import { Repayment } from './screens/Repayment/Repayment';
import { RepaymentPaynowQR } from './screens/RepaymentPaynowQR';
import { ResultPageTripleA } from './screens/ResultPageTripleA';
import { ResultRoute } from './screens/ResultRoute';
import { TrapleA } from './screens/TrapleA';
import { VAPay } from './screens/VAPay';

/**
 * Merging into the global list lets navigation calls elsewhere be checked against these names and
 * parameters.
 */
declare global {
  namespace ReactNavigation {
    interface RootParamList {
      Repayment: undefined;
      /** In major units of the card's currency, as in `VAPay`. */
      RepaymentPaynowQR: { amount: ServerAmount } | undefined;
      VAPay: { repaymentAmount: ServerAmount } | undefined;
      /** The server tells the rest, as in `TrapleA`. */
      FOMOPay: { orderNo: string } | undefined;
      TrapleA: { orderNo: string } | undefined;
      ChooseCardToPay: undefined;
      ResultPage: ResultPageProps | undefined;
      /**
       * Unlike its neighbours this one doesn't admit undefined, so a typed call has to give the
       * order number.
       */
      ResultPageTripleA: { orderNo: string };
    }
  }
}

/**
 * The check with satisfies tests each entry without widening the list's own type.
 */
export const repaymentRoutes = [
  { routeName: 'Repayment', getComponent: () => Repayment, title: 'repayment' },
  {
    routeName: 'RepaymentPaynowQR',
    // The function reads the imported screen when it is called, not while this list is built.
    getComponent: () => RepaymentPaynowQR,
    title: 'repayment_use_paynow',
  },
  { routeName: 'VAPay', getComponent: () => VAPay, title: 'repayment_use_va' },
  {
    routeName: 'FOMOPay',
    getComponent: () => FOMOPay,
    linkParams: ['orderNo'],
    title: 'repayment_fommoview_title',
  },
  {
    routeName: 'TrapleA',
    getComponent: () => TrapleA,
    linkParams: ['orderNo'],
    title: 'repayment_aaa_title',
  },
  {
    routeName: 'ChooseCardToPay',
    getComponent: () => ChooseCardToPay,
    title: 'repayment_use_choose_to_pay',
  },
  { routeName: 'ResultPage', getComponent: () => ResultRoute, headerShown: false },
  { routeName: 'ResultPageTripleA', getComponent: () => ResultPageTripleA, headerShown: false },
] satisfies RouteEntry[];
