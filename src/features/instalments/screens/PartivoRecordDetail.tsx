/*
 * Loads one order by its id and shows it as two cards: the facts of the whole, then the fee and
 * the instalments with their dates and states. The order is fetched once and handed to both cards,
 * so they can't disagree. The currency isn't taken from the order but from the selected card,
 * which therefore has to be the one that the order belongs to.
 */
import { Fragment } from 'react';
import { StyleSheet } from 'react-native';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import type { ServerAmount } from '@/engine/store/records/currency';
import { OfSelectedCard } from '@/features/cards/offers/OfSelectedCard';
import { SettledBadge } from '@/features/cards/offers/SettledBadge';
import { useLoad, useLocalization } from '@/hooks';
import { Box, Container, Divider, HStack, ListItem, Text, VStack } from '@/kit';
import { AmountItem } from '@/kit/display/AmountItem';
import { KnownAmount } from '@/kit/display/KnownAmount';
import { LoadedPage } from '@/kit/display/LoadedPage';
import { TextTime } from '@/kit/display/TextTime';
import { TimeItem } from '@/kit/display/TimeItem';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { fetchOrder, type InstalmentOrder } from '../api';

/**
 * What the opener has to pass: the id decides what is loaded, while installType merely helps to
 * pick a label.
 */
export type PartivoRecordDetailParams = {
  orderId: string | number;
  /** Counts where the order itself doesn't say. */
  installType?: string;
};

/** An order with all its instalments. */
export function PartivoRecordDetail({ route }: RouteScreenProps<'PartivoRecordDetail'>) {
  // The params may be missing altogether; the empty object keeps the destructuring from throwing.
  const { orderId, installType } = route.params ?? {};
  const order = useLoad((post) => fetchOrder(post, orderId), { key: orderId });
  // In the spread the order comes last, so its own installType wins. The one from the route stays
  // where the order lacks that key; a key that is present replaces it, even with null.
  return (
    <OfSelectedCard>
      {({ currency }) => (
        <LoadedPage load={order}>
          {(data) => (
            <Container scroll contentContainerStyle={styles.page}>
              <Facts order={{ installType, ...data }} currency={currency} />
              <Instalments order={data} currency={currency} />
            </Container>
          )}
        </LoadedPage>
      )}
    </OfSelectedCard>
  );
}

type OrderProps = { order: InstalmentOrder; currency: CreditCardRecord['currency'] };

function Facts({ order, currency }: OrderProps) {
  const { t } = useLocalization();
  // 'AR' is what PartivoSingleBill passes on for a single transaction. Another value, or none,
  // gets the general label.
  const isSingle = order.installType === 'AR';
  // The term is compared with undefined rather than tested for truth, so a 0 would still be
  // written. Adding the translated unit joins text even when the term is a number: 12 becomes "12"
  // followed by the word for months.
  return (
    <Box card style={styles.card}>
      <VStack style={styles.total}>
        <Text variant="body-md" color="text-sec">
          {t(isSingle ? 'Partivo_single_installment_amount' : 'Partivo_installment_amount')}
        </Text>
        <KnownAmount value={order.installmentAmount} currency={currency} variant="heading-xxxl" />
        <TextTime
          value={order.createTime}
          leftText={t('Partivo_application_time') + t('common_label_sep')}
          variant="body-sm"
          color="text-sec"
        />
      </VStack>
      <Divider />
      <AmountItem
        label={t('Partivo_processing_fee')}
        value={order.totalFeeAmount}
        currency={currency}
      />
      <ListItem
        label={t('Partivo_total_num')}
        value={order.term === undefined ? '' : order.term + t('Partivo_months')}
      />
      <ListItem label={t('Partivo_credit_card_number')} value={order.displayCardNumber} />
      <TimeItem label={t('Partivo_installment_time')} value={order.createTime} showTime />
    </Box>
  );
}

function Instalments({ order, currency }: OrderProps) {
  const { t } = useLocalization();
  // The order's term is the number of instalments, and is renamed to count because each row of the
  // plan has a term of its own, which is its position.
  const { firstTermStatus, firstPostDate, totalFeeAmount, installPlanDTOS, term: count } = order;
  // For the third of twelve instalments, val1 is 3 and val2 is 12. A missing number leaves its
  // place blank instead of printing "undefined".
  const nameOf = (term: string | number = '') =>
    `${t('Partivo_principal')} ${t('Partivo_detail_months', { val1: term, val2: count ?? '' })}`;
  // The fee comes first and takes its state and date from the order's own fields, not from the
  // plan. Each row of the plan brings the divider above it, so none is left over at the end, and
  // an empty plan shows the fee alone. The index serves as key just where a row has no term.
  return (
    <Box card style={styles.card}>
      <Instalment
        name={t('Partivo_processing_fee2')}
        isSettled={firstTermStatus === 'Y'}
        date={firstPostDate}
        amount={totalFeeAmount}
        currency={currency}
      />
      {installPlanDTOS.map(({ term, termStatus, termPostDate, termAmount }, index) => (
        <Fragment key={term ?? index}>
          <Divider />
          <Instalment
            name={nameOf(term)}
            isSettled={termStatus === 'Y'}
            date={termPostDate}
            amount={termAmount}
            currency={currency}
          />
        </Fragment>
      ))}
    </Box>
  );
}

/**
 * The caller has already turned the status into a boolean: 'Y' is settled, and anything else, a
 * missing status included, is not.
 */
type InstalmentProps = Pick<OrderProps, 'currency'> & {
  name: string;
  isSettled: boolean;
  date: string | undefined;
  amount: ServerAmount | undefined;
};

/**
 * Badge and label both follow from isSettled, so colour and wording change together.
 */
function Instalment({ name, isSettled, date, amount, currency }: InstalmentProps) {
  const { t } = useLocalization();
  return (
    <HStack style={styles.instalment}>
      <VStack style={styles.texts}>
        <HStack style={styles.name}>
          <Text variant="subtitle-sm">{name}</Text>
          <SettledBadge
            settled={isSettled}
            label={t(isSettled ? 'Partivo_status_title1' : 'Partivo_status_title0')}
          />
        </HStack>
        <TextTime value={date} variant="body-sm" color="text-sec" />
      </VStack>
      <KnownAmount value={amount} currency={currency} variant="subtitle-sm" />
    </HStack>
  );
}

/**
 * The texts take the width that the amount leaves, which keeps the amounts at the right edge. A
 * long name pushes the badge onto a new line instead of squeezing it.
 */
const styles = StyleSheet.create({
  page: { gap: 12, paddingVertical: 16 },
  card: { paddingVertical: 8 },
  total: { gap: 4, paddingTop: 8, paddingBottom: 16 },
  instalment: { alignItems: 'center', gap: 12, paddingVertical: 12 },
  texts: { flex: 1, gap: 4 },
  name: { flexWrap: 'wrap', alignItems: 'center', gap: 8 },
});
