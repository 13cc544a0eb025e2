import type { RouteEntry } from '@/kit/navigation/RouteEntry';
import { DesignSystemBottomSheet } from './gallery/DesignSystemBottomSheet/DesignSystemBottomSheet';
import { DesignSystemButtons } from './gallery/DesignSystemButtons';
import { DesignSystemCarouselIndicator } from './gallery/DesignSystemCarouselIndicator';
import { DesignSystemDialog } from './gallery/DesignSystemDialog/DesignSystemDialog';
import { DesignSystemDropdown } from './gallery/DesignSystemDropdown/DesignSystemDropdown';
import { DesignSystemEmptyStatus } from './gallery/DesignSystemEmptyStatus';
import { DesignSystemEmptyStatusFullPreview } from './gallery/DesignSystemEmptyStatusFullPreview';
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
import { DevThreeDSVerification } from './mocks/DevThreeDSVerification';
import { DevDebug } from './screens/DevDebug/DevDebug';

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

/** The routes of test builds alone. Production builds are made without this module. */
export const developerScreens = [
  { routeName: 'DevDebug', getComponent: () => DevDebug },
  ...galleries.map((gallery) => ({ ...gallery, title: 'routeName_loading' as const })),
  {
    routeName: 'DevThreeDSVerification',
    getComponent: () => DevThreeDSVerification,
    title: 'notification__tab_verification',
  },
] satisfies RouteEntry[];
