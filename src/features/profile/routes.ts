import { ApplicationStatus } from '@/features/application-status/screens/ApplicationStatus';
import { UploadSupportingDocuments } from '@/features/application-status/screens/UploadSupportingDocuments';
import { Notification, type NotificationParams } from '@/features/messages/screens/Notification';
import {
  NotificationDetail,
  type NotificationDetailParams,
} from '@/features/messages/screens/NotificationDetail';
import { MarktingRuleView } from '@/features/referral/screens/MarktingRuleView';
import { ReferralCard } from '@/features/referral/screens/ReferralCard';
import { loginSettingRoutes, paymentPasswordRoutes } from '@/features/security/routes';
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
      ReferralCard: undefined;
      DeviceMgt: undefined;
      SystemSetting: undefined;
      PaymentAlertLimit: PaymentAlertLimitParams | undefined;
      Version: undefined;
      Notification: NotificationParams | undefined;
      NotificationDetail: NotificationDetailParams | undefined;
      DeviceDetail: { item: DeviceRecord } | undefined;
      Language: undefined;
      ApplicationStatus: undefined;
      UploadSupportingDocuments: { channelApplyNo: string } | undefined;
      MarktingRuleView: undefined;
    }
  }
}

/** Everything behind the profile tab, for those who are signed in. */
export const mineRouteList: RouteEntry[] = [
  {
    routeName: 'MyInformation',
    getComponent: () => MyInformation,
    title: 'profile_my_information',
  },
  { routeName: 'ReferralCard', getComponent: () => ReferralCard, title: 'profile_referral_card' },
  { routeName: 'DeviceMgt', getComponent: () => DeviceMgt, title: 'deviceMgt' },
  { routeName: 'SystemSetting', getComponent: () => SystemSetting, title: 'system_setting_title' },
  {
    routeName: 'PaymentAlertLimit',
    getComponent: () => PaymentAlertLimit,
    title: 'system_setting_payment_alert_title',
  },
  { routeName: 'Version', getComponent: () => Version, title: 'profile_device_version' },
  { routeName: 'Notification', getComponent: () => Notification, title: 'notification__title' },
  {
    routeName: 'NotificationDetail',
    getComponent: () => NotificationDetail,
    title: 'notification__title',
  },
  ...loginSettingRoutes,
  { routeName: 'DeviceDetail', getComponent: () => DeviceDetail, title: 'deviceMgt_detail' },
  { routeName: 'Language', getComponent: () => Language, title: 'profile_device_language' },
  {
    routeName: 'ApplicationStatus',
    getComponent: () => ApplicationStatus,
    title: 'routeName_card_application_status',
  },
  {
    routeName: 'UploadSupportingDocuments',
    getComponent: () => UploadSupportingDocuments,
    title: 'routeName_card_application_supporting_document',
  },
  {
    routeName: 'MarktingRuleView',
    getComponent: () => MarktingRuleView,
    title: 'marktingRuleTitle',
  },
  ...paymentPasswordRoutes,
];
