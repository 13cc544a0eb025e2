/*
 * Asks for confirmation before signing out, and hands the confirmed request to `handleLogout` with
 * this component's `post`.
 */
import { StyleSheet } from 'react-native';
import { colors } from '@/design/colors';
import { useLocalization, useRequestToast } from '@/hooks';
import { Button, useDialog } from '@/kit';
import { handleLogout } from '../handleLogout';
import { trackPersonalCenter } from '../trackPersonalCenter';

export function SignOutButton() {
  const { t } = useLocalization();
  const { post } = useRequestToast();
  const { showDialog } = useDialog();

  const askToSignOut = () => {
    // Sent on the tap, before the dialog is answered. Someone who cancels leaves only `prompted`,
    // and someone who goes on leaves `prompted` and then `confirmed`.
    trackPersonalCenter('logoutClick', { confirm_result: 'prompted' });
    showDialog({
      title: t('profile_device_log_out'),
      content: t('profile_log_out'),
      showCloseButton: true,
      buttonLayout: 'column',
      cancelVariant: 'text',
      onOk: () => {
        trackPersonalCenter('logoutClick', { confirm_result: 'confirmed' });
        // Not awaited, so `onOk` returns at once while the server is still being asked.
        void handleLogout(post);
      },
    });
  };

  return (
    <Button variant="text" textStyle={styles.label} style={styles.button} onPress={askToSignOut}>
      {t('profile_device_log_out')}
    </Button>
  );
}

const styles = StyleSheet.create({
  button: { alignSelf: 'center', height: 44 },
  label: { color: colors.text.error },
});
