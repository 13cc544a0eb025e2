/**
 * Every permission that the Android application declares, with the feature that can't do without. Those
 * that a deployment's own native modules need belong here too, and no longer in the lists below: what
 * stands there is taken out of the built application without a word, whoever declares it.
 */
export const requestedPermissions: Readonly<Record<string, string>> = {
  'android.permission.INTERNET': 'Every call of the app server',
  'android.permission.ACCESS_NETWORK_STATE': 'Pictures load again when the connection is back',
  'android.permission.ACCESS_COARSE_LOCATION': 'Paying in shops by UnionPay codes',
  'android.permission.CAMERA': 'Scanning QR codes to pay, photographing documents',
  'android.permission.DETECT_SCREEN_CAPTURE':
    'Starting at all on Android 14 and newer: expo-screen-capture listens for screenshots from its first moment, and the system throws without',
  'android.permission.POST_NOTIFICATIONS': 'Payments that wait for approval, messages',
  'com.google.android.c2dm.permission.RECEIVE': 'Pushes, which the system delivers',
  'android.permission.WAKE_LOCK': 'Receiving them while the phone sleeps',
  'android.permission.WRITE_EXTERNAL_STORAGE': 'Saving QR codes to the gallery up to Android 9',
  'android.permission.USE_BIOMETRIC': 'Signing in, paying and approving payments by biometrics',
  'android.permission.USE_FINGERPRINT': 'The same on Android 8 and older',
};

/** The last API level that a permission is for, where newer systems do without it. */
export const lastApiLevels: Readonly<Record<string, number>> = {
  'android.permission.WRITE_EXTERNAL_STORAGE': 28,
};

/**
 * What packages and the project template declare and this application leaves out, with what their
 * native sources do with it. A permission that the user grants may always be missing; one that the
 * system grants at installation may be taken for certain, so look there before you add one.
 */
const unusedPermissions: Readonly<Record<string, string>> = {
  'android.permission.ACCESS_FINE_LOCATION':
    'expo-location: a more exact position than the rough one that payments need',
  'android.permission.ACCESS_WIFI_STATE':
    'expo-network: the IP address, which nothing asks for; react-native-blob-util: never',
  'android.permission.ACTIVITY_RECOGNITION': 'expo-sensors: the step counter alone',
  'android.permission.DOWNLOAD_WITHOUT_NOTIFICATION':
    "react-native-blob-util: downloads by the system's download manager, which nothing starts",
  'android.permission.READ_EXTERNAL_STORAGE':
    "Reading others' files and pictures; the system's pickers hand over chosen ones without",
  'android.permission.READ_MEDIA_AUDIO': 'The same for sounds',
  'android.permission.READ_MEDIA_IMAGES':
    'The same for pictures; expo-screen-capture: noticing screenshots on Android 13, which it gives up with a line in the log',
  'android.permission.READ_MEDIA_VIDEO': 'The same for films',
  'android.permission.READ_MEDIA_VISUAL_USER_SELECTED': 'The same for chosen pictures',
  'android.permission.RECEIVE_BOOT_COMPLETED':
    'expo-notifications: planning local notifications anew after a restart; all of ours are pushes',
  'android.permission.RECORD_AUDIO': 'expo-camera: the sound of films, which nothing records',
  'android.permission.SYSTEM_ALERT_WINDOW':
    "The project template: a developer's overlay, which the debug build declares for itself",
  'com.google.android.finsky.permission.BIND_GET_INSTALL_REFERRER_SERVICE':
    "A library of expo-application's: which advertisement led to the installation",
  'android.permission.VIBRATE':
    'The project template: vibrating by itself; for notifications the system does it',
};

/**
 * Each maker's own for the number on an application's icon, which nothing here sets. A library of
 * expo-notifications' declares them, so they would show in the built application alone.
 */
const badgePermissions = [
  'android.permission.READ_APP_BADGE',
  'com.anddoes.launcher.permission.UPDATE_COUNT',
  'com.htc.launcher.permission.READ_SETTINGS',
  'com.htc.launcher.permission.UPDATE_SHORTCUT',
  'com.huawei.android.launcher.permission.CHANGE_BADGE',
  'com.huawei.android.launcher.permission.READ_SETTINGS',
  'com.huawei.android.launcher.permission.WRITE_SETTINGS',
  'com.majeur.launcher.permission.UPDATE_BADGE',
  'com.oppo.launcher.permission.READ_SETTINGS',
  'com.oppo.launcher.permission.WRITE_SETTINGS',
  'com.sec.android.provider.badge.permission.READ',
  'com.sec.android.provider.badge.permission.WRITE',
  'com.sonyericsson.home.permission.BROADCAST_BADGE',
  'com.sonymobile.home.permission.PROVIDER_INSERT_BADGE',
  'me.everything.badger.permission.BADGE_COUNT_READ',
  'me.everything.badger.permission.BADGE_COUNT_WRITE',
];

export const blockedPermissions = [...Object.keys(unusedPermissions), ...badgePermissions];
