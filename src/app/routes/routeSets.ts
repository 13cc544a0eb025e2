import { phoneTestRoutes } from '@/debug/routes';
import { receiveRoutes, virtualRouteList } from '@/features/account/routes';
import { takePictureRoute } from '@/features/application-documents/routes';
import { applicationStatusRoutes } from '@/features/application-status/routes';
import { applicationFormRoutes, MyInfoRouteList } from '@/features/apply/routes';
import { kycRoutesList } from '@/features/card-binding/routes';
import { cardServicingRoutes } from '@/features/card-servicing/routes';
import { cardRouteList, statementRouteList } from '@/features/cards/routes';
import { remittoRouteList } from '@/features/cash/routes';
import { cardApplyRoutes, scanCodeRoute } from '@/features/catalogue/routes';
import { instalmentRouteList } from '@/features/instalments/routes';
import { merchantLocatorRouteList } from '@/features/merchant-locator/routes';
import { messageRoutes } from '@/features/messages/routes';
import { paymentWebviewRoutes, payRouteList, payStackRoute } from '@/features/pay/routes';
import { phoneWalletRoutes } from '@/features/phone-wallet/routes';
import { profileRoutes } from '@/features/profile/routes';
import { personalCodeRoutes } from '@/features/receive/routes';
import { referralRoutes } from '@/features/referral/routes';
import { repaymentRoutes } from '@/features/repay/routes';
import { rewardRoutes } from '@/features/rewards/routes';
import { securityRoutes } from '@/features/security/routes';
import { authRouteList } from '@/features/sign-in/routes';
import { threeDSRouteList } from '@/features/three-ds/routes';
import type { RouteEntry } from '@/kit/navigation/RouteEntry';
import { shellProtectedRoutes, shellSharedRoutes } from './shellRoutes';

/** Everything behind the profile tab. */
export const mineRouteList = [
  ...phoneTestRoutes,
  ...profileRoutes,
  ...referralRoutes,
  ...messageRoutes,
  ...securityRoutes,
  ...applicationStatusRoutes,
];

/**
 * The routes of the root stack, for those who are signed in, for those who aren't, and for everybody.
 * No name may occur twice among those that are registered together: the protected or the public
 * ones, and always the shared ones.
 */
export const protectedRoutes = [
  ...shellProtectedRoutes,
  payStackRoute,
  ...payRouteList,
  ...paymentWebviewRoutes,
  ...authRouteList,
  ...mineRouteList,
  ...cardRouteList,
  ...cardServicingRoutes,
  ...kycRoutesList,
  ...phoneWalletRoutes,
  ...instalmentRouteList,
  ...statementRouteList,
  ...rewardRoutes,
  ...merchantLocatorRouteList,
  ...repaymentRoutes,
  ...remittoRouteList,
  ...virtualRouteList,
  ...receiveRoutes,
  ...personalCodeRoutes,
  ...cardApplyRoutes,
  ...applicationFormRoutes,
] satisfies RouteEntry[];

/** The first one shows when a sign-out has emptied the stack. */
export const publicRoutes = authRouteList;

export const sharedRoutes = [
  ...shellSharedRoutes,
  scanCodeRoute,
  takePictureRoute,
  ...MyInfoRouteList,
  ...threeDSRouteList,
] satisfies RouteEntry[];
