/*
 * Loads the latest transactions of the current currency and picks one of four outcomes: nothing at
 * all, a retry block, the rows, or a note that there are none. The section stays away while a
 * first load runs, so no empty heading flashes up.
 */
import { StyleSheet } from 'react-native';
import { routeNavigate } from '@/engine/navigation/navigationRef';
import { CONSENT } from '@/engine/store/records/accountRecords';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { useLoad, useLocalization } from '@/hooks';
import { ChevronRightIcon, HStack, Text, VStack } from '@/kit';
import { EmptyStatusBlock } from '@/kit/display/EmptyStatus';
import { LoadFailedBlock } from '@/kit/display/LoadFailedBlock';
import { DimmingPressable } from '@/kit/layout/DimmingPressable';
import { fetchTransactions } from '../api';
import { TransactionRow } from '../history/TransactionRow';
import { TipsComponent } from '../offers/TipsComponent';

/**
 * Serves as the page size of the request and as the limit when drawing, so a longer answer still
 * shows three rows.
 */
const SHOWN = 3;

/** The last movements on the account. Whoever uses the account already doesn't read that there are none. */
export function RecentTransactions() {
  const { t } = useLocalization();
  const currency = useAppSelector(({ global }) => global.defaultCurrency);
  // One accepted agreement is enough to end this. An empty agreement list counts as a newcomer,
  // since every holds for no elements.
  const isNewcomer = useAppSelector(({ user }) =>
    user.userAgreementList.every(({ expirationFlag }) => expirationFlag !== CONSENT.accepted),
  );
  const { data, hasFailed, refresh } = useLoad(
    (post) => fetchTransactions(post, { currency, pageNum: 1, pageSize: SHOWN }),
    { on: 'focus', key: currency },
  );
  const hasSome = data !== undefined && data.length > 0;
  // An empty answer is thus shown to newcomers and hidden from others, while a failure is shown to
  // both. With data still undefined and no failure, all three conditions hold and nothing is
  // drawn.
  if (!hasSome && !hasFailed && !(data && isNewcomer)) return null;

  // A failure takes precedence over rows from an earlier load, yet the link to the full list stays
  // as long as such rows exist.
  return (
    <VStack style={styles.section}>
      <HStack style={styles.heading}>
        <Text variant="heading-xs">{t('virtual_transactions')}</Text>
        {hasSome && (
          <DimmingPressable
            hitSlop={12}
            onPress={() => routeNavigate('TessaryTransaction')}
            style={styles.all}
          >
            <Text variant="body-md" color="text-link">
              {t('va_view_all')}
            </Text>
            <ChevronRightIcon width={16} color="icon-brand" />
          </DimmingPressable>
        )}
      </HStack>
      {hasFailed ? (
        <LoadFailedBlock onRetry={refresh} />
      ) : (
        <>
          <TipsComponent tips={t('va_index_tips')} />
          {data?.slice(0, SHOWN).map((item, index) => (
            <TransactionRow key={item.orderNumber ?? index} item={item} />
          ))}
          {!hasSome && <EmptyStatusBlock type="no-data" size="sm" />}
        </>
      )}
    </VStack>
  );
}

const styles = StyleSheet.create({
  section: { gap: 8 },
  heading: { alignItems: 'center', justifyContent: 'space-between' },
  all: { flexDirection: 'row', alignItems: 'center' },
});
