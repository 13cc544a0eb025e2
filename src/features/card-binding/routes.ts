import type { RouteEntry } from '@/kit/navigation/RouteEntry';
import { EnterCardInfo } from './screens/EnterCardInfo';
import { KYC } from './screens/KYC';
import { KYCSuccessfully } from './screens/KYCSuccessfully';

/** What a customer was about to do who has to link a card first. */
export type BindingOrigin = 'threeds' | 'cashCentre' | 'campaign';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      KYC: undefined;
      /** `enrollSource` comes with "threeds", `product` with "cashCentre". */
      EnterCardInfo: { from?: BindingOrigin; enrollSource?: string; product?: string } | undefined;
      /** The whole card number: nothing may log, store or report it. */
      KYCSuccessfully: { from?: BindingOrigin; product?: string; cardNo?: string } | undefined;
    }
  }
}

/** Links a card that the customer holds already. */
export const kycRoutesList = [
  { routeName: 'KYC', getComponent: () => KYC, title: 'kyc_select_identity' },
  {
    routeName: 'EnterCardInfo',
    getComponent: () => EnterCardInfo,
    linkParams: ['from'],
    title: 'kyc_enter_card_info',
  },
  { routeName: 'KYCSuccessfully', getComponent: () => KYCSuccessfully, headerShown: false },
] satisfies RouteEntry[];
