/*
 * Declares the routes that belong to the application's own frame, one table for those who are
 * signed in and one for everybody, and adds the parameters of `TabBar` and `Guide` to the global
 * navigation types.
 */
import type { NavigatorScreenParams } from '@react-navigation/native';
import { developerRoutes } from '@/debug/routes';
import { pdfViewerRoute } from '@/forms/documents/routes';
import type { RouteEntry } from '@/kit/navigation/RouteEntry';
import type { TabParamList } from '@/kit/navigation/TabEntry';
import { agreementDetailRoute, otpVerifyRoute, webviewPageRoute } from '@/web/routes';
import { Guide } from '../Guide';
import { TabRouter } from '../tabs/TabRouter';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      /**
       * `undefined` in the union lets the tab bar be opened without naming a tab.
       */
      TabBar: NavigatorScreenParams<TabParamList> | undefined;
      Guide: undefined;
    }
  }
}

/** For those who are signed in. */
export const shellProtectedRoutes = [
  {
    routeName: 'TabBar',
    // `TabRouter` is read when this is called, not while the table is being built.
    getComponent: () => TabRouter,
    linkParams: ['screen'],
    headerShown: false,
  },
  otpVerifyRoute,
] satisfies RouteEntry[];

/** For everybody. */
export const shellSharedRoutes = [
  { routeName: 'Guide', getComponent: () => Guide, headerShown: false },
  ...developerRoutes,
  webviewPageRoute,
  pdfViewerRoute,
  agreementDetailRoute,
] satisfies RouteEntry[];
