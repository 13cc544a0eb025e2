import { useCallback, useEffect, useState } from 'react';
import {
  checkNotificationPermission,
  registerForPushNotificationsAsync,
} from '@/engine/push/pushRegistration';
import { uploadPushToken } from '@/engine/push/uploadPushToken';
import { appStore } from '@/engine/store/appStore';
import { useRequestToast } from '@/hooks';
import { onApplicationState } from '@/platform/applicationState';
import {
  type CameraPermission,
  getCameraPermission,
  requestCameraPermission,
} from '@/platform/cameraPermission';
import type { Post } from '@/services/requests/post';
import { fetchPaymentAlertSettings, type PaymentAlertSettings } from './api';

type Permissions = {
  areNotificationsAllowed: boolean;
  /** Unknown until the system has told, or where it can't. */
  camera: CameraPermission | undefined;
};

/** What the phone allows the application, and from which amount on a payment raises an alert. */
export function useSystemSettings() {
  const { post } = useRequestToast();
  const [permissions, setPermissions] = useState<Permissions>();
  const [alertSettings, setAlertSettings] = useState<PaymentAlertSettings>();
  const [isRefreshing, setRefreshing] = useState(false);

  // A new function would load again at each drawing.
  const load = useCallback(async () => {
    setRefreshing(true);
    setAlertSettings(await loadAlertSettings(post));
    setPermissions(await readPermissions());
    setRefreshing(false);
  }, [post]);
  useEffect(() => void load(), [load]);

  useEffect(
    () =>
      onApplicationState(async (state) => {
        if (state !== 'active') return;
        const present = await readPermissions();
        setPermissions(present);
        if (present.areNotificationsAllowed) {
          await uploadPushToken(post, 'system_setting_active', registerForPushNotificationsAsync);
        }
      }),
    [post],
  );

  return {
    permissions,
    alertSettings,
    isRefreshing,
    refresh: () => void load(),
    askForCamera: async () => {
      // Where there is no camera, nothing changes.
      const camera = await requestCameraPermission().catch(() => undefined);
      setPermissions((present) => present && { ...present, camera });
    },
    setThresholdAmount: (thresholdAmount: number) =>
      setAlertSettings((present) => present && { ...present, thresholdAmount }),
  };
}

async function loadAlertSettings(post: Post): Promise<PaymentAlertSettings | undefined> {
  try {
    return await fetchPaymentAlertSettings(post, appStore.getState().global.defaultCurrency);
  } catch (failure) {
    console.error('Failed to fetch payment alert settings:', failure);
    return undefined;
  }
}

async function readPermissions(): Promise<Permissions> {
  const [areNotificationsAllowed, camera] = await Promise.all([
    checkNotificationPermission(),
    getCameraPermission().catch(() => undefined),
  ]);
  return { areNotificationsAllowed, camera };
}
