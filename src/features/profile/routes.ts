/*
 * Registers the profile feature with the app's navigation: the types of its route params, its tab,
 * and the screens opened from there. A screen takes part in two places under the same name, in the
 * param list for the compiler and in `profileRoutes` for the navigator.
 */
import type { RouteEntry } from '@/kit/navigation/RouteEntry';
import type { TabEntry } from '@/kit/navigation/TabEntry';
import { TAB_LABEL_KEYS } from '@/kit/navigation/tabs';
import type { DeviceRecord } from './api';
import { DeviceDetail } from './screens/DeviceDetail';
import { DeviceMgt } from './screens/DeviceMgt';
import { Language } from './screens/Language';
import { MyInformation } from './screens/MyInformation';
import { PaymentAlertLimit, type PaymentAlertLimitParams } from './screens/PaymentAlertLimit';
import { ProfilePage } from './screens/ProfilePage';
import { SystemSetting } from './screens/SystemSetting';
import { Version } from './screens/Version';

/**
 * Merges into React Navigation's global `RootParamList`, which types `navigate` across the app.
 * `undefined` marks a route without params; a union with it makes them optional, so the screen
 * must cope with their absence.
 */
declare global {
  namespace ReactNavigation {
    interface RootParamList {
      MyInformation: undefined;
      DeviceMgt: undefined;
      SystemSetting: undefined;
      PaymentAlertLimit: PaymentAlertLimitParams | undefined;
      Version: undefined;
      DeviceDetail: { item: DeviceRecord } | undefined;
      Language: undefined;
    }
  }
}

export const profileTab = {
  routeName: 'Profile',
  // A function and not the component itself: `ProfilePage` is looked up when the entry is used,
  // not while this module is being evaluated, which matters if imports form a circle.
  getComponent: () => ProfilePage,
  tabBarLabel: TAB_LABEL_KEYS.Profile,
} satisfies TabEntry;

/**
 * `satisfies` checks the entries against `RouteEntry` while the array keeps its own inferred type.
 */
export const profileRoutes = [
  {
    routeName: 'MyInformation',
    getComponent: () => MyInformation,
    title: 'profile_my_information',
  },
  { routeName: 'DeviceMgt', getComponent: () => DeviceMgt, title: 'deviceMgt' },
  { routeName: 'SystemSetting', getComponent: () => SystemSetting, title: 'system_setting_title' },
  {
    routeName: 'PaymentAlertLimit',
    getComponent: () => PaymentAlertLimit,
    title: 'system_setting_payment_alert_title',
  },
  { routeName: 'Version', getComponent: () => Version, title: 'profile_device_version' },
  { routeName: 'DeviceDetail', getComponent: () => DeviceDetail, title: 'deviceMgt_detail' },
  { routeName: 'Language', getComponent: () => Language, title: 'profile_device_language' },
] satisfies RouteEntry[];
