import { ENV } from '@/engine/environment/env';
import {
  NotificationKeys,
  requestPushNotificationPermission,
} from '@/engine/push/pushRegistration';
import { uploadPushToken } from '@/engine/push/uploadPushToken';
import { VELKSecureStore } from '@/engine/session/VELKSecureStore';
import { useLocalization, useRequestToast, useSubmit } from '@/hooks';
import { Dialog, Image } from '@/kit';

type NotificationDialogProps = {
  /** Where the customer is asked; each place remembers the answer for itself. */
  scope?: keyof typeof NotificationKeys;
  onClose: () => void;
};

/** Asks to allow notifications. It is open for as long as it is mounted. */
export function NotificationDialog({ scope = 'HOME', onClose }: NotificationDialogProps) {
  const { t } = useLocalization();
  const { post } = useRequestToast();

  const handleClose = async () => {
    try {
      await VELKSecureStore.setItem(NotificationKeys[scope].versionKey, ENV.version);
    } catch (failure) {
      // It comes back after the next start, which is better than a dialog that can't be closed.
      console.warn('[push] the answer to the invitation was not kept', failure);
    }
    onClose();
  };
  const handlePress = async () => {
    await handleClose();
    const entry = `notification_dialog_${scope.toLowerCase()}`;
    await uploadPushToken(post, entry, requestPushNotificationPermission);
  };
  const { submit } = useSubmit((answer: () => Promise<void>) => answer());

  return (
    <Dialog
      isOpen
      illustration={<Image source={notificationPicture} placeholderContent={null} size="md" />}
      title={t('notification_dialog_title')}
      body={t('notification_dialog_content')}
      primary={{ label: t('common_permission_allow'), onPress: () => submit(handlePress) }}
      onClose={() => submit(handleClose)}
    />
  );
}

const notificationPicture = require('../../../../assets/home/notification_dialog.webp');
