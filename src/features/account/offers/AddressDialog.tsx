import { appStore } from '@/engine/store/appStore';
import type { AddressLogic, useSignWallet } from '@/hooks';
import { useLocalization } from '@/hooks';
import type { MessageKey } from '@/i18n/locales';
import { Dialog } from '@/kit';

type SignWallet = ReturnType<typeof useSignWallet>;

/** Begins to link a wallet: whoever has a bound address connects first, others are asked about it. */
export function linkWallet(signWallet: SignWallet): void {
  signWallet.toastHandleTrue();
  if (appStore.getState().wallet.imtokenAddress.trim()) signWallet.getWalletAddress();
  else signWallet.setIsOpen(true);
}

/** What it asks, and the label of the button that agrees, by how the addresses compare. */
export type AddressDialogTexts = Readonly<
  Record<AddressLogic, { content: MessageKey; confirm: MessageKey }>
>;

type AddressDialogProps = {
  signWallet: SignWallet;
  texts: AddressDialogTexts;
};

/** Asks what to do with a wallet's address: use it, put it in the place of another, or connect one. */
export function AddressDialog({ signWallet, texts }: AddressDialogProps) {
  const { t } = useLocalization();
  const { isOpen, onClose, addressLogic } = signWallet;
  const { content, confirm } = texts[addressLogic];

  const agree = () => {
    onClose();
    if (addressLogic === 'Sameaddress') return void signWallet.sendCustomSesssionEvent();
    if (addressLogic === 'Differentaddress') return signWallet.onConfirm();
    signWallet.getWalletAddress();
    signWallet.setAutomaticHandle();
  };

  return (
    <Dialog
      isOpen={isOpen}
      onClose={onClose}
      showClose={false}
      secondary={{ label: t('common_channel'), onPress: onClose }}
      primary={{ label: t(confirm), onPress: agree }}
      body={t(content)}
    />
  );
}
