/*
 * Shows the address of the customer's own account in one currency, as a code and as text. The
 * currency is local to the page: picking another one sends no switch to the server, unlike on the
 * `Stavel` page. The address is read from the store, and `joinVACard` is called only while the
 * store has none for that currency. What the load returns isn't used, so a new address appears by
 * way of the store.
 */
import { useRef, useState } from 'react';
import { StyleSheet, type View } from 'react-native';
import { colors } from '@/design/colors';
import { useAppConfig } from '@/engine/configuration/useAppConfig';
import { appStore } from '@/engine/store/appStore';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { useLoad, useLocalization, useRefreshOperations, useVisit } from '@/hooks';
import { Box, Button, Container, kPagepad, Text, useToast } from '@/kit';
import { LoadFailedPage } from '@/kit/display/LoadedPage';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { AlertText } from '../offers/AlertText';
import { AddressCode, AddressRow, useSaveAddressCode } from './AddressCode';
import { CurrencySwitchSTAVEL } from './CurrencySwitchSTAVEL';
import { useBlueHeader } from './useBlueHeader';

const TOAST_MS = 1200;

/** The account's own address: tokens that are sent there top it up. */
export function TessaryToken({ route }: RouteScreenProps<'TessaryToken'>) {
  const { t } = useLocalization();
  const toast = useToast();
  useBlueHeader(route.params?.title ?? t('stavel_token_topup'));
  const notice = useAppConfig(({ STAVELPrompt }) => STAVELPrompt);
  // Read once rather than subscribed to, so a later change of the default doesn't move the
  // customer's choice while they look at the page.
  const [currency, setCurrency] = useState(() => appStore.getState().global.defaultCurrency);
  // Starts a new visit from the present default. Not each return counts as one: after an approval
  // on `ThreeDSResult` a picked USD stays.
  useVisit({ enter: () => setCurrency(appStore.getState().global.defaultCurrency) });
  // Undefined both for a currency without an account and for an account without an address. The
  // page then waits while the load runs, and offers a retry once it has ended.
  const address = useAppSelector(({ user }) => user.VACardInfo[currency]?.tokenAddress);
  const { joinVACard } = useRefreshOperations();
  // An account may be known and its address still be made.
  const load = useLoad(async () => (address ? undefined : joinVACard()), {
    on: 'focus',
    key: currency,
  });
  const code = useRef<View>(null);
  const { isBusy, save } = useSaveAddressCode(code);

  return (
    <Container scroll style={styles.ground} contentContainerStyle={styles.page}>
      <Box card style={styles.card}>
        <AlertText textObj={notice} style={styles.notice} />
        <CurrencySwitchSTAVEL
          onCurrencyChange={async (chosen) => {
            // Nothing can be refused here, so success is told at once. The new currency is also
            // the key of the load, which looks after a missing address.
            setCurrency(chosen);
            toast.show({ title: t('common_success'), duration: TOAST_MS });
            return true;
          }}
        />
        <Text textAlign="center">{t('ormint_tip')}</Text>
        {!address && !load.isRunning ? (
          <LoadFailedPage onRetry={load.refresh} />
        ) : (
          <>
            <AddressCode ref={code} address={address} />
            <AddressRow label={t('common_address')} address={address} />
          </>
        )}
        <Text variant="body-sm" color="text-sec">
          {t('ormint_revi_note')}
        </Text>
        <Button variant="text" loading={isBusy} onPress={save}>
          {t('repayment_down_qr')}
        </Button>
      </Box>
    </Container>
  );
}

const styles = StyleSheet.create({
  ground: { backgroundColor: colors.brand.blue },
  page: { paddingVertical: kPagepad },
  card: { gap: 20 },
  notice: { margin: 0 },
});
