import { ENV } from '@/engine/environment/env';
import type { RouteEntry } from '@/kit/navigation/RouteEntry';
import { DevThreeDSVerification } from './approvals/DevThreeDSVerification';
import { DesignSystemBottomSheet } from './gallery/DesignSystemBottomSheet/DesignSystemBottomSheet';
import { DesignSystemButtons } from './gallery/DesignSystemButtons';
import { DesignSystemCarouselIndicator } from './gallery/DesignSystemCarouselIndicator';
import { DesignSystemDialog } from './gallery/DesignSystemDialog/DesignSystemDialog';
import { DesignSystemDropdown } from './gallery/DesignSystemDropdown/DesignSystemDropdown';
import { DesignSystemEmptyStatus } from './gallery/DesignSystemEmptyStatus';
import {
  DesignSystemEmptyStatusFullPreview,
  type EmptyStatusPreviewParams,
} from './gallery/DesignSystemEmptyStatusFullPreview';
import { DesignSystemForms } from './gallery/DesignSystemForms/DesignSystemForms';
import { DesignSystemInputs } from './gallery/DesignSystemInputs';
import { DesignSystemListItem } from './gallery/DesignSystemListItem';
import { DesignSystemNotification } from './gallery/DesignSystemNotification';
import { DesignSystemOverlays } from './gallery/DesignSystemOverlays';
import { DesignSystemPinInput } from './gallery/DesignSystemPinInput/DesignSystemPinInput';
import { DesignSystemRadioCheckbox } from './gallery/DesignSystemRadioCheckbox';
import { DesignSystemResult } from './gallery/DesignSystemResult/DesignSystemResult';
import { DesignSystemSearchBar } from './gallery/DesignSystemSearchBar';
import { DesignSystemSkeleton } from './gallery/DesignSystemSkeleton';
import { DesignSystemSteps } from './gallery/DesignSystemSteps';
import { DesignSystemTabs } from './gallery/DesignSystemTabs';
import { DesignSystemText } from './gallery/DesignSystemText';
import { DesignSystemToast } from './gallery/DesignSystemToast';
import { DesignSystemTokens } from './gallery/DesignSystemTokens/DesignSystemTokens';
import { DevDebug } from './screens/DevDebug/DevDebug';
import { DevLocation } from './screens/DevLocation';
import { GPay } from './screens/GPay/GPay';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      DevDebug: undefined;
      DesignSystemTokens: undefined;
      DesignSystemButtons: undefined;
      DesignSystemText: undefined;
      DesignSystemInputs: undefined;
      DesignSystemForms: undefined;
      DesignSystemResult: undefined;
      DesignSystemEmptyStatus: undefined;
      DesignSystemEmptyStatusFullPreview: EmptyStatusPreviewParams | undefined;
      DesignSystemRadioCheckbox: undefined;
      DesignSystemToast: undefined;
      DesignSystemSkeleton: undefined;
      DesignSystemOverlays: undefined;
      DesignSystemCarouselIndicator: undefined;
      DesignSystemListItem: undefined;
      DesignSystemSearchBar: undefined;
      DesignSystemDropdown: undefined;
      DesignSystemNotification: undefined;
      DesignSystemSteps: undefined;
      DesignSystemDialog: undefined;
      DesignSystemBottomSheet: undefined;
      DesignSystemTabs: undefined;
      DesignSystemPinInput: undefined;
      DevThreeDSVerification: undefined;
      DevLocation: undefined;
      GPay: undefined;
    }
  }
}

/** In the order of their registration. Each page names itself, and none has a header of its own. */
const galleries = [
  { routeName: 'DesignSystemTokens', getComponent: () => DesignSystemTokens },
  { routeName: 'DesignSystemButtons', getComponent: () => DesignSystemButtons },
  { routeName: 'DesignSystemText', getComponent: () => DesignSystemText },
  { routeName: 'DesignSystemInputs', getComponent: () => DesignSystemInputs },
  { routeName: 'DesignSystemForms', getComponent: () => DesignSystemForms },
  { routeName: 'DesignSystemResult', getComponent: () => DesignSystemResult },
  { routeName: 'DesignSystemEmptyStatus', getComponent: () => DesignSystemEmptyStatus },
  {
    routeName: 'DesignSystemEmptyStatusFullPreview',
    getComponent: () => DesignSystemEmptyStatusFullPreview,
  },
  { routeName: 'DesignSystemRadioCheckbox', getComponent: () => DesignSystemRadioCheckbox },
  { routeName: 'DesignSystemToast', getComponent: () => DesignSystemToast },
  { routeName: 'DesignSystemSkeleton', getComponent: () => DesignSystemSkeleton },
  { routeName: 'DesignSystemOverlays', getComponent: () => DesignSystemOverlays },
  { routeName: 'DesignSystemCarouselIndicator', getComponent: () => DesignSystemCarouselIndicator },
  { routeName: 'DesignSystemListItem', getComponent: () => DesignSystemListItem },
  { routeName: 'DesignSystemSearchBar', getComponent: () => DesignSystemSearchBar },
  { routeName: 'DesignSystemDropdown', getComponent: () => DesignSystemDropdown },
  { routeName: 'DesignSystemNotification', getComponent: () => DesignSystemNotification },
  { routeName: 'DesignSystemSteps', getComponent: () => DesignSystemSteps },
  { routeName: 'DesignSystemDialog', getComponent: () => DesignSystemDialog },
  { routeName: 'DesignSystemBottomSheet', getComponent: () => DesignSystemBottomSheet },
  { routeName: 'DesignSystemTabs', getComponent: () => DesignSystemTabs },
  { routeName: 'DesignSystemPinInput', getComponent: () => DesignSystemPinInput },
] satisfies RouteEntry[];

const developerScreens = [
  { routeName: 'DevDebug', getComponent: () => DevDebug },
  ...galleries.map((gallery) => ({ ...gallery, title: 'routeName_loading' as const })),
  {
    routeName: 'DevThreeDSVerification',
    getComponent: () => DevThreeDSVerification,
    title: 'notification__tab_verification',
  },
] satisfies RouteEntry[];

/** Registered in builds that aren't production; a change of the mode at run time alters nothing. */
export const developerRoutes = ENV.appMode === 'prod' ? [] : developerScreens;

/** In every build, for those who are signed in: they try what only a real phone has. */
export const phoneTestRoutes = [
  { routeName: 'DevLocation', getComponent: () => DevLocation, title: 'dev_location' },
  { routeName: 'GPay', getComponent: () => GPay, title: 'g_pay' },
] satisfies RouteEntry[];
