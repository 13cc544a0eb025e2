/*
 * Asks for permission, reads the position and writes it as one text, turning each kind of failure
 * into null so that callers need no catch.
 */
import { useLocalization } from '@/hooks';
import { useDialog } from '@/kit';
import { openApplicationSettings } from '@/platform/links';
import { readPosition, requestLocationPermission } from '@/platform/location';

const TIMEOUT_MS = 3000;

/** Where the phone is, as the card network wants to know it; null when that can't be told. */
export function usePayLocation() {
  const { t } = useLocalization();
  const { showDialog } = useDialog();

  const offerSettings = () =>
    showDialog({
      title: t('upi_wx_dialog_location_dialog_title'),
      content: t('upi_wx_dialog_location_dialog_body'),
      cancelText: t('upi_wx_dialog_location_dialog_left_button'),
      confirmText: t('upi_wx_dialog_location_dialog_right_button'),
      onOk: openApplicationSettings,
    });

  const requestLocation = async (): Promise<string | null> => {
    // A refused permission offers the settings; a failed reading gives null quietly; a failure
    // while asking for permission is logged.
    try {
      if (!(await requestLocationPermission())) {
        offerSettings();
        return null;
      }
      const position = await readPosition(TIMEOUT_MS).catch(() => null);
      // Latitude comes first: 1.3 and 103.8 give "1.3/103.8". Without a position the null passes
      // through.
      return position && `${position.latitude}/${position.longitude}`;
    } catch (failure) {
      console.error('WXPay>>>>', failure);
      return null;
    }
  };

  return { requestLocation };
}
