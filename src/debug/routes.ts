import { ENV } from '@/engine/environment/env';
import type { RouteEntry } from '@/kit/navigation/RouteEntry';
import { DesignSystemPinInput } from './gallery/DesignSystemPinInput/DesignSystemPinInput';
import { DesignSystemTabs } from './gallery/DesignSystemTabs';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      DesignSystemTabs: undefined;
      DesignSystemPinInput: undefined;
    }
  }
}

/** The developers' own screens, in the order of their registration. */
const developerScreens = [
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
] satisfies RouteEntry[];

/** Registered in builds that aren't production; a change of the mode at run time alters nothing. */
export const developerRoutes = ENV.appMode === 'prod' ? [] : developerScreens;
