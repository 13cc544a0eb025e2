import { ENV } from '@/engine/environment/env';
import { VELKSecureStore } from '@/engine/session/VELKSecureStore';
import { visitOutside } from '@/platform/applicationState';
import { openApplicationSettings } from '@/platform/links';
import {
  getDeviceToken,
  getPushPermission,
  hasRuntimePushPermission,
  isPhysicalDevice,
  requestPushPermission,
} from '@/platform/pushMessaging';

/**
 * Where an invitation to allow notifications appears. Its version key holds the version of the
 * application in which the user last answered it.
 */
export const NotificationKeys = {
  HOME: {
    permissionKey: 'HOME_NOTIFICATION_PERMISSION_REQUESTED',
    versionKey: 'HOME_NOTIFICATION_VERSION',
  },
  SNACKBAR: {
    permissionKey: 'SNACKBAR_NOTIFICATION_PERMISSION_REQUESTED',
    versionKey: 'SNACKBAR_NOTIFICATION_VERSION',
  },
  THREEDS: {
    permissionKey: 'THREEDS_NOTIFICATION_PERMISSION_REQUESTED',
    versionKey: 'THREEDS_NOTIFICATION_VERSION',
  },
} as const;

/** As much of a device token as a log may show. */
export const FCM_TOKEN_PREFIX_LEN = 10;

/** One mark for all invitations: the system shows its prompt once, whoever asked for it. */
const PROMPTED_KEY = NotificationKeys.HOME.permissionKey;

/**
 * Gets the device token without a word to the user; nothing when the push service fails. It rejects
 * while notifications are not allowed.
 */
export function registerForPushNotificationsAsync(): Promise<string | undefined> {
  console.info('[push] register_start', { entry: 'auto' });
  return fetchToken();
}

/**
 * The user wants notifications: the system's prompt the first time, its settings page from then on.
 * Gives the device token once they are allowed, and rejects when they are refused.
 */
export async function requestPushNotificationPermission(): Promise<string | undefined> {
  console.info('[push] register_start', { entry: 'user_prompt' });
  if ((await VELKSecureStore.getItem(PROMPTED_KEY)) === 'true') {
    console.info('[push] already_requested_open_settings');
    return openSettings();
  }
  if (!hasRuntimePushPermission && !(await checkNotificationPermission())) {
    console.info('[push] permission_denied_open_settings');
    return openSettings();
  }
  await VELKSecureStore.setItem(PROMPTED_KEY, 'true');
  if (hasRuntimePushPermission) {
    const { granted, canAskAgain } = await requestPushPermission();
    console.info('[push] android_runtime_permission', { granted });
    if (!granted && !canAskAgain) return openSettings();
  }
  return fetchToken();
}

export async function checkNotificationPermission(): Promise<boolean> {
  try {
    return (await getPushPermission()).granted;
  } catch (failure) {
    console.error('权限检查失败:', failure);
    return false;
  }
}

/** Emulators receive no pushes, so nobody is invited to allow them there. */
export function isDevice(): boolean {
  return isPhysicalDevice;
}

export function isHomeShowInNewVersion(): Promise<boolean> {
  return isNewSinceAnswer(NotificationKeys.HOME.versionKey);
}

export function isSnackbarShowInNewVersion(): Promise<boolean> {
  return isNewSinceAnswer(NotificationKeys.SNACKBAR.versionKey);
}

async function fetchToken(): Promise<string | undefined> {
  const permission = await orNothing(getPushPermission);
  if (!permission) return undefined;
  const { status: authStatus, granted: enabled } = permission;
  console.info('[push] permission_status', { authStatus, enabled });
  if (!enabled) throw new Error('推送权限未开启');

  const token = await orNothing(getDeviceToken);
  if (token === '') console.error('[push] fcm_empty');
  if (!token) return undefined;
  console.info('[push] fcm_ready', {
    len: token.length,
    prefix: token.slice(0, FCM_TOKEN_PREFIX_LEN),
  });
  return token;
}

async function orNothing<Answer>(ask: () => Promise<Answer>): Promise<Answer | undefined> {
  try {
    return await ask();
  } catch (failure) {
    console.error('[push] register_failed', failure);
    return undefined;
  }
}

async function openSettings(): Promise<string | undefined> {
  const isBack = await visitOutside(openApplicationSettings).then(
    () => true,
    () => false,
  );
  return isBack ? fetchToken() : undefined;
}

/** A new patch version alone doesn't bring an invitation back. */
async function isNewSinceAnswer(versionKey: string): Promise<boolean> {
  const answered = await VELKSecureStore.getItem(versionKey);
  return !answered || majorAndMinor(answered) !== majorAndMinor(ENV.version);
}

function majorAndMinor(version: string): string {
  return version.split('.', 2).join('.');
}
