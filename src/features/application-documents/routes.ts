/*
 * Describes the camera screen to the navigation: the global declaration types its parameters by
 * route name, and the route object says how it is obtained and shown.
 */
import type { RouteEntry } from '@/kit/navigation/RouteEntry';
import { TakePicturePage, type TakePictureParams } from './screens/TakePicturePage';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      TakePicturePage: TakePictureParams;
    }
  }
}

/** For everybody, like the screens whose upload fields open it. */
export const takePictureRoute = {
  routeName: 'TakePicturePage',
  getComponent: () => TakePicturePage,
  title: 'apply_guide_take_picture',
  headerShown: false,
  statusBar: 'light',
} satisfies RouteEntry;
