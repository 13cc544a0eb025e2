/*
 * Declares the six reward screens to React Navigation and lists the same six as route entries. The
 * global declaration merges their names into RootParamList with undefined, so none of them takes a
 * parameter. The array ties each name to its component and title. A further screen needs both
 * parts, the name for typed navigation and the entry for its component.
 */
import type { RouteEntry } from '@/kit/navigation/RouteEntry';
import { CarbonOverview } from './screens/CarbonOverview/CarbonOverview';
import { CardOverview } from './screens/CardOverview/CardOverview';
import { ChangeBenefits } from './screens/ChangeBenefits/ChangeBenefits';
import { EarningsHistory } from './screens/EarningsHistory/EarningsHistory';
import { RedemptionMiles } from './screens/RedemptionMiles/RedemptionMiles';
import { SpendRewards } from './screens/SpendRewards/SpendRewards';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      /** All of them show the rewards of the card that is selected when they open. */
      CardOverview: undefined;
      ChangeBenefits: undefined;
      EarningsHistory: undefined;
      RedemptionMiles: undefined;
      CarbonOverview: undefined;
      SpendRewards: undefined;
    }
  }
}

/**
 * Checked against RouteEntry by satisfies, which keeps the array's own inferred type instead of
 * widening it to RouteEntry[].
 */
export const rewardRoutes = [
  {
    routeName: 'CardOverview',
    // The component is looked up when this is called, not while the array is built.
    getComponent: () => CardOverview,
    title: 'routeName_card_overview',
    headerShown: false,
  },
  {
    routeName: 'SpendRewards',
    getComponent: () => SpendRewards,
    title: 'spend_rewards_title',
    headerShown: false,
  },
  {
    routeName: 'ChangeBenefits',
    getComponent: () => ChangeBenefits,
    title: 'card_overview_Change_of_interest',
  },
  {
    routeName: 'EarningsHistory',
    getComponent: () => EarningsHistory,
    title: 'card_overview_Earnings_history',
  },
  {
    routeName: 'RedemptionMiles',
    getComponent: () => RedemptionMiles,
    title: 'routeName_card_overview_Redemption_miles',
  },
  {
    routeName: 'CarbonOverview',
    getComponent: () => CarbonOverview,
    title: 'routeName_carbon_overview',
  },
] satisfies RouteEntry[];
