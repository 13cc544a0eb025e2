/*
 * Loads the repayment plan of one loan order and draws a row for its fee and for each term. The
 * order id is the key of the load, and instalmentRows turns the answer into sorted, summed rows,
 * which leaves only wording and layout here. Two skeletons stand in while it loads; a failure or a
 * plan without rows renders nothing.
 */
import { Fragment } from 'react';
import { StyleSheet } from 'react-native';
import { useLoad, useLocalization } from '@/hooks';
import { Box, Divider, HStack, Skeleton, Text, VStack } from '@/kit';
import { KnownAmount } from '@/kit/display/KnownAmount';
import { fetchLoanPlan } from '../../api';
import { SettledBadge } from '../../offers/SettledBadge';
import { type InstalmentRow, instalmentRows } from './instalmentRows';

/** How far the loan is repaid that a payment belongs to. */
export function FundraInstalmentSection({ orderId }: { orderId: string }) {
  const plan = useLoad((post) => fetchLoanPlan(post, orderId), { key: orderId });
  // Failure is tested first, because a failed load may have no data either and would otherwise
  // show skeletons for good.
  if (plan.hasFailed) return null;
  if (plan.isLoading || !plan.data) {
    return (
      <Box card style={styles.loading}>
        <Skeleton />
        <Skeleton />
      </Box>
    );
  }

  // Only the fee row lacks a term, so 'fee' can serve as its key. Terms are keyed by number.
  const rows = instalmentRows(plan.data);
  if (rows.length === 0) return null;
  return (
    <Box card style={styles.card}>
      {rows.map((row, index) => (
        <Fragment key={row.term ?? 'fee'}>
          {index > 0 && <Divider />}
          <Instalment row={row} />
        </Fragment>
      ))}
    </Box>
  );
}

function Instalment({ row }: { row: InstalmentRow }) {
  const { t } = useLocalization();
  // Compared with undefined, not by truthiness: instalmentRows gives 0 to a plan without a term
  // number, and that must still read as a term.
  const title =
    row.term === undefined
      ? t('fundra_instalment_fee')
      : t('fundra_instalment_term', { n: row.term, m: row.totalTerm });
  return (
    <HStack style={styles.row}>
      <VStack style={styles.texts}>
        <HStack style={styles.title}>
          <Text variant="subtitle-sm">{title}</Text>
          <SettledBadge
            settled={row.isSettled}
            label={t(row.isSettled ? 'fundra_instalment_settled' : 'fundra_instalment_ongoing')}
          />
        </HStack>
        {row.date && (
          <Text variant="body-sm" color="text-sec">
            {t('fundra_instalment_due', { date: row.date })}
          </Text>
        )}
      </VStack>
      <KnownAmount value={row.amount} currency="SGD" variant="subtitle-sm" />
    </HStack>
  );
}

const styles = StyleSheet.create({
  loading: { gap: 12, paddingVertical: 16 },
  card: { paddingVertical: 4 },
  row: { alignItems: 'center', gap: 12, paddingVertical: 12 },
  texts: { flex: 1, gap: 4 },
  title: { alignItems: 'center', flexWrap: 'wrap', gap: 8 },
});
