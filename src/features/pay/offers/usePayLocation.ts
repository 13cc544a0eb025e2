import { waitAtMost } from '@/engine/utilities/waitAtMost';
import { useLoadingToast, useLocalization } from '@/hooks';
import { useDialog } from '@/kit';
import { openApplicationSettings } from '@/platform/links';
import {
  type Position,
  readLastPosition,
  readPosition,
  requestLocationPermission,
} from '@/platform/location';

const TIMEOUT_MS = 3000;

/** Never the last one first: whoever has moved would pay from the wrong place. */
const readInTime = async (): Promise<Position | undefined> =>
  (await waitAtMost(readPosition(), TIMEOUT_MS).catch(() => undefined)) ??
  waitAtMost(readLastPosition(), TIMEOUT_MS);

/** Where the phone is, as the card network wants to know it; null when that can't be told. */
export function usePayLocation() {
  const { t } = useLocalization();
  const { showDialog } = useDialog();
  const showLoading = useLoadingToast();

  /** Settles once the offer is out of the way of whatever opens next. */
  const offerSettings = () =>
    new Promise<void>((resolve) =>
      showDialog({
        title: t('upi_wx_dialog_location_dialog_title'),
        content: t('upi_wx_dialog_location_dialog_body'),
        cancelText: t('upi_wx_dialog_location_dialog_left_button'),
        confirmText: t('upi_wx_dialog_location_dialog_right_button'),
        onOk: openApplicationSettings,
        onGone: resolve,
      }),
    );

  const requestLocation = async (read = readInTime): Promise<string | null> => {
    try {
      const position = await showLoading(async () =>
        (await requestLocationPermission()) ? read() : 'refused',
      );
      if (position === 'refused') {
        await offerSettings();
        return null;
      }
      return position ? `${position.latitude}/${position.longitude}` : null;
    } catch (failure) {
      console.error('WXPay>>>>', failure);
      return null;
    }
  };

  return { requestLocation };
}
