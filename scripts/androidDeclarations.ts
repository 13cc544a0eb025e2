/** Every permission that the Android application declares, with the feature that can't do without. */
export const requestedPermissions: Readonly<Record<string, string>> = {
  'android.permission.INTERNET': 'Every call of the app server',
  'android.permission.ACCESS_NETWORK_STATE': 'Pictures load again when the connection is back',
  'android.permission.CAMERA': 'Scanning QR codes to pay, photographing documents',
  'android.permission.POST_NOTIFICATIONS': 'Payments that wait for approval, messages',
  'android.permission.WAKE_LOCK': 'Receiving pushes while the phone sleeps',
  'android.permission.USE_BIOMETRIC': 'Signing in, paying and approving payments by biometrics',
  'android.permission.USE_FINGERPRINT': 'The same on Android 8 and older',
};

/**
 * What packages and the project template declare for abilities that this application leaves unused.
 * The system's pickers hand over chosen pictures and files without any permission.
 */
export const blockedPermissions: string[] = [
  'android.permission.ACCESS_WIFI_STATE',
  'android.permission.ACTIVITY_RECOGNITION',
  'android.permission.DETECT_SCREEN_CAPTURE',
  'android.permission.DOWNLOAD_WITHOUT_NOTIFICATION',
  'android.permission.READ_EXTERNAL_STORAGE',
  'android.permission.READ_MEDIA_AUDIO',
  'android.permission.READ_MEDIA_IMAGES',
  'android.permission.READ_MEDIA_VIDEO',
  'android.permission.READ_MEDIA_VISUAL_USER_SELECTED',
  'android.permission.RECEIVE_BOOT_COMPLETED',
  'android.permission.RECORD_AUDIO',
  'android.permission.SYSTEM_ALERT_WINDOW',
  'android.permission.VIBRATE',
  'android.permission.WRITE_EXTERNAL_STORAGE',
];
