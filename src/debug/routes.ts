/*
 * Declares the parameters of the debug screens for React Navigation and builds two route lists.
 * The developers' list is empty when the mode is 'prod', while the list of phone tests doesn't
 * depend on the mode.
 */
import { ENV } from '@/engine/environment/env';
import type { RouteEntry } from '@/kit/navigation/RouteEntry';
import { developerScreens } from './developerScreens';
import type { EmptyStatusPreviewParams } from './gallery/DesignSystemEmptyStatusFullPreview';
import { DevLocation } from './screens/DevLocation';
import { GPay } from './screens/GPay/GPay';

/**
 * Merged into React Navigation's own list, so that calls such as navigate('DesignSystemTokens')
 * are checked by the compiler. It registers nothing: a name needs a route entry too. The types are
 * the same in all builds, so a call to a developers' screen still compiles where `developerRoutes`
 * is empty.
 */
declare global {
  namespace ReactNavigation {
    interface RootParamList {
      /**
       * undefined means that the screen takes no parameters.
       */
      DevDebug: undefined;
      DesignSystemTokens: undefined;
      DesignSystemButtons: undefined;
      DesignSystemText: undefined;
      DesignSystemInputs: undefined;
      DesignSystemForms: undefined;
      DesignSystemResult: undefined;
      DesignSystemEmptyStatus: undefined;
      /**
       * The union lets callers pass parameters or leave them out.
       */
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

/** Registered in builds that aren't production; a change of the mode at run time alters nothing. */
export const developerRoutes = ENV.appMode === 'prod' ? [] : developerScreens;

/** In every build, for those who are signed in: they try what only a real phone has. */
export const phoneTestRoutes = [
  { routeName: 'DevLocation', getComponent: () => DevLocation, title: 'dev_location' },
  { routeName: 'GPay', getComponent: () => GPay, title: 'g_pay' },
] satisfies RouteEntry[];
