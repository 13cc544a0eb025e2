/*
 * Asks for the camera and answers each failure with a toast or the offer of the settings before it
 * rejects, so callers only have to stop.
 */
import { useState } from 'react';
import { useLocalization } from '@/i18n/useLocalization';
import { useToast } from '@/kit/overlays/useToast';
import { askForCamera } from '@/services/phone/askForCamera';
import { useCameraSettingsDialog } from './useCameraSettingsDialog';

/** `openCamer` resolves once the camera may scan and rejects after every refusal. */
export function useScanQRCode() {
  const toast = useToast();
  const { t } = useLocalization();
  const offerSettings = useCameraSettingsDialog();
  const [hasQRPermissions, setHasQRPermissions] = useState(false);

  // Created once, so `openCamer` stays the same function between drawings.
  const [scan] = useState(() => ({
    openCamer: async (): Promise<void> => {
      const permission = await askForCamera().catch(() => {
        toast.show(t('camera_access_failed'));
        // Rejecting here ends `openCamer` at once, and `hasQRPermissions` keeps its last value.
        return Promise.reject();
      });
      setHasQRPermissions(permission.granted);
      if (permission.granted) return;
      if (permission.canAskAgain) toast.show(t('camera_permission_required'));
      else await offerSettings();
      return Promise.reject();
    },
  }));

  return { openCamer: scan.openCamer, hasQRPermissions };
}
