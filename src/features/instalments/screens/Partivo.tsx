/*
 * Shows a menu of three ways into instalments for the selected card. A press on either of the two
 * offer rows runs a search on the server, and the next screen opens once that search has
 * succeeded; the third row goes straight to the records. Entry draws the rows and useOffers
 * supplies their press handlers, so loading state, failures and navigation are handled in one
 * place. The notes underneath take their minimum amounts from the configuration and their symbol
 * from the card's currency.
 */
import { StyleSheet } from 'react-native';
import { useAppConfig } from '@/engine/configuration/useAppConfig';
import { pastDuplicates } from '@/engine/http/pastDuplicates';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { OfSelectedCard } from '@/features/cards/offers/OfSelectedCard';
import { useLoadingToast, useLocalization, useRequestToast, useSubmit } from '@/hooks';
import { Container, Text, useDialog, VStack } from '@/kit';
import { getCurrencySymbol } from '@/kit/display/currencyObj';
import { RowCard } from '@/kit/display/RowCard';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { checkSingleOffer, searchBillOffer } from '../api';

type PartivoProps = RouteScreenProps<'Partivo'>;

/** Splits the last statement or a single transaction, or shows what was split before. */
export function Partivo({ navigation }: PartivoProps) {
  return <OfSelectedCard>{(card) => <Entry card={card} navigation={navigation} />}</OfSelectedCard>;
}

type EntryProps = Pick<PartivoProps, 'navigation'> & { card: CreditCardRecord };

function Entry({ card, navigation }: EntryProps) {
  const { t } = useLocalization();
  const { openBill, openSingle } = useOffers({ card, navigation });
  return (
    <Container scroll contentContainerStyle={styles.page}>
      <Text variant="heading-md">{t('Partivo_apply2')}</Text>
      <RowCard
        rows={[
          { label: t('Partivo_bill_installment'), onPress: openBill },
          { label: t('Partivo_single_transaction'), onPress: openSingle },
        ]}
      />
      <RowCard
        rows={[
          {
            label: t('Partivo_view_installments'),
            onPress: () => navigation.navigate('PartivoRecordList'),
          },
        ]}
      />
      <Conditions currency={card.currency} />
    </Container>
  );
}

/** Asks the server first what it offers. Only here its refusal is told: the request keeps quiet. */
function useOffers({ card: { cardNo }, navigation }: EntryProps) {
  const { post } = useRequestToast();
  const showLoading = useLoadingToast();
  const { showDialog } = useDialog();

  // Object() turns null or undefined into an empty object, so the destructuring can't throw
  // whatever was thrown. A failure without a msg, or with an empty one, opens no dialog.
  const errFun = (failure: unknown) => {
    const { msg }: { msg?: string } = Object(failure);
    if (msg) showDialog({ content: msg, hideCancelText: true });
  };
  // A search doesn't navigate by itself but resolves to a function that does. That leaves a gap
  // between the answer and the navigation in which the focus can be checked once for both
  // searches.
  const { submit } = useSubmit(async (search: () => Promise<() => void>) => {
    try {
      const openOffer = await showLoading(() => pastDuplicates(search, navigation.isFocused));
      // The customer may have gone elsewhere meanwhile.
      if (navigation.isFocused()) openOffer();
    } catch (failure) {
      errFun(failure);
      // Thrown on after the dialog, so that useSubmit sees a failed action and not a finished one.
      throw failure;
    }
  });

  const getData = async () => {
    const offer = await searchBillOffer(post, cardNo);
    const { installAmount, installCcy, billAmount, paymentDate, mobile, tradingList } = offer;
    // The offer's amounts and date go along as they came. The account is that of the first term
    // option, and stays undefined when the list is empty.
    return () =>
      navigation.navigate('PartivoPage', {
        installType: 'AS',
        installAmount,
        billingCurrencyCode: installCcy,
        accountManagementId: tradingList[0]?.accountManagementId,
        cardNumber: cardNo,
        billAmount,
        paymentDate,
        phoneNumber: mobile,
      });
  };
  const getDataSingle = async () => {
    // The answer's content isn't used: the call has to succeed, and a rejection skips the
    // navigation below.
    await checkSingleOffer(post, cardNo);
    return () => navigation.navigate('PartivoSingleBill');
  };
  return {
    openBill: () => void submit(getData),
    openSingle: () => void submit(getDataSingle),
  };
}

/**
 * The default steps in for an undefined currency, so the symbol can be looked up in either case.
 */
function Conditions({ currency = 'SGD' }: Pick<CreditCardRecord, 'currency'>) {
  const { t } = useLocalization();
  const billMinimum = useAppConfig(({ billInstallAmountMin }) => billInstallAmountMin);
  const singleMinimum = useAppConfig(({ singleInstallAmountMin }) => singleInstallAmountMin);
  const note = t('Partivo_index_tip', {
    currency: getCurrencySymbol(currency),
    billInstallAmountMin: String(billMinimum),
    singleInstallAmountMin: String(singleMinimum),
  });
  // The translation holds several lines in one text. Each line is also its own React key, so the
  // lines have to differ from each other.
  return (
    <VStack style={styles.note}>
      {note.split('\n').map((line) => (
        <Text key={line} variant="body-sm" color="text-ter">
          {line}
        </Text>
      ))}
    </VStack>
  );
}

const styles = StyleSheet.create({
  page: { gap: 12, paddingVertical: 16 },
  note: { gap: 4 },
});
