/*
 * Registers the two referral screens and types their names for navigation.
 */
import type { RouteEntry } from '@/kit/navigation/RouteEntry';
import { MarktingRuleView } from './screens/MarktingRuleView';
import { ReferralCard } from './screens/ReferralCard';

/**
 * Merged into React Navigation's global types; undefined means that a screen takes no parameters.
 * A new route needs an entry here as well as below.
 */
declare global {
  namespace ReactNavigation {
    interface RootParamList {
      ReferralCard: undefined;
      MarktingRuleView: undefined;
    }
  }
}

/**
 * The satisfies check keeps the literal route names while testing each entry's shape.
 */
export const referralRoutes = [
  { routeName: 'ReferralCard', getComponent: () => ReferralCard, title: 'profile_referral_card' },
  {
    routeName: 'MarktingRuleView',
    getComponent: () => MarktingRuleView,
    title: 'marktingRuleTitle',
  },
] satisfies RouteEntry[];
