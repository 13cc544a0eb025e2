import type { RouteEntry } from '@/kit/navigation/RouteEntry';
import { ThreeDSResult, type ThreeDSResultParams } from './screens/ThreeDSResult/ThreeDSResult';
import { ThreeDSSheet } from './screens/ThreeDSSheet/ThreeDSSheet';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      ThreeDSSheet: undefined;
      ThreeDSResult: ThreeDSResultParams | undefined;
    }
  }
}

/** For everybody: a payment that waits outlives the login in which it was asked for. */
export const threeDSRouteList = [
  {
    routeName: 'ThreeDSSheet',
    getComponent: () => ThreeDSSheet,
    headerShown: false,
    presentation: 'transparentModal',
    animation: 'none',
    gestureEnabled: false,
    // Its icons lie on the dimmed screen below.
    statusBar: 'light',
  },
  { routeName: 'ThreeDSResult', getComponent: () => ThreeDSResult, headerShown: false },
] satisfies RouteEntry[];
