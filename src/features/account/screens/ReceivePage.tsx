/*
 * Offers PayNow and bank transfers as tabs, chosen by the currency and by what the server says of
 * the PayNow channel. In the PayNow tab a single value, the amount, decides between the input and
 * the QR code. Picking a sum stores it and has a code made; editing, going back or pressing a tab
 * drops the sum and the code together, which returns to the input.
 */
import { useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { radius } from '@/design/spacing';
import type { TradeChannel } from '@/engine/store/records/accountRecords';
import { useDarkHeader, useLoad, useLocalization } from '@/hooks';
import { SkeletonText, TabGroup, Text } from '@/kit';
import { LoadedPage } from '@/kit/display/LoadedPage';
import type { TabLabel } from '@/kit/display/Tab';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { ChannelMaintenance } from '@/money/ChannelMaintenance';
import { PayNowMark } from '@/money/pay-now/PayNowMark';
import { useCurrencyOfScreen } from '@/money/useCurrencyOfScreen';
import { isUnderMaintenance } from '@/services/shared-data/tradeChannels';
import { fetchPayNowChannel } from '../api';
import { BankTransferGuide } from '../offers/BankTransferGuide';
import { ReceivePaynowInput } from '../top-up/ReceivePaynowInput';
import { ReceivePaynowQR } from '../top-up/ReceivePaynowQR';
import { useTopUpCode } from '../top-up/useTopUpCode';

type Way = 'paynow' | 'bankTransfer' | 'overTransfer';

/**
 * Compared strictly, so a channel that is missing, or has any other status, isn't offered.
 */
const OFFERED = 1;

/** Tops up the account of the current currency by PayNow or from a bank account. */
export function ReceivePage({ navigation }: RouteScreenProps<'ReceivePage'>) {
  const { t } = useLocalization();
  const currency = useCurrencyOfScreen();
  const [chosen, setChosen] = useState<Way>();
  /** What the customer wants a code for; without it the amount is still to be entered. */
  const [wanted, setWanted] = useState<number>();
  const code = useTopUpCode(navigation);
  // Of two amounts tapped at once the first has its code made.
  const amount = code.purpose ?? wanted;
  const load = useLoad(fetchPayNowChannel);
  const { data: payNow, hasFailed, isLoading } = load;
  // Neither PayNow nor the country's banks send US dollars.
  const isLocal = currency === 'SGD';
  // Where nobody knows how PayNow stands, its tab says so: the transfers need no server.
  const offersPayNow = isLocal && (hasFailed || payNow?.status === OFFERED);

  // The order here is that of the tabs, and the first is the default. In SGD with PayNow offered
  // there are three; in US dollars only the overseas transfer is left.
  const ways: { way: Way; label: TabLabel }[] = [
    ...(offersPayNow
      ? [{ way: 'paynow' as const, label: { logo: <PayNowLabel channel={payNow} /> } }]
      : []),
    ...(isLocal ? [{ way: 'bankTransfer' as const, label: t('receive_local_transfer') }] : []),
    { way: 'overTransfer', label: t('receive_over_transfer') },
  ];
  // A chosen tab that is no longer offered, say after the currency changed, gives way to the
  // first. The overseas transfer is in every list, so there is always one to show.
  const shown = ways.find(({ way }) => way === chosen)?.way ?? ways[0]?.way;

  // Both have to go: the amount is taken from either, so one left behind would keep the QR code on
  // the screen.
  const enterAmount = () => {
    code.dropCode();
    setWanted(undefined);
  };
  // The sum is stored first, so the page has an amount even before the code has a purpose. With 10
  // and 50 tapped at once, `wanted` ends as 50 but the code's purpose is 10, and 10 is shown.
  const makeCode = (sum: number) => {
    setWanted(sum);
    void code.makeCode(sum);
  };

  // With an amount chosen, back returns to the input; without one no handler is given.
  useDarkHeader({
    backgroundColor: colors.brand.blue,
    onBack: amount === undefined ? undefined : enterAmount,
  });
  // A layout effect, so the title for the currency is set before the route's own can be seen.
  useLayoutEffect(() => {
    const title = currency === 'SGD' ? 'reseive_lomary_topup' : 'reseive_lomary_topup_usd';
    navigation.setOptions({ title: t(title) });
  }, [navigation, currency, t]);

  // Until the answer is in, PayNow would be missing from the tabs and a transfer would show first.
  // This return has to stay below all the hooks.
  if (isLoading) return <SkeletonText lines={3} style={styles.placeholder} />;
  return (
    <View style={styles.page}>
      <TabGroup
        tabs={ways.map(({ label }) => label)}
        activeIndex={ways.findIndex(({ way }) => way === shown)}
        onTabPress={(index) => {
          // Runs for the active tab too, so pressing it again also returns to the input.
          enterAmount();
          setChosen(ways[index]?.way);
        }}
        style={styles.tabs}
      />
      {shown === 'bankTransfer' && <BankTransferGuide kind="local" />}
      {shown === 'overTransfer' && <BankTransferGuide kind="overseas" />}
      {shown === 'paynow' && (
        <LoadedPage load={load}>
          {(channel) => (
            <ChannelMaintenance channel={channel}>
              {amount === undefined ? (
                <ReceivePaynowInput setAmount={makeCode} maintenance={channel} />
              ) : (
                <ReceivePaynowQR
                  code={{ ...code, refresh: () => void code.makeCode(amount) }}
                  amount={amount}
                  onEdit={enterAmount}
                />
              )}
            </ChannelMaintenance>
          )}
        </LoadedPage>
      )}
    </View>
  );
}

/**
 * `channel` is undefined when the load failed, and the tab is still drawn then.
 */
function PayNowLabel({ channel }: { channel: TradeChannel | undefined }) {
  const { t } = useLocalization();
  return (
    <View style={styles.label}>
      {isUnderMaintenance(channel) && (
        <View style={styles.badge}>
          <Text variant="caption-sm-500" color="text-on-primary">
            {t('receive_system_mantenance')}
          </Text>
        </View>
      )}
      <PayNowMark />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  placeholder: { margin: 16 },
  tabs: { backgroundColor: colors.background.white },
  label: { alignItems: 'center' },
  badge: {
    paddingHorizontal: 6,
    borderRadius: radius.full,
    backgroundColor: colors.status.error,
  },
});
