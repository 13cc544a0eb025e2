import type { RouteEntry } from '@/kit/navigation/RouteEntry';
import { ApplePayResultPage } from './screens/ApplePayResultPage';
import { QuickPassAddCard } from './screens/QuickPassAddCard';
import { QuickPassResultPage } from './screens/QuickPassResultPage';
import { QuickPassRovuvList } from './screens/QuickPassRovuvList';
import type { WalletCardItem } from './walletCards';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      QuickPass: undefined;
      QuickPassAddCard: { cardItem: WalletCardItem };
      /** "success", or any other text. */
      QuickPassesultPage: { status: string };
      ApplePayResultPage: { status: 'success' | 'used' };
    }
  }
}

/** Adds cards to the phone's wallet. */
export const phoneWalletRoutes = [
  {
    routeName: 'QuickPass',
    getComponent: () => QuickPassRovuvList,
    title: 'quick_pass_google_pay',
  },
  {
    routeName: 'QuickPassAddCard',
    getComponent: () => QuickPassAddCard,
    title: 'quick_pass_add_google_pay',
  },
  {
    routeName: 'QuickPassesultPage',
    getComponent: () => QuickPassResultPage,
    headerShown: false,
  },
  {
    routeName: 'ApplePayResultPage',
    getComponent: () => ApplePayResultPage,
    title: 'apple_pay_result_nav_title',
  },
] satisfies RouteEntry[];
