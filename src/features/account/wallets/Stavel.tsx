/*
 * Shows where to send tokens from an outside wallet, and lets the customer register that wallet.
 * `useBoundWallet` loads the binding, and `LoadedPage` hands it to the function that draws the
 * field, the code and the switch. The binding changes in two ways: a typed address is patched into
 * the loaded data, while a signed one arrives through `signWallet` and has the binding fetched
 * again. A change of currency goes through `useTokenSwitch`, and after a failure the page asks the
 * server where things stand. While the tokens go to another currency than the default one, a veil
 * lies over the code.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { useAppConfig } from '@/engine/configuration/useAppConfig';
import type { Currency } from '@/engine/store/records/currency';
import { useAppSelector } from '@/engine/store/useAppSelector';
import {
  useLoadingToast,
  useLocalization,
  useOutcome,
  useRequestToast,
  useSignWallet,
} from '@/hooks';
import { Box, Button, Container, HStack, kPagepad, Link, Text, useToast, VStack } from '@/kit';
import { LoadedPage } from '@/kit/display/LoadedPage';
import { Blurred } from '@/kit/layout/Blurred';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { postQuietly } from '@/services/requests/postQuietly';
import { AddressDialog, type AddressDialogTexts, linkWallet } from '../offers/AddressDialog';
import { useBoundWallet } from '../offers/useBoundWallet';
import { WalletConnectProvider } from '../offers/WalletConnectProvider';
import { useAccountRecord } from '../useAccountRecord';
import { AddressCode, AddressRow, useSaveAddressCode } from './AddressCode';
import { AddressField } from './AddressField';
import { fetchBinding, switchTokens } from './api';
import { CurrencySwitchSTAVEL } from './CurrencySwitchSTAVEL';
import { SwitchVeil } from './SwitchVeil';
import { useBlueHeader } from './useBlueHeader';

const TOAST_MS = 1200;

const dialogTexts: AddressDialogTexts = {
  Sameaddress: { content: 'check_address_same', confirm: 'apply_result_confirm' },
  Differentaddress: { content: 'check_address_is_different', confirm: 'replace_wallet_address' },
  '': { content: 'check_address_not_bound', confirm: 'binding_address' },
};

/** Tops the account up with tokens from the customer's own outside wallet, once its address is known. */
export function Stavel({ route }: RouteScreenProps<'STAVEL'>) {
  const { t } = useLocalization();
  // The fallback serves only for a missing title; an empty one from the route would be shown as it
  // is.
  useBlueHeader(route.params?.title ?? t('routeName_stavel'));
  return (
    <WalletConnectProvider>
      <TopUp />
    </WalletConnectProvider>
  );
}

/**
 * A component of its own, because hooks called in `Stavel` couldn't read a context from the
 * provider that `Stavel` itself renders.
 */
