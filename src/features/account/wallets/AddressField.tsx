/*
 * Lets the customer type the address that tokens come from and registers it with the server. The
 * parent owns the bound address; this component keeps just the text being typed. Once the server
 * accepts, the address goes to the wallet store and then to `onBound`, while a refusal restores
 * the bound address and calls `onRefused`. When locked, the field is read-only and has no button.
 */
import { useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { appStore } from '@/engine/store/appStore';
import { walletSlice } from '@/engine/store/slices/walletSlice';
import { UserInfoService } from '@/engine/user/UserInfoService';
import { useLocalization, useRequestToast, useSubmit } from '@/hooks';
import { Button, HStack, Input, useToast } from '@/kit';
import { forSameCustomer } from '@/services/requests/forSameCustomer';
import { useAccountRecord } from '../useAccountRecord';
import { registerAddress } from './api';

type AddressFieldProps = {
  /** The customer's own address, '' while there is none. */
  boundAddress: string;
  /** The address comes from a wallet's signature alone. */
  isLocked: boolean;
  /**
   * Gets the address without surrounding spaces, after the store has been updated.
   */
  onBound: (address: string) => void;
  onRefused: () => void;
};

/** The address that tokens come from. A typed one is the customer's once the server has taken it. */
export function AddressField({ boundAddress, isLocked, onBound, onRefused }: AddressFieldProps) {
  const { t } = useLocalization();
  const { post } = useRequestToast();
  const toast = useToast();
  const findAccount = useAccountRecord();
  // Starts from the bound address of the first render. While locked, the field shows the prop and
  // not this text.
  const [typed, setTyped] = useState(boundAddress);

  // The comparison is exact, so the same address in other letter case counts as new. Callers trim
  // first, or a trailing space would make the bound address look new.
  const isNew = (address: string) => address !== '' && address !== boundAddress;

  const { isBusy, submit: register } = useSubmit(async () => {
    Keyboard.dismiss();
    const address = typed.trim();
    // Checked again here, as the button's state dates from the last render.
    if (!isNew(address)) return;
    // The account is looked up for its id, which is sent as undefined if there is no account in
    // the current currency.
    const account = await findAccount(appStore.getState().global.defaultCurrency);
    const isBound = await forSameCustomer(
      registerAddress(post, {
        tokenAddress: address,
        userId: UserInfoService.getInstance().getUserInfo()?.userId ?? undefined,
        accountId: account?.accountId,
      }),
    );
    toast.show({ title: t(isBound ? 'stavelSetSuccess' : 'stavelSetFail') });
    // If the lookup or the request throws, neither branch runs and the typed text stays for
    // another try.
    if (isBound) {
      // The store comes before the callback, so whatever the parent does in `onBound` already
      // finds the new address there.
      appStore.dispatch(walletSlice.actions.setImtokenAddress(address));
      onBound(address);
    } else {
      setTyped(boundAddress);
      onRefused();
    }
  });

  // `multiline` comes on with the first character that is not a space, so that a long address
  // wraps while the placeholder keeps to one line.
  return (
    <HStack style={styles.row}>
      <Input
        value={isLocked ? boundAddress : typed}
        onChangeText={setTyped}
        placeholder={t('stavelDescInput')}
        accessibilityLabel={t('stavelDescInput')}
        disabled={isLocked || isBusy}
        clearable={!isLocked}
        multiline={typed.trim() !== ''}
        autoCapitalize="none"
        autoCorrect={false}
        containerStyle={styles.field}
      />
      {!isLocked && (
        <Button
          variant="primary"
          loading={isBusy}
          disabled={!isNew(typed.trim())}
          onPress={register}
        >
          {t('input_token_addressBtn')}
        </Button>
      )}
    </HStack>
  );
}

const styles = StyleSheet.create({
  row: { alignItems: 'center', gap: 12 },
  field: { flex: 1 },
});
