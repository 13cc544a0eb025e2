import { useState } from 'react';
import { messageOf } from '@/engine/utilities/messageOf';
import { useToast } from '@/kit/overlays/useToast';
import { askForCamera } from '@/services/phone/askForCamera';
import { useCameraSettingsDialog } from './useCameraSettingsDialog';

/**
 * `checkCamera` resolves once the camera may be used and rejects when the user turns the way to the
 * settings down. After any other refusal it stays unsettled: the next step doesn't run, and the next
 * tap checks anew.
 */
export function useCheckCamera() {
  const toast = useToast();
  const offerSettings = useCameraSettingsDialog();
  const [hasCameraPermissions, setHasCameraPermissions] = useState(false);

  const [check] = useState(() => ({
    checkCamera: async (): Promise<void> => {
      const permission = await askForCamera().catch((failure) => {
        toast.show({ title: messageOf(failure) });
        return Promise.reject();
      });
      setHasCameraPermissions(permission.granted);
      if (permission.granted) return;
      if (!permission.canAskAgain && (await offerSettings()) === 'declined')
        return Promise.reject();
      return new Promise(() => {});
    },
  }));

  return { checkCamera: check.checkCamera, hasCameraPermissions };
}
