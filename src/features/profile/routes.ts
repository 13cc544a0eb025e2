import type { RouteEntry } from '@/kit/navigation/RouteEntry';
import type { DeviceRecord } from './api';
import { DeviceDetail } from './screens/DeviceDetail';
import { DeviceMgt } from './screens/DeviceMgt';
import { Language } from './screens/Language';
import { MyInformation } from './screens/MyInformation';
import { PaymentAlertLimit, type PaymentAlertLimitParams } from './screens/PaymentAlertLimit';
import { SystemSetting } from './screens/SystemSetting';
import { Version } from './screens/Version';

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
