import { useLocalization } from '@/i18n/useLocalization';
import { useDialog } from '@/kit/overlays/useDialog';
import { startIntent } from '@/platform/links';

/** For phones whose biometrics can't be used: says so, and leads to the system's settings. */
export function useBiometricSettingsDialog() {
  const { showDialog } = useDialog();
  const { t } = useLocalization();

  return (onAccepted = () => {}) =>
    showDialog({
      title: t('biometric_prompt_title'),
      content: t('biometric_not_secure_enough'),
      confirmText: t('common_go_to_settings'),
      onOk: () => {
        onAccepted();
        startIntent('android.settings.SETTINGS').catch(() => {});
      },
    });
}
