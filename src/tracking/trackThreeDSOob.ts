import { defineTracker } from './defineTracker';

/** The approval of online payments in the application, and the setting up of biometrics for it. */
export const trackThreeDSOob = defineTracker('3ds_oob', {
  verificationEntryClickPush: { module: 'verification_entry', event: 'click_push' },
  transactionVerificationPopupView: { module: 'transaction_verification', event: 'popup_view' },
  transactionVerificationClickClose: { module: 'transaction_verification', event: 'click_close' },
  verificationBubbleBubbleView: { module: 'verification_bubble', event: 'bubble_view' },
  verificationBubbleClickBubble: { module: 'verification_bubble', event: 'click_bubble' },
  transactionVerificationClickConfirm: {
    module: 'transaction_verification',
    event: 'click_confirm',
  },
  transactionVerificationClickReject: { module: 'transaction_verification', event: 'click_reject' },
  transactionVerificationClickRejectConfirm: {
    module: 'transaction_verification',
    event: 'click_reject_confirm',
  },
  biometricVerificationBiometricPromptView: {
    module: 'biometric_verification',
    event: 'biometric_prompt_view',
  },
  biometricVerificationBiometricResult: {
    module: 'biometric_verification',
    event: 'biometric_result',
  },
  biometricVerificationFallbackToOtp: {
    module: 'biometric_verification',
    event: 'fallback_to_otp',
  },
  otpVerificationPageView: { module: 'otp_verification', event: 'page_view' },
  otpVerificationOtpSendResult: { module: 'otp_verification', event: 'otp_send_result' },
  otpVerificationOtpInputStart: { module: 'otp_verification', event: 'otp_input_start' },
  otpVerificationClickResendOtp: { module: 'otp_verification', event: 'click_resend_otp' },
  otpVerificationOtpErrorNoticeView: { module: 'otp_verification', event: 'otp_error_notice_view' },
  transactionResultResultPageView: { module: 'transaction_result', event: 'result_page_view' },
  transactionResultClickDone: { module: 'transaction_result', event: 'click_done' },
  transactionResultClickBackMerchant: {
    module: 'transaction_result',
    event: 'click_back_merchant',
  },
  transactionResultClickContactCs: { module: 'transaction_result', event: 'click_contact_cs' },
  biometricEnrollmentPromptView: { module: 'biometric_enrollment', event: 'prompt_view' },
  biometricEnrollmentClickEnable: { module: 'biometric_enrollment', event: 'click_enable' },
  biometricEnrollmentClickSkip: { module: 'biometric_enrollment', event: 'click_skip' },
  enrollmentEntryPopupView: { module: 'enrollment_entry', event: 'popup_view' },
  enrollmentEntryClickPopupEnable: { module: 'enrollment_entry', event: 'click_popup_enable' },
  enrollmentEntryClickPopupClose: { module: 'enrollment_entry', event: 'click_popup_close' },
  enrollmentEntryBannerView: { module: 'enrollment_entry', event: 'banner_view' },
  enrollmentEntryClickBanner: { module: 'enrollment_entry', event: 'click_banner' },
  enrollmentEntryEnrollmentEligibilityResult: {
    module: 'enrollment_entry',
    event: 'enrollment_eligibility_result',
  },
  cardBindingPageView: { module: 'card_binding', event: 'page_view' },
  enrollmentOtpPageView: { module: 'enrollment_otp', event: 'page_view' },
  enrollmentOtpFreezeNoticeView: { module: 'enrollment_otp', event: 'freeze_notice_view' },
  enrollmentOtpClickResendOtp: { module: 'enrollment_otp', event: 'click_resend_otp' },
  enrollmentOtpOtpSendResult: { module: 'enrollment_otp', event: 'otp_send_result' },
  biometricSetupPermissionNoticeView: {
    module: 'biometric_setup',
    event: 'permission_notice_view',
  },
  biometricSetupNotEnrolledNoticeView: {
    module: 'biometric_setup',
    event: 'not_enrolled_notice_view',
  },
  biometricSetupLockedNoticeView: { module: 'biometric_setup', event: 'locked_notice_view' },
  biometricSetupClickOpenSettings: { module: 'biometric_setup', event: 'click_open_settings' },
  biometricSetupEnrollmentAttempt: { module: 'biometric_setup', event: 'enrollment_attempt' },
  biometricSetupSuccessPageView: { module: 'biometric_setup', event: 'success_page_view' },
  biometricSetupClickDone: { module: 'biometric_setup', event: 'click_done' },
  notificationCenterClickVerificationTab: {
    module: 'notification_center',
    event: 'click_verification_tab',
  },
  notificationCenterClickPendingTransaction: {
    module: 'notification_center',
    event: 'click_pending_transaction',
  },
  notificationCenterEmptyStateView: { module: 'notification_center', event: 'empty_state_view' },
  notificationCenterVerificationTabView: {
    module: 'notification_center',
    event: 'verification_tab_view',
  },
});
