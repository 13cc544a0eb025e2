import type { RouteEntry } from '@/kit/navigation/RouteEntry';
import { galleries } from './gallery/galleries';
import { DevThreeDSVerification } from './mocks/DevThreeDSVerification';
import { DevDebug } from './screens/DevDebug/DevDebug';

/** The routes of test builds alone. Production builds are made without this module. */
export const developerScreens = [
  { routeName: 'DevDebug', getComponent: () => DevDebug },
  // Each names itself on its page.
  ...galleries.map((gallery) => ({ ...gallery, title: 'routeName_loading' as const })),
  {
    routeName: 'DevThreeDSVerification',
    getComponent: () => DevThreeDSVerification,
    title: 'notification__tab_verification',
  },
] satisfies RouteEntry[];
