import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { appStore } from '@/engine/store/appStore';
import { walletSlice } from '@/engine/store/slices/walletSlice';
import { useLocalization } from '@/i18n/useLocalization';
import { useToast } from '@/kit/overlays/useToast';
import { onApplicationState } from '@/platform/applicationState';
import { forSameCustomer } from '@/services/requests/forSameCustomer';
import { isSilentTimeout } from '@/services/requests/toldFailures';
import { bindBySignature, fetchMessageToSign } from '@/services/wallet/bindingCalls';
import {
  addCardToWallet,
  closeConnectView,
  disconnectWallet,
  getWallet,
  openConnectView,
  openWalletApplication,
  signWithWallet,
  useWallet,
} from '@/services/wallet/wallet';
import { walletBindingConfig } from '@/services/wallet/walletBindingConfig';
import { useOutcome } from './useOutcome';
import { useRequestToast } from './useRequestToast';
import { useStaysOpen } from './useStaysOpen';

/** How a connected address compares to the bound one; '' while none is bound. */
export type AddressLogic = 'Sameaddress' | 'Differentaddress' | '';

/** The wallet is still busy with the signature when it could be asked for more. */
const REQUEST_DELAY_MS = 1000;

/**
 * Binds the address of an outside wallet to the customer, who proves by a signature that it is theirs.
 * The screen needs `WalletConnectProvider` around it. It hears of connections only once it is armed,
 * and while it is in front: another screen's connection is none of its own.
 */
export function useSignWallet() {
  const { t } = useLocalization();
  const toast = useToast();
  const { post } = useRequestToast();
  const { tellFailure } = useOutcome();
  const isThere = useStaysOpen();
  const { connection } = useWallet();
  const isFocused = useIsFocused();
  const isArmed = useRef(false);
  const isAutomatic = useRef(false);
  const [isOpen, setIsOpen] = useState(false);
  const [addressLogic, setAddressLogic] = useState<AddressLogic>('');
  const [presonalAddress, setPresonalAddress] = useState('');

  /** Resolves with the address once the server has judged it; with nothing if it never came to that. */
  const signWalletFun = async (): Promise<string | undefined> => {
    const { connection } = getWallet();
    if (!connection) return undefined;
    const { address } = connection;
    try {
      const message = await forSameCustomer(fetchMessageToSign(post, address));
      const signature = await forSameCustomer(signWithWallet(connection, message));
      const { chainId } = walletBindingConfig;
      const outcome = { chainId, hasSignature: Boolean(signature), msgLen: message.length };
      console.info('[wallet-sign] done', outcome);
      const isBound = await forSameCustomer(bindBySignature(post, message, signature));
      if (isBound) {
        appStore.dispatch(walletSlice.actions.setImtokenAddress(address));
        setTimeout(() => void sendCustomSesssionEvent(), REQUEST_DELAY_MS);
      }
      toast.show({ title: t(isBound ? 'stavelSetSuccess' : 'stavelSetFail') });
    } catch (failure) {
      // Requests tell of their other failures, and who refuses in the wallet knows of it.
      if (isThere() && isSilentTimeout(failure)) tellFailure(failure);
      return undefined;
    }
    isAutomatic.current = false;
    setPresonalAddress(address);
    return address;
  };

  const checkAddress = (address: string) => {
    const { imtokenAddress } = appStore.getState().wallet;
    if (!imtokenAddress) return;
    setAddressLogic(imtokenAddress === address ? 'Sameaddress' : 'Differentaddress');
    setIsOpen(true);
  };

  const react = useEffectEvent((address: string | undefined) => {
    if (!isArmed.current || !isFocused || !address) return setIsOpen(false);
    console.info('连接', address, true, 'connected');
    if (isAutomatic.current) void signWalletFun();
    else checkAddress(address);
  });
  useEffect(() => react(connection?.address), [connection]);

  // Whoever comes back from the wallet has done there what they wanted.
  useEffect(
    () =>
      onApplicationState((state) => {
        if (state === 'active') closeConnectView();
      }),
    [],
  );

  return {
    isOpen,
    /** By hand it opens for customers without a bound address; a connection opens it for others. */
    setIsOpen: (isWanted: boolean) => {
      if (isWanted) setAddressLogic('');
      setIsOpen(isWanted);
    },
    onClose: () => setIsOpen(false),
    addressLogic,
    presonalAddress,
    getWalletAddress: () => {
      void disconnectWallet();
      openConnectView();
    },
    signWalletFun,
    onConfirm: () => void signWalletFun(),
    sendCustomSesssionEvent,
    disconnect: disconnectWallet,
    setAutomaticHandle: () => {
      isAutomatic.current = true;
    },
    toastHandleTrue: () => {
      isArmed.current = true;
    },
    toastHandleFalse: () => {
      isArmed.current = false;
    },
  };
}

/** Has the connected wallet add the card account, then shows the wallet. */
async function sendCustomSesssionEvent(): Promise<void> {
  const { connection } = getWallet();
  if (!connection) return;
  try {
    await addCardToWallet(connection);
    await openWalletApplication();
  } catch (failure) {
    console.info('[wallet] card not added', failure);
  }
}
