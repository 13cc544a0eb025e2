/*
 * Loads the payment alert settings and the phone's permissions separately and hands both to the
 * screen, with the means to refresh and change them. Permissions are read again on focus and on a
 * return to the application. The alert settings are asked for again when `endedSaves` announces a
 * save whose screen was closed, while `setThresholdAmount` puts a saved amount in place directly.
 */
import { useEffect } from 'react';
import {
  checkNotificationPermission,
  registerForPushNotificationsAsync,
} from '@/engine/push/pushRegistration';
import { uploadPushToken } from '@/engine/push/uploadPushToken';
import type { Currency } from '@/engine/store/records/currency';
import { useLatest, useLoad, useRequestToast, useReturn } from '@/hooks';
import { useCurrencyOfScreen } from '@/money/useCurrencyOfScreen';
import {
  type CameraPermission,
  getCameraPermission,
  requestCameraPermission,
} from '@/platform/cameraPermission';
import type { Post } from '@/services/requests/post';
import { endedSaves, fetchPaymentAlertSettings, type PaymentAlertSettings } from './api';

type Permissions = {
  areNotificationsAllowed: boolean;
  /** Unknown until the system has told, or where it can't. */
  camera: CameraPermission | undefined;
};

/** What the phone allows the application, and from which amount on a payment raises an alert. */
export function useSystemSettings() {
  const { post } = useRequestToast();
  const currency = useCurrencyOfScreen();
  const alertSettings = useLoad(() => loadAlertSettings(post, currency));
  const permissions = useLoad(readPermissions, { on: 'focus' });
  const { refresh: refreshAlertSettings } = alertSettings;
  // `setThresholdAmount` is kept in another screen's params and may be called long after the
  // render that made it, so it asks for the present state through this getter.
  const isAsking = useLatest(alertSettings.isRunning);
  const { setData: setPermissions } = permissions;

  useEffect(() => endedSaves.subscribe(refreshAlertSettings), [refreshAlertSettings]);

  useReturn(async () => {
    const present = await readPermissions();
    setPermissions(() => present);
    // Nothing is compared with the earlier state: a return with notifications allowed uploads the
    // token even if they were allowed before.
    if (present.areNotificationsAllowed) {
      await uploadPushToken(post, 'system_setting_active', registerForPushNotificationsAsync);
    }
  });

  return {
    /** They show together with the settings, or once those have failed. */
    permissions: alertSettings.isLoading ? undefined : permissions.data,
    alertSettings: alertSettings.data,
    isRefreshing: alertSettings.isRunning || permissions.isRefreshing,
    refresh: () => {
      refreshAlertSettings();
      permissions.refresh();
    },
    askForCamera: async () => {
      // Where there is no camera, nothing changes.
      const camera = await requestCameraPermission().catch(() => undefined);
      setPermissions((present) => ({ ...present, camera }));
    },
    setThresholdAmount: (thresholdAmount: number) => {
      // Without loaded settings there is nothing to put the amount into, and the data stays
      // undefined.
      alertSettings.setData((present) => present && { ...present, thresholdAmount });
      // What is on its way may tell the amount before.
      if (isAsking()) refreshAlertSettings();
    },
  };
}

async function loadAlertSettings(
  post: Post,
  currency: Currency,
): Promise<PaymentAlertSettings | undefined> {
  try {
    return await fetchPaymentAlertSettings(post, currency);
  } catch (failure) {
    console.error('Failed to fetch payment alert settings:', failure);
    // Thrown on so that `useLoad` sees a failure and not a success without data.
    throw failure;
  }
}

async function readPermissions(): Promise<Permissions> {
  // A failing camera query becomes undefined and spares the notification answer; a failing
  // notification check rejects the whole read.
  const [areNotificationsAllowed, camera] = await Promise.all([
    checkNotificationPermission(),
    getCameraPermission().catch(() => undefined),
  ]);
  return { areNotificationsAllowed, camera };
}
