/*
 * Lets the customer pick a card and an amount and then leads to the payment. One hook holds the
 * amount for the card, another works out which ways can pay it, and both results are passed down
 * to the parts that draw them. "Pay" goes either straight to the payment from the account, for
 * customers who came from there, or opens the sheet of methods. While that sheet is open the
 * amount is frozen, so that totals arriving late cannot change what is paid.
 */
import { useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { type CreditCardRecord, currencyOf, isIssued } from '@/engine/store/records/cardRecords';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { readDate } from '@/engine/utilities/readDate';
import { today } from '@/engine/utilities/singaporeClock';
import { UnopenedAccount } from '@/features/account/offers/UnopenedAccount';
import { useCurrencyName } from '@/features/account/offers/useCurrencyName';
import { NoCardSelected } from '@/features/cards/offers/NoCardSelected';
import { useChosenCard } from '@/features/cards/offers/useCardOfScreen';
import { useLocalization, useSubmit } from '@/hooks';
import { Button, Container, HStack, ShadowBox, Text, useToast, VStack } from '@/kit';
import { getCurrencySymbol } from '@/kit/display/currencyObj';
import { LoadFailedBlock } from '@/kit/display/LoadFailedBlock';
import { TextTime } from '@/kit/display/TextTime';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { openAccount } from '@/money/openAccount';
import { useCurrencyOfScreen } from '@/money/useCurrencyOfScreen';
import { InfoBg } from '../../components/InfoBg';
import { canRepay, LARGEST_REPAYMENT } from '../../repaymentRules';
import { AmountChoice } from './AmountChoice';
import { CardChoice } from './CardChoice';
import { MethodSheet } from './MethodSheet';
import { OutstandingNote } from './OutstandingNote';
import { useRepaymentAmount } from './useRepaymentAmount';
import { type RepaymentMethods, useRepaymentMethods } from './useRepaymentMethods';

type Navigation = RouteScreenProps<'Repayment'>['navigation'];

/** Where a card's bill is repaid: which card, how much, and how. */
export function Repayment({ navigation }: RouteScreenProps<'Repayment'>) {
  const { card, chooseCard } = useChosenCard();
  // Opening the account in US dollars that one card needs would hide PayNow for the others.
  useCurrencyOfScreen();
  if (!card) return <NoCardSelected />;
  // There is no key, so the form stays mounted when another card is chosen. Choosing the amount
  // anew is therefore up to `useRepaymentAmount`, which gets the new card.
  return <RepaymentForm card={card} onChooseCard={chooseCard} navigation={navigation} />;
}

type RepaymentFormProps = {
  card: CreditCardRecord;
  onChooseCard: (card: CreditCardRecord) => void;
  navigation: Navigation;
};

function RepaymentForm({ card, onChooseCard, navigation }: RepaymentFormProps) {
  const { t } = useLocalization();
  const toast = useToast();
  const repayment = useRepaymentAmount(card);
  /** What stood there at "Pay", while the ways to pay it are open: what is due may change meanwhile. */
  const [askedAmount, setAskedAmount] = useState<number>();
  // Say 120 was typed when "Pay" was pressed: it stays 120 until the sheet closes, whatever the
  // totals bring. After that the amount follows the form again.
  const amount = askedAmount ?? repayment.amount;
  // Gets the frozen amount, not the one of the form, so the warnings in the sheet speak of the sum
  // that will really be paid.
  const methods = useRepaymentMethods(card, amount);
  // Whoever comes from the account pays from it.
  const paysFromAccount = useAppSelector(
    ({ repayment: { repaymentFrom } }) => repaymentFrom === 'TessaryIndex',
  );

  // Balance and debt limit the amount here only for those who pay from the account. For others
  // this is undefined, because they have not picked a way yet and the sheet compares the amount
  // with both later.
  const account = paysFromAccount
    ? { balance: methods.balance, outstanding: card.outStandingAmt }
    : undefined;
  // A card can have amounts due before it is issued, so the amount alone does not decide. The
  // button and `pay` both go by this value.
  const isPayable = isIssued(card) && canRepay(repayment, account);

  const payFromAccount = () => navigation.navigate('VAPay', { repaymentAmount: amount });
  const { submit: pay } = useSubmit(async () => {
    // Checked again although the button is disabled by the same value: a press can come after the
    // last key but before the redraw. With a balance of 500, a field changed from 12 to 1200 still
    // shows an active button for that moment.
    if (!isPayable) return;
    Keyboard.dismiss();
    // Comes before the check against LARGEST_REPAYMENT, which therefore does not apply to payments
    // from the account.
    if (paysFromAccount) return payFromAccount();
    // Setting the amount is what opens the sheet. The limit itself is still allowed; above it the
    // sheet stays closed and the message below appears.
    if (amount <= LARGEST_REPAYMENT) return setAskedAmount(amount);
    const currency = getCurrencySymbol(currencyOf(card));
    toast.show({ title: t('repayment_limit_toast', { currency }) });
  });

  return (
    <Container scroll="keyboard" contentContainerStyle={styles.page}>
      <CardChoice card={card} onChoose={onChooseCard} />
      <ShadowBox>
        <InfoBg
          topContent={<BillHead card={card} />}
          bottomContent={
            <VStack style={styles.bill}>
              <AmountChoice card={card} repayment={repayment} />
              {paysFromAccount && <PaymentAccount card={card} methods={methods} />}
              <Button variant="primary" size="lg" disabled={!isPayable} onPress={pay}>
                {t('repayment_pay')}
              </Button>
            </VStack>
          }
        />
      </ShadowBox>
      <MethodSheet
        isOpen={askedAmount !== undefined}
        onClose={() => setAskedAmount(undefined)}
        card={card}
        methods={methods}
        onPayNow={() => navigation.navigate('RepaymentPaynowQR', { amount })}
        onAccount={payFromAccount}
        onTopUp={() => openAccount(currencyOf(card))}
      />
    </Container>
  );
}

function BillHead({ card: { paymentDueDate } }: { card: CreditCardRecord }) {
  const { t } = useLocalization();
  // Compares whole days, so the time of day plays no part. Without a readable date the result is
  // undefined and the line, if there is one, keeps its normal colour.
  const isToday = readDate(paymentDueDate)?.isSame(today(), 'day');
  return (
    <VStack style={styles.head}>
      <Text variant="heading-xs">{t('repayment_card_bill_info')}</Text>
      {paymentDueDate && (
        <TextTime
          value={paymentDueDate}
          leftText={`${t('statement_date')} `}
          variant="body-sm"
          color={isToday ? 'text-link' : 'text-sec'}
        />
      )}
    </VStack>
  );
}

type PaymentAccountProps = { card: CreditCardRecord; methods: RepaymentMethods };

/** The account that pays, for customers who come from there. */
function PaymentAccount({ card, methods }: PaymentAccountProps) {
  const { t } = useLocalization();
  const currency = currencyOf(card);
  const currencyName = useCurrencyName(currency);
  const { load, balance } = methods;
  // Has to come first: further down, an account that was never opened would look like one whose
  // balance is still unknown.
  if (methods.lacksAccount) return <UnopenedAccount currency={currency} />;
  // An unknown balance is drawn as "-", while a balance of 0 is drawn as 0. The retry block needs
  // both a failed load and no balance, so a figure that is already known is not pushed aside by a
  // later failure.
  return (
    <VStack style={styles.account}>
      <HStack style={styles.accountLine}>
        <Text variant="subtitle-sm">{t('repayment_payment_account')}</Text>
        <VStack style={styles.accountName}>
          <Text variant="subtitle-sm" textAlign="right">
            {`${t('repayment_tessary_amount_left')}-${currencyName}`}
          </Text>
          <Text variant="body-sm" color="text-sec" textAlign="right">
            {t('repayment_tessary_amount', {
              amount: `${getCurrencySymbol(currency)} ${balance ?? '-'}`,
            })}
          </Text>
        </VStack>
      </HStack>
      {load.hasFailed && balance === undefined && <LoadFailedBlock onRetry={load.refresh} />}
      <OutstandingNote methods={methods} color="text-error" />
    </VStack>
  );
}

const styles = StyleSheet.create({
  page: { gap: 12, paddingTop: 16, paddingBottom: 24 },
  head: { gap: 4, paddingHorizontal: 16, paddingTop: 16 },
  bill: { gap: 24, paddingHorizontal: 16, paddingTop: 8, paddingBottom: 16 },
  account: { gap: 8 },
  accountLine: { alignItems: 'flex-start', justifyContent: 'space-between', gap: 12 },
  accountName: { flexShrink: 1 },
});
