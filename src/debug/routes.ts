import { ENV } from '@/engine/environment/env';
import type { RouteEntry } from '@/kit/navigation/RouteEntry';
import { DevThreeDSVerification } from './approvals/DevThreeDSVerification';
import { DesignSystemButtons } from './gallery/DesignSystemButtons';
import { DesignSystemEmptyStatus } from './gallery/DesignSystemEmptyStatus';
import {
  DesignSystemEmptyStatusFullPreview,
  type EmptyStatusPreviewParams,
} from './gallery/DesignSystemEmptyStatusFullPreview';
import { DesignSystemPinInput } from './gallery/DesignSystemPinInput/DesignSystemPinInput';
import { DesignSystemRadioCheckbox } from './gallery/DesignSystemRadioCheckbox';
import { DesignSystemSkeleton } from './gallery/DesignSystemSkeleton';
import { DesignSystemTabs } from './gallery/DesignSystemTabs';
import { DesignSystemToast } from './gallery/DesignSystemToast';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      DesignSystemButtons: undefined;
      DesignSystemEmptyStatus: undefined;
      DesignSystemEmptyStatusFullPreview: EmptyStatusPreviewParams | undefined;
      DesignSystemRadioCheckbox: undefined;
      DesignSystemToast: undefined;
      DesignSystemSkeleton: undefined;
      DesignSystemTabs: undefined;
      DesignSystemPinInput: undefined;
      DevThreeDSVerification: undefined;
    }
  }
}

/** The developers' own screens, in the order of their registration. */
const developerScreens = [
  {
    routeName: 'DesignSystemButtons',
    getComponent: () => DesignSystemButtons,
    title: 'routeName_loading',
  },
  {
    routeName: 'DesignSystemEmptyStatus',
    getComponent: () => DesignSystemEmptyStatus,
    title: 'routeName_loading',
  },
  {
    routeName: 'DesignSystemEmptyStatusFullPreview',
    getComponent: () => DesignSystemEmptyStatusFullPreview,
    title: 'routeName_loading',
  },
  {
    routeName: 'DesignSystemRadioCheckbox',
    getComponent: () => DesignSystemRadioCheckbox,
    title: 'routeName_loading',
  },
  {
    routeName: 'DesignSystemToast',
    getComponent: () => DesignSystemToast,
    title: 'routeName_loading',
  },
  {
    routeName: 'DesignSystemSkeleton',
    getComponent: () => DesignSystemSkeleton,
    title: 'routeName_loading',
  },
  {
    routeName: 'DesignSystemTabs',
    getComponent: () => DesignSystemTabs,
    title: 'routeName_loading',
  },
  {
    routeName: 'DesignSystemPinInput',
    getComponent: () => DesignSystemPinInput,
    title: 'routeName_loading',
  },
  {
    routeName: 'DevThreeDSVerification',
    getComponent: () => DevThreeDSVerification,
    title: 'notification__tab_verification',
  },
] satisfies RouteEntry[];

/** Registered in builds that aren't production; a change of the mode at run time alters nothing. */
export const developerRoutes = ENV.appMode === 'prod' ? [] : developerScreens;