function TopUp() {
  const { t } = useLocalization();
  const toast = useToast();
  const signWallet = useSignWallet();
  const load = useBoundWallet({ on: 'focus' });
  const { refresh, setData } = load;
  const switchTo = useTokenSwitch();
  const defaultCurrency = useAppSelector(({ global }) => global.defaultCurrency);
  const receivingAddress = useAppConfig(({ stavelAddress }) => stavelAddress);
  // Points at the drawn code: `AddressCode` fills it and `save` works from it, so both have to get
  // the same ref.
  const code = useRef<View>(null);
  const { isBusy, save } = useSaveAddressCode(code);
  const { presonalAddress } = signWallet;

  // An address in `signWallet` means that the binding may have changed on the server. The effect
  // depends on `refresh` too, so that function has to stay the same between renders, or each
  // render would fetch again.
  useEffect(() => {
    if (presonalAddress) refresh();
  }, [presonalAddress, refresh]);

  /** After a failure only the server knows which account the tokens go to. */
  const changeCurrency = async (currency: Currency) => {
    // The result goes back to the currency switch as well as to `confirmSwitch`. The refresh isn't
    // awaited, so a refused switch is reported before the fresh binding is there.
    const isSwitched = await switchTo(currency);
    if (!isSwitched) refresh();
    return isSwitched;
  };

  const confirmSwitch = async () => {
    // Patching the loaded currency takes the veil away without another fetch: with a binding in
    // USD and SGD as the default, confirming posts SGD and makes the two equal. This isn't done in
    // `changeCurrency`, because a customer who picks USD by the switch would then get the veil
    // over their own choice at once. It appears only when a later load brings USD.
    if (await changeCurrency(defaultCurrency)) {
      setData((known) => ({ ...known, currency: defaultCurrency }));
    }
  };

  return (
    <Container scroll="keyboard" style={styles.ground} contentContainerStyle={styles.page}>
      <Box card style={styles.card}>
        <LoadedPage load={load}>
          {({ tokenAddress = '', userUid, currency }) => {
            // The answer has no address while the customer has registered none, and the default
            // then makes this false. That locks the field, leaves out the currency switch,
            // withholds the receiving address from the code and its row, and turns the save button
            // into a hint to register first.
            const isBound = tokenAddress !== '';
            // A binding without a currency offers no switch, since there is nothing to compare
            // with the default.
            const offersSwitch = currency !== undefined && currency !== defaultCurrency;
            return (
              <>
                <View>
                  <Blurred isBlurred={offersSwitch}>
                    <View style={styles.card}>
                      <AddressField
                        key={tokenAddress}
                        boundAddress={tokenAddress}
                        isLocked={!isBound || userUid !== undefined}
                        onBound={(address) =>
                          setData((known) => ({ ...known, tokenAddress: address }))
                        }
                        onRefused={refresh}
                      />
                      <HStack style={styles.link}>
                        <Text variant="body-sm" color="text-sec" style={styles.description}>
                          {t('get_address_description')}
                        </Text>
                        <Link
                          onPress={() => linkWallet(signWallet)}
                        >{`${t('get_token_bth')} ›`}</Link>
                      </HStack>
                      <Text>{t('stavelMsqr')}</Text>
                      {isBound && receivingAddress !== '' && (
                        <CurrencySwitchSTAVEL onCurrencyChange={changeCurrency} />
                      )}
                      <AddressCode
                        ref={code}
                        address={isBound ? receivingAddress : ''}
                        missing={isBound ? undefined : t('wallet_receiving_code_hidden')}
                      />
                      <AddressRow
                        label={t('stavelReAddress')}
                        address={isBound ? receivingAddress : undefined}
                      />
                    </View>
                  </Blurred>
                  {offersSwitch && <SwitchVeil onConfirm={confirmSwitch} />}
                </View>
                <VStack style={styles.notes}>
                  <Text variant="body-sm" color="text-sec">
                    {t('ormint_revi_note')}
                  </Text>
                  {!offersSwitch && (
                    <Button
                      variant="text"
                      loading={isBusy}
                      onPress={() =>
                        isBound ? save() : toast.show({ title: t('stavelDescInput') })
                      }
                    >
                      {t('repayment_down_qr')}
                    </Button>
                  )}
                </VStack>
              </>
            );
          }}
        </LoadedPage>
      </Box>
      <AddressDialog signWallet={signWallet} texts={dialogTexts} />
    </Container>
  );
}

/** Resolves with whether the tokens go to the account of the currency now. */
function useTokenSwitch(): (currency: Currency) => Promise<boolean> {
  const { t } = useLocalization();
  const { post } = useRequestToast();
  const toast = useToast();
  const showLoading = useLoadingToast({ isLoading: true, id: 'loadingTokenSwitch' });
  const findAccount = useAccountRecord();
  const { settle, tellFailure } = useOutcome();
  return async (currency) => {
    try {
      // The loading toast spans the whole of `settle`, and so also the search for the account and
      // any look at the binding. The success toast comes only after it.
      await showLoading(() =>
        settle({
          // The server is told an account, not a currency, so the account of the chosen currency
          // is looked up first, as part of sending.
          send: async () => switchTokens(post, (await findAccount(currency))?.accountId),
          // Tells from the server's own state whether the switch took place: for USD it is true
          // only if a freshly fetched binding says USD. This matters when the request fails
          // although the server has carried it out.
          isMade: async () => (await fetchBinding(postQuietly)).currency === currency,
        }),
      );
      toast.show({ title: t('common_success'), duration: TOAST_MS });
      return true;
    } catch (failure) {
      // The failure is told here and becomes false, so callers look at the result and need no
      // catch of their own.
      tellFailure(failure);
      return false;
    }
  };
}

/**
 * `flexShrink` lets the description wrap beside the link; React Native's texts don't shrink in a
 * row by default, and a long one would push the link out.
 */
const styles = StyleSheet.create({
  ground: { backgroundColor: colors.brand.blue },
  page: { paddingVertical: kPagepad },
  card: { gap: 20 },
  link: { alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  description: { flexShrink: 1 },
  notes: { gap: 12 },
});
