/*
 * Prepares a function that opens the dialog, with the hotline taken from the store and the two
 * buttons mapped to dialling and to the contact page. The caller's optional callback runs first on
 * either button, before the phone's dialler or the other page takes over.
 */
import { EXTERNAL_URLS } from '@/engine/environment/externalUrls';
import { routeNavigate } from '@/engine/navigation/navigationRef';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { useLocalization } from '@/hooks';
import { Text, useDialog, VStack } from '@/kit';
import { openAddress } from '@/platform/links';

type CallServiceOptions = { onCallNow?: () => void; onMoreContacts?: () => void };

/** Gives the function that shows the hotline and offers to call it. */
export function useCallServiceDialog({ onCallNow, onMoreContacts }: CallServiceOptions = {}) {
  const { t } = useLocalization();
  const { showDialog } = useDialog();
  // Read while rendering and kept by the returned function, so a dialog that is already open stays
  // with the number it was opened with.
  const hotline = useAppSelector(({ user }) => user.contactInfo.mobile);

  return () =>
    showDialog({
      title: t('call_title'),
      showCloseButton: true,
      buttonLayout: 'column',
      content: (
        <VStack style={{ gap: 8 }}>
          <Text variant="heading-md" color="text-link" textAlign="center">
            {hotline}
          </Text>
          <Text variant="body-sm" color="text-sec" textAlign="center">
            {t('call_operating_hours')}
          </Text>
        </VStack>
      ),
      confirmText: t('call_now'),
      // Without a hotline in the store the press still reaches `onCallNow`, but nothing is
      // dialled.
      onOk: () => {
        onCallNow?.();
        // A device that can't make calls says so by itself, or not at all.
        if (hotline) openAddress(`tel:${hotline}`).catch(() => {});
      },
      cancelText: t('call_more_contacts'),
      // The timer without a delay lets this handler return before the navigation begins.
      onCancel: () => {
        onMoreContacts?.();
        setTimeout(() => routeNavigate('WebviewPage', { url: EXTERNAL_URLS.support.contactUs }));
      },
    });
}
