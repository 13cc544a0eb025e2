/*
 * Describes three screens as route entries and merges their parameter types into React
 * Navigation's global list, so each routeName must match a key there for typed navigation to
 * accept it.
 */
import type { RouteEntry } from '@/kit/navigation/RouteEntry';
import { AgreementDetail, type AgreementDetailParams } from './agreement/AgreementDetail';
import { OTPVerify } from './page/OTPVerify';
import { WebviewPage, type WebviewPageParams } from './page/WebviewPage';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      WebviewPage: WebviewPageParams;
      AgreementDetail: AgreementDetailParams | undefined;
      OTPVerify: undefined;
    }
  }
}

export const webviewPageRoute = {
  routeName: 'WebviewPage',
  // Read only when called, so an import cycle through the screen can finish loading first.
  getComponent: () => WebviewPage,
  linkParams: ['url'],
  title: 'routeName_loading',
  headerShown: true,
} satisfies RouteEntry;

export const agreementDetailRoute = {
  routeName: 'AgreementDetail',
  getComponent: () => AgreementDetail,
  linkParams: ['agreementId', 'scene'],
  title: 'agreement_privacy_title',
  headerShown: true,
} satisfies RouteEntry;

export const otpVerifyRoute = {
  routeName: 'OTPVerify',
  getComponent: () => OTPVerify,
  title: 'otp__title',
} satisfies RouteEntry;
