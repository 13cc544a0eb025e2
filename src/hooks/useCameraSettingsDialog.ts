import { useLocalization } from '@/i18n/useLocalization';
import { useDialog } from '@/kit/overlays/useDialog';
import { openApplicationSettings } from '@/platform/links';

/** Offers the system settings to a user who refused the camera for good, and tells the choice. */
export function useCameraSettingsDialog(): () => Promise<'opened' | 'declined'> {
  const { showDialog } = useDialog();
  const { t } = useLocalization();

  return () =>
    new Promise((resolve) => {
      showDialog({
        title: t('common_permission_needed'),
        content: t('common_permission_camera'),
        confirmText: t('common_go_to_settings'),
        onOk: async () => {
          await openApplicationSettings();
          resolve('opened');
        },
        // Comes after a yes too, when the choice is made.
        onGone: () => resolve('declined'),
      });
    });
}
