/*
 * Lets the customer pick one amount from the options in the route's params and saves the pick at
 * once. The amount goes to the server with the currency of the screen; after success it becomes
 * the marked radio and is handed to `callback`. If the page was left meanwhile, the end of the
 * save is announced by raising the `endedSaves` counter, and an open instance of this page
 * responds by reading the amount from the server again.
 */
import { Fragment, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import { pastDuplicates } from '@/engine/http/pastDuplicates';
import {
  useLoadingToast,
  useLocalization,
  useOutcome,
  useRequestToast,
  useStaysOpen,
  useSubmit,
} from '@/hooks';
import { Box, Divider, RadioGroup, Text, useToast } from '@/kit';
import { RadioRow } from '@/kit/choice/RadioRow';
import { getCurrencySymbol } from '@/kit/display/currencyObj';
import { EmptyStatusPage } from '@/kit/display/EmptyStatus';
import { SettingsPage } from '@/kit/layout/SettingsPage';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { useCurrencyOfScreen } from '@/money/useCurrencyOfScreen';
import { isOutcomeUnclear } from '@/services/requests/errorPolicy';
import { endedSaves, fetchPaymentAlertSettings, saveAlertThreshold } from '../api';

export type PaymentAlertLimitParams = {
  /** Absent while nobody knows it. */
  limit: number | undefined;
  /**
   * Gives the symbol in the labels; the save itself goes out with the currency from
   * `useCurrencyOfScreen`.
   */
  currency: string;
  options: readonly number[];
  /** Hears the amount once the server has taken it. */
  callback: (amount: number) => void;
};

/** The choice of the amount above which a payment raises an alert. */
export function PaymentAlertLimit({ route }: RouteScreenProps<'PaymentAlertLimit'>) {
  // A link opens this screen without knowing the amounts.
  if (!Array.isArray(route.params?.options)) return <EmptyStatusPage />;
  return <ThresholdChoice {...route.params} />;
}

function ThresholdChoice({ limit, currency, options, callback }: PaymentAlertLimitParams) {
  const { t } = useLocalization();
  const { post } = useRequestToast();
  const toast = useToast();
  const { settle } = useOutcome();
  const showLoading = useLoadingToast();
  // `limit` counts at the first render; later changes come from a finished save or from `catchUp`.
  const [selected, setSelected] = useState(limit);
  const isOpen = useStaysOpen();
  const ownCurrency = useCurrencyOfScreen();
  const fetchAmount = async () => {
    const { thresholdAmount } = await fetchPaymentAlertSettings(post, ownCurrency);
    // Without this, an answer that lacks the amount would clear the marked radio in `catchUp`.
    if (thresholdAmount === undefined) throw new Error('The answer names no amount');
    return thresholdAmount;
  };
  const { isBusy, submit: save } = useSubmit(async (amount: number) => {
    try {
      await showLoading(() =>
        settle({
          // `isMade` reads the amount back and compares: after sending 100, a stored 100 counts as
          // made and a stored 500 does not.
          send: () => saveAlertThreshold(post, amount, ownCurrency),
          isMade: async () => (await fetchAmount()) === amount,
          failed: 'payment_alert_limit_error',
        }),
      );
      // Reached once `settle` has gone through, so a refused save leaves the earlier amount marked
      // and `callback` uncalled.
      setSelected(amount);
      callback(amount);
    } catch (failure) {
      // An unclear outcome gets no failure message here, since the server may have taken the
      // amount after all.
      if (!isOutcomeUnclear(failure)) toast.show({ title: t('payment_alert_limit_error') });
    }
    // `callback` has told whoever is still there.
    if (!isOpen()) endedSaves.set(endedSaves.get() + 1);
  });

  // The page may have been left during a save and opened again before the server had made it.
  const catchUp = useEffectEvent(async () => {
    // A save of this page's own sets the amount when it ends, so an announcement that arrives
    // during it is passed over.
    if (!isBusy) setSelected(await pastDuplicates(fetchAmount, isOpen));
  });
  // The request tells of a failure.
  useEffect(() => endedSaves.subscribe(() => void catchUp().catch(() => {})), []);

  return (
    <SettingsPage>
      <Box card style={styles.card}>
        <RadioGroup value={selected}>
          {options.map((amount, index) => (
            <Fragment key={amount}>
              {index > 0 && <Divider />}
              <RadioRow
                value={amount}
                style={styles.row}
                onPress={() => amount !== selected && save(amount)}
              >
                <Text variant="body-lg" style={styles.label}>
                  {`${getCurrencySymbol(currency)} ${amount} `}
                  {amount === 0 && t('payment_alert_limit_item_all')}
                </Text>
              </RadioRow>
            </Fragment>
          ))}
        </RadioGroup>
      </Box>
    </SettingsPage>
  );
}

const styles = StyleSheet.create({
  card: { paddingVertical: 4 },
  row: { minHeight: 56 },
  label: { flex: 1 },
});
