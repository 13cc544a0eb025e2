import type { RouteEntry } from '@/kit/navigation/RouteEntry';
import { MerchantLocator } from './screens/MerchantLocator';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      MerchantLocator: undefined;
    }
  }
}

/** Opened by name alone: from the server's entries, a push or a link. */
export const merchantLocatorRouteList = [
  { routeName: 'MerchantLocator', getComponent: () => MerchantLocator, title: 'merchant_locator' },
] satisfies RouteEntry[];
