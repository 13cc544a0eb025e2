/*
 * Repays a card from the customer's account once they press the button. OfRepayment supplies the
 * card and the amount, and useAccountRepayment does the paying and reports whether it is busy and
 * whether an earlier repayment is in doubt. That doubt steers the page: it brings up the warning,
 * turns the button into a refresh while the balance is unchecked, and shows the balance once it
 * has been checked.
 */
import { StyleSheet } from 'react-native';
import { type CreditCardRecord, currencyOf } from '@/engine/store/records/cardRecords';
import type { Currency } from '@/engine/store/records/currency';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { useLocalization, useSeen } from '@/hooks';
import { Box, Container, HStack, MainButton, Notification, Text, VStack } from '@/kit';
import { KnownAmount } from '@/kit/display/KnownAmount';
import { TextAmount } from '@/kit/display/TextAmount';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { CardBox } from '../components/CardBox';
import { OfRepayment } from '../components/OfRepayment';
import { useAccountRepayment } from '../useAccountRepayment';
import { useAskBeforeReturn } from '../useAskBeforeReturn';

type VAPayProps = RouteScreenProps<'VAPay'>;

/** Repays a card from the customer's account, on their confirmation. */
export function VAPay({ route, navigation }: VAPayProps) {
  return (
    <OfRepayment amount={route.params?.repaymentAmount}>
      {(card, amount) => <PayingFromAccount card={card} amount={amount} navigation={navigation} />}
    </OfRepayment>
  );
}

type PayingFromAccountProps = Pick<VAPayProps, 'navigation'> & {
  card: CreditCardRecord;
  amount: number;
};

function PayingFromAccount(props: PayingFromAccountProps) {
  const { card, amount } = props;
  const { t } = useLocalization();
  // The same function stands behind both labels of the button. While the doubt is unchecked,
  // pressing it asks for the balance and sends no repayment; otherwise it pays.
  const { pay, isBusy, doubt } = useAccountRepayment(props);
  // The question says that the payment is not done yet. That cannot be claimed while a repayment
  // runs or while the last one is in doubt, so leaving is not questioned then.
  useAskBeforeReturn(!doubt && !isBusy);
  // The button comes to mean something else: a second tap on the one before must not pay.
  const isSeen = useSeen(doubt) === doubt;

  // Right after the doubt changes, isSeen is false and the button is disabled until useSeen has
  // caught up. When "Refresh" has turned into "Pay", the second of two quick taps therefore does
  // nothing.
  return (
    <Container scroll contentContainerStyle={styles.page}>
      <CardBox card={card} />
      <Box card style={styles.box}>
        <Text color="text-sec">{t('repayment_pay_amount')}</Text>
        <TextAmount value={amount} currency={currencyOf(card)} variant="heading-xxl" />
        <Text variant="body-sm" color="text-sec" textAlign="center">
          {t('repayment_tessary_pay_desc')}
        </Text>
      </Box>
      {doubt && <Doubt currency={currencyOf(card)} isChecked={doubt === 'checked'} />}
      <MainButton disabled={!isSeen} loading={isBusy} onPress={() => void pay()}>
        {t(doubt === 'unchecked' ? 'common_refresh' : 'repayment_pay')}
      </MainButton>
    </Container>
  );
}

/**
 * With isChecked false the balance is held back, since it may date from before the doubtful
 * repayment and would mislead whoever judges by it.
 */
type DoubtProps = { currency: Currency; isChecked: boolean };

/** The last repayment may have been carried out: the balance tells. */
function Doubt({ currency, isChecked }: DoubtProps) {
  const { t } = useLocalization();
  // Without an account in this currency the balance is undefined, and KnownAmount is left to deal
  // with that.
  const balance = useAppSelector(({ user }) => user.virtualAccountInfo[currency]?.availableBalance);
  return (
    <VStack style={styles.doubt}>
      <Notification type="warning" message={<Text>{t('repayment_account_unclear')}</Text>} />
      {isChecked && (
        <HStack style={styles.balance}>
          <Text color="text-sec">{t('repayment_available_amount')}</Text>
          <KnownAmount value={balance} currency={currency} variant="subtitle-md" />
        </HStack>
      )}
    </VStack>
  );
}

const styles = StyleSheet.create({
  page: { gap: 12, paddingTop: 16, paddingBottom: 24 },
  box: { alignItems: 'center', gap: 12 },
  doubt: { gap: 8 },
  balance: { alignItems: 'center', justifyContent: 'space-between', gap: 12 },
});
