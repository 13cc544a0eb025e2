/*
 * Decides whether to show the invitation to allow notifications, and keeps the push token uploaded
 * when it isn't due. The decision is made again at each change of focus and, while the notice is
 * shown, on return to the app.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { ENV } from '@/engine/environment/env';
import {
  checkNotificationPermission,
  isDevice,
  isSnackbarShowInNewVersion,
  NotificationKeys,
  registerForPushNotificationsAsync,
  requestPushNotificationPermission,
} from '@/engine/push/pushRegistration';
import { uploadPushToken } from '@/engine/push/uploadPushToken';
import { VELKSecureStore } from '@/engine/session/VELKSecureStore';
import { useRequestToast, useReturn } from '@/hooks';

/** Whether to invite the customer to allow notifications, once in every version. */
export function usePushNotice() {
  const { post } = useRequestToast();
  const isFocused = useIsFocused();
  const [isShown, setShown] = useState(false);

  const decide = async () => {
    const isDue = await isNoticeDue();
    setShown(isDue);
    if (!isDue) await uploadPushToken(post, 'notification_page', registerForPushNotificationsAsync);
  };
  // Lets the effect call the decide of the latest render while it depends on the focus alone.
  const beginVisit = useEffectEvent(decide);
  // biome-ignore lint/correctness/useExhaustiveDependencies: decided anew whenever the focus changes
  useEffect(() => void beginVisit(), [isFocused]);
  // They may have been allowed meanwhile.
  useReturn(() => isShown && decide());

  return {
    isShown,
    allow: () =>
      void uploadPushToken(post, 'notification_snackbar', requestPushNotificationPermission),
    close: () => {
      // Hides the notice without waiting for the storage. The stored version is what remembers the
      // closing later.
      setShown(false);
      VELKSecureStore.setItem(NotificationKeys.SNACKBAR.versionKey, ENV.version).catch(() => {});
    },
  };
}

async function isNoticeDue(): Promise<boolean> {
  // Ends here off a device, before the stored version and the permission are read.
  if (!isDevice()) return false;
  return (await isSnackbarShowInNewVersion()) && !(await checkNotificationPermission());
}
