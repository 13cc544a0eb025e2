import type { Messages } from '../message';

export const deviceMessages = {
  biometric_invalid_by_enrollment: {
    en: 'Biometric data changed. Please log in with your password and reset.',
    zh: '生物识别信息已变更，请使用密码登录后重新设置。',
  },
  biometric_not_secure_enough: {
    en: 'Biometric authentication is disabled or doesn’t meet security standards (e.g., only facial recognition). Please enable a secure method in system settings and try again.',
    zh: '生物识别未开启或不符合安全标准（例如仅支持人脸识别），请在系统设置中开启安全的验证方式后重试。',
  },
  biometric_prompt_subtitle: {
    en: 'Enjoy fast and secure access to log in, trade, and unlock the app.',
    zh: '快速安全地登录、交易和解锁App。',
  },
  biometric_prompt_title: { en: 'Enable biometric for Security', zh: '生物识别安全验证' },
  biometric_secret_data_not_found: {
    en: 'Biometric data not set correctly. Please log in with your password and reset.',
    zh: '生物识别信息未正确设置，请使用密码登录后重新设置。',
  },
  biometric_verification_failed: {
    en: 'Face/Touch ID verification failed. Please try again or log in with your password.',
    zh: '面容或指纹验证失败，请重试或使用密码登录。',
  },
  biometric_verification_pay_failed: {
    en: 'Face/Touch ID verification failed. Please try again or pay with your password.',
    zh: '面容或指纹验证失败，请重试或使用密码支付。',
  },
  biometric_verification_success: {
    en: 'Biometric verification successful',
    zh: '生物识别验证成功',
  },
  camera_access_failed: { en: 'Unable to access camera', zh: '无法访问相机' },
  camera_desc: {
    en: 'Shoot in portrait, the picture must be clear and complete',
    zh: '请竖屏拍摄，照片须清晰完整',
  },
  camera_permission_required: { en: 'Camera permission required', zh: '需要相机权限' },
  dev_location: { en: 'DevLocation', zh: 'DevLocation' },
  notification_dialog_content: {
    en: 'The notification permission is used to send you system messages. Please enable it in the settings.',
    zh: '通知权限用于向您推送系统消息，请在设置中开启。',
  },
  notification_dialog_title: { en: 'Enable notification permissions', zh: '开启通知权限' },
  permission_allow: { en: 'Allow access', zh: '已允许' },
  permission_camera_subtitle: {
    en: 'Used to scan QR codes and to take photos of documents.',
    zh: '用于扫描二维码和拍摄证件照片。',
  },
  permission_camera_title: { en: 'Camera Permissions', zh: '相机权限' },
  permission_deny: { en: 'Privilege settings', zh: '权限设置' },
  permission_notification_subtitle: {
    en: 'Used to send you payment alerts and other messages.',
    zh: '用于向您发送支付提醒和其他消息。',
  },
  permission_notification_title: { en: 'Notification Permissions', zh: '通知权限' },
  scan_QR_Code: { en: 'Scan QR Code', zh: '扫描二维码' },
  scan_QR_Code_none: { en: 'The QR code is not recognized', zh: '无法识别该二维码' },
  upi_wx_dialog_location_dialog_body: { en: 'For Velk Rovuv payments', zh: '用于 Velk Rovuv 付款' },
  upi_wx_dialog_location_dialog_left_button: { en: 'Not set for now', zh: '暂不设置' },
  upi_wx_dialog_location_dialog_right_button: { en: 'Go to settings', zh: '去设置' },
  upi_wx_dialog_location_dialog_title: { en: 'Enable location permissions', zh: '开启定位权限' },
} satisfies Messages;
