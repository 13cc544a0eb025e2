import { coreJourneyCommonParams } from '@/tracking/coreJourneyCommonParams';
import { defineTracker } from '@/tracking/defineTracker';

/** Events of the profile tab. */
export const trackPersonalCenter = defineTracker(
  'personal_center',
  {
    personalCenterPageView: { module: 'personal_center', event: 'page_view' },
    personalCenterModuleView: { module: 'personal_center', event: 'module_view' },
    myInfoClick: { module: 'my_info', event: 'click' },
    payeeListClick: { module: 'payee_list', event: 'click' },
    paymentGuideClick: { module: 'payment_guide', event: 'click' },
    applicationStatusClick: { module: 'application_status', event: 'click' },
    notificationsClick: { module: 'notifications', event: 'click' },
    loginSettingsClick: { module: 'login_settings', event: 'click' },
    systemSettingsClick: { module: 'system_settings', event: 'click' },
    deviceManagementClick: { module: 'device_management', event: 'click' },
    versionClick: { module: 'version', event: 'click' },
    languageClick: { module: 'language', event: 'click' },
    contactUsClick: { module: 'contact_us', event: 'click' },
    callHotlineClick: { module: 'call_hotline', event: 'click' },
    logoutClick: { module: 'logout', event: 'click' },
  },
  { enrich: coreJourneyCommonParams },
);
