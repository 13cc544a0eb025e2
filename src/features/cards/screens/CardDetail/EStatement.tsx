/*
 * Shows a card's transactions in two tabs: those not yet billed, loaded page by page, and the last
 * statement. Both tabs live in one scrolling list, whose header also carries the card information
 * passed in by the caller. The last bill period comes from the store, while the start of the
 * unbilled period is learnt from the transaction answers. The caller owns the refreshing state;
 * when it turns true, the pages and the statement periods are loaded again.
 */
import { type ReactElement, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import type {
  CreditCardRecord,
  StatementTransactionRecord,
} from '@/engine/store/records/cardRecords';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { readDate } from '@/engine/utilities/readDate';
import { useLocalization, useRequestToast } from '@/hooks';
import { RefreshControl, TabGroup, Text, View } from '@/kit';
import { EmptyStatusPage } from '@/kit/display/EmptyStatus';
import { LoadedPage } from '@/kit/display/LoadedPage';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { fetchUnbilledTransactions } from '../../api';
import { TimeQuantum } from '../../components/TimeQuantum';
import { TransactionLine } from '../../components/TransactionLine';
import { TransactionSections } from '../../components/TransactionSections';
import { useStatementPeriods } from '../../statementPeriods';
import { isPosted } from '../../statementRules';
import { useTransactionPages } from '../../useTransactionPages';
import { LastStatement } from './LastStatement';

/**
 * Both values are positions in the array of tabs below and have to change together with its order.
 */
const UNBILLED = 0;
const BILLED = 1;

type EStatementProps = Pick<RouteScreenProps<'CardDetail'>, 'navigation' | 'route'> & {
  card: CreditCardRecord;
  isRefreshing: boolean;
  onRefresh: () => void;
  /** Scrolls along above the statements. */
  cardInfoComponent: ReactElement;
};

/** What was paid with a card since its last statement, and that statement. */
export function EStatement({
  navigation,
  route,
  card,
  isRefreshing,
  onRefresh,
  cardInfoComponent,
}: EStatementProps) {
  const { t } = useLocalization();
  const { post } = useRequestToast();
  const lastBillPeriod = useAppSelector(({ creditCard }) => creditCard.lastBillPeriod);
  // The route parameter chooses the tab on first render only; a later change of it doesn't move
  // the user to another tab.
  const [tab, setTab] = useState(route.params?.billTab === 'billed' ? BILLED : UNBILLED);
  const [periodStart, setPeriodStart] = useState<string>();
  const { customerCardInfoId } = card;
  const periods = useStatementPeriods(customerCardInfoId);
  const pages = useTransactionPages(async (page) => {
    const answer = await fetchUnbilledTransactions(post, customerCardInfoId, page);
    // An answer without a statement date leaves the one already known, so a further page can't
    // blank the dates above the list.
    if (answer.extraInfo?.statementDate) setPeriodStart(answer.extraInfo.statementDate);
    return answer;
  });

  // An effect event sees the pages and periods of the latest render, so the effect below can
  // depend on isRefreshing alone and doesn't reload whenever these objects change.
  const reload = useEffectEvent(() => {
    pages.refresh();
    periods.refresh();
  });
  useEffect(() => {
    // Acts when refreshing begins and does nothing when it ends. Nothing here reports back when
    // the reloads are done, so the end of refreshing is up to the caller.
    if (isRefreshing) reload();
  }, [isRefreshing]);

  // The statement tab hides the transaction lines but keeps the list mounted, because its header
  // holds the tabs and the statement itself. For the unbilled dates, the last statement date is
  // the day before the period starts: a start on 15 March gives 14 March. If the store has no bill
  // period, the load of the periods is shown, and the empty page once it has succeeded.
  return (
    <TransactionSections
      pages={pages}
      hidden={tab === BILLED}
      refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={onRefresh} />}
      renderLine={(line) => <UnbilledLine line={line} />}
      header={
        <View>
          {cardInfoComponent}
          <TabGroup
            type="equal"
            tabs={[t('statement__unbilled'), t('statement__billed')]}
            activeIndex={tab}
            onTabPress={setTab}
            style={styles.tabs}
          />
          <View style={styles.dates}>
            {tab === UNBILLED ? (
              <TimeQuantum lastStatementDate={readDate(periodStart)?.subtract(1, 'day')} />
            ) : (
              <TimeQuantum
                lastStatementDate={lastBillPeriod?.lastStatementDate}
                statementDate={lastBillPeriod?.statementDate}
                textAlign="right"
              />
            )}
          </View>
          {tab === BILLED &&
            (lastBillPeriod ? (
              <LastStatement period={lastBillPeriod} navigation={navigation} />
            ) : (
              <LoadedPage load={periods}>{() => <EmptyStatusPage />}</LoadedPage>
            ))}
        </View>
      }
    />
  );
}

function UnbilledLine({ line }: { line: StatementTransactionRecord }) {
  // C marks a credit. The neutral merchant colour is kept for D, so a line with any other
  // indicator, or none, gets the success colour without counting as a credit. An empty country
  // name also falls back to the dashes, because || treats an empty string as missing.
  return (
    <TransactionLine
      line={line}
      isCredit={line.debitCreditIndcator === 'C'}
      merchantColor={line.debitCreditIndcator === 'D' ? 'text-default' : 'text-success'}
      cardNo={line.displayCardNo}
      place={line.countryName || '--'}
      maxLines={2}
      note={
        <Text variant="body-sm" color="text-sec">
          {isPosted(line) ? 'Posted' : 'Pending'}
        </Text>
      }
    />
  );
}

const styles = StyleSheet.create({
  tabs: { marginTop: 8 },
  dates: { paddingHorizontal: 16, paddingTop: 8 },
});
