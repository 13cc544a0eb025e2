/*
 * Loads one transaction by the id in the route and shows it in two blocks, the payment itself and
 * its reference data. While loading it shows placeholders, and without data a page with the reason
 * and a retry that runs the same load again. Both blocks read the same details object and leave
 * out or blank what the network didn't tell.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import type { ServerAmount } from '@/engine/store/records/currency';
import { codeFromOutside } from '@/engine/utilities/codeFromOutside';
import { useLoad, useLocalization } from '@/hooks';
import {
  Center,
  Container,
  kPagepad,
  ListItem,
  MainButton,
  ScrollView,
  Skeleton,
  Text,
  VStack,
} from '@/kit';
import { AmountItem } from '@/kit/display/AmountItem';
import { TextAmount } from '@/kit/display/TextAmount';
import { TimeItem } from '@/kit/display/TimeItem';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { useFailureReason } from '@/kit/overlays/useFailureReason';
import {
  fetchTransactionDetails,
  statusOf,
  type UnionPayTransDetails,
} from '../transactionDetails';

/** One payment by UnionPay code, as the network knows it. */
export function PayDetails({ route }: RouteScreenProps<'PayDetails'>) {
  // A route without parameters gives an empty id, so the code below can count on a string.
  const txnId = route.params?.txnId ?? '';
  // The id is also the key of the load, which ties the loaded data to this one transaction.
  const load = useLoad((post) => fetchTransactionDetails(post, txnId), { key: txnId });

  if (load.isLoading) return <Loading />;
  // This is reached once loading has ended, so absent data means that there is nothing to show.
  // The id goes along because it is then the one thing known about the payment.
  if (!load.data) return <NotLoaded txnId={txnId} onRetry={load.refresh} />;
  return (
    <ScrollView safeAreaBottom style={styles.page}>
      <Payment details={load.data} />
      <Reference details={load.data} />
    </ScrollView>
  );
}

/**
 * The three names serve as keys for React and are not shown.
 */
function Loading() {
  return (
    <Container style={styles.loading}>
      {['merchant', 'amounts', 'reference'].map((part) => (
        <Skeleton key={part} style={styles.placeholder} />
      ))}
    </Container>
  );
}

/**
 * Both texts are optional: without a usable reference or a known reason its line is left out, and
 * the retry button remains.
 */
function NotLoaded({ txnId, onRetry }: { txnId: string; onRetry: () => void }) {
  const { t } = useLocalization();
  const reason = useFailureReason();
  // The id comes from the route parameters, so it passes through codeFromOutside before it is put
  // on the screen.
  const reference = codeFromOutside(txnId);
  return (
    <Container style={styles.notLoaded}>
      {reference && (
        <Text variant="body-md" textAlign="center">
          {t('common_reference_number') + t('common_label_sep') + reference}
        </Text>
      )}
      {reason && (
        <Text color="text-sec" textAlign="center">
          {reason}
        </Text>
      )}
      <MainButton onPress={onRetry}>{t('common_failed_try_again')}</MainButton>
    </Container>
  );
}

/**
 * A missing amount counts as 0, and text that is no number becomes NaN, which is not above 0. Both
 * hide the row, as does a negative amount.
 */
const isAbove0 = (amount: ServerAmount | undefined) => Number(amount ?? 0) > 0;
/**
 * Unlike isAbove0 this lets negative amounts through: -3 is given, while undefined, null, an empty
 * string and "0.00" are not. Text that is no number becomes NaN, which differs from 0, so its row
 * stays.
 */
const isGiven = (amount: ServerAmount | undefined) => Number(amount || 0) !== 0;

/**
 * The paid amount is negated for display, so 12.5 appears as -12.5, money that left the account.
 * The original amount and the discount share the payment's currency, while the billed amount has
 * its own, cdhldrBillCurrency. The discount notes are read only when there is a discount. They are
 * joined one per line, and a detail without a note leaves an empty line.
 */
function Payment({ details }: { details: UnionPayTransDetails }) {
  const { t } = useLocalization();
  const { merchantName, amount, currency, originalAmount, qrcVoucherNo } = details;
  const { discountTotalAmt, discountDetails, cdhldrBillAmt, cdhldrBillConvRate } = details;
  return (
    <View style={styles.block}>
      <Center style={styles.head}>
        <Text variant="subtitle-md" textAlign="center">
          {merchantName}
        </Text>
        {isAbove0(amount) && (
          <TextAmount variant="heading-xxl" value={-Number(amount)} currency={currency} isUpi />
        )}
      </Center>
      {isAbove0(originalAmount) && (
        <AmountItem
          label={t('pay_details_original_amount')}
          value={originalAmount}
          currency={currency}
          isUpi
        />
      )}
      {qrcVoucherNo ? <ListItem label={t('pay_details_qrc_number')} value={qrcVoucherNo} /> : null}
      {isGiven(discountTotalAmt) && (
        <>
          <AmountItem
            label={t('pay_details_discounted_amount')}
            value={discountTotalAmt}
            currency={currency}
            color="text-accent"
            isUpi
          />
          <ListItem
            label={t('pay_details_discounted_desc')}
            value={discountDetails.map(({ discountNote = '' }) => discountNote).join('\n')}
          />
        </>
      )}
      {isGiven(cdhldrBillAmt) && (
        <AmountItem
          label={t('pay_details_cross')}
          value={cdhldrBillAmt}
          currency={details.cdhldrBillCurrency}
          isUpi
        />
      )}
      {cdhldrBillConvRate ? (
        <ListItem label={t('pay_details_exchange')} value={String(cdhldrBillConvRate)} />
      ) : null}
    </View>
  );
}

function Reference({ details }: { details: UnionPayTransDetails }) {
  const { t } = useLocalization();
  // The response code may match no status. The row then keeps its label and has an empty value.
  const status = statusOf(details.responseCode);
  return (
    <VStack style={styles.reference}>
      <ListItem
        label={t('pay_details_status')}
        value={
          <Text variant="subtitle-sm" color={status?.color}>
            {status && t(status.text)}
          </Text>
        }
      />
      <ListItem label={t('pay_details_no')} value={details.txnId} />
      <ListItem label={t('pay_details_chanle')} value={details.transactionChannel} />
      <ListItem label={t('pay_details_type')} value={details.transactionType} />
      <TimeItem label={t('pay_details_time')} value={details.transactionTime} showTime />
    </VStack>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background.default },
  loading: { flex: 1, gap: 16, paddingTop: 16 },
  placeholder: { height: 80 },
  notLoaded: { flex: 1, justifyContent: 'center', gap: 24 },
  block: {
    paddingHorizontal: kPagepad,
    paddingVertical: 12,
    backgroundColor: colors.background.white,
  },
  head: { gap: 8, paddingVertical: 12 },
  reference: { paddingHorizontal: kPagepad, paddingVertical: 12 },
});
