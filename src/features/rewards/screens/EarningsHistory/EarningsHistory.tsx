/*
 * Shows the redeemable miles of a card above a paged list of what it has earned and spent. The
 * outer component decides once whether the co-brand look applies and hands that down, so header,
 * rows and dialogs agree. Postings loads the pages and owns the opened posting; a tapped row comes
 * back to it through onOpen and leads to one of two dialogs. The footer adds a note once the
 * loaded postings reach back far enough.
 */
import { type ReactNode, useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isKestraEnabled } from '@/engine/configuration/productFlags';
import { useAppConfig } from '@/engine/configuration/useAppConfig';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { readDate } from '@/engine/utilities/readDate';
import { today } from '@/engine/utilities/singaporeClock';
import { useLocalization, usePagedList, useRequestToast } from '@/hooks';
import {
  Button,
  CenterModal,
  FlatList,
  HStack,
  RefreshControl,
  Spinner,
  Text,
  useDialog,
} from '@/kit';
import { PagedListEmpty } from '@/kit/display/PagedListEmpty';
import { PagedListEnd } from '@/kit/display/PagedListEnd';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { joinNew } from '@/services/requests/pagedList';
import { fetchRewardHistory, type RewardPosting } from '../../api';
import { availableMiles } from '../../availableMiles';
import { CobrandHeader } from '../../components/CobrandHeader';
import { OfRewardedCard } from '../../components/OfRewardedCard';
import { RewardsBackdrop } from '../../components/RewardsBackdrop';
import { useCardRewards } from '../../useCardRewards';
import { type CobrandPosting, cobrandPosting } from './cobrandPosting';
import { EarningsHistoryItem } from './EarningsHistoryItem';
import { MorvexCashbackDialog, PostingDialog } from './postingDialogs';
import { isMoney } from './postings';

const PAGE_SIZE = 10;
/** The server keeps no older postings. */
const MOST_YEARS = 3;

/**
 * Made once outside the component, so the list is given the same merge function on each render.
 */
const withFurther = joinNew<RewardPosting>();

type EarningsHistoryProps = RouteScreenProps<'EarningsHistory'>;

/** What a card has earned, and what became of it. */
export function EarningsHistory({ navigation }: EarningsHistoryProps) {
  const { t } = useLocalization();
  const { programme } = useCardRewards();
  // Needs both the product flag and the co-brand programme; with either missing the standard look
  // is used.
  const isKestra = isKestraEnabled() && programme === 'MORVEX_CASHBACK';
  // A layout effect runs before the screen is painted, so the navigator's header doesn't flash
  // above the co-brand one.
  useLayoutEffect(() => {
    navigation.setOptions({ headerShown: !isKestra });
  }, [isKestra, navigation]);

  return (
    <View style={styles.page}>
      {isKestra ? (
        <CobrandHeader
          title={t('card_overview_Earnings_history')}
          onBack={() => navigation.goBack()}
        />
      ) : (
        <RewardsBackdrop />
      )}
      <OfRewardedCard>
        {(card) => <Postings card={card} isKestra={isKestra} navigation={navigation} />}
      </OfRewardedCard>
    </View>
  );
}

type PostingsProps = Pick<EarningsHistoryProps, 'navigation'> & {
  /**
   * The card is settled before this component is drawn, so the requests below needn't deal with a
   * missing one.
   */
  card: CreditCardRecord;
  isKestra: boolean;
};

function Postings({ card, isKestra, navigation }: PostingsProps) {
  const { post } = useRequestToast();
  const { showDialog } = useDialog();
  const { statistics } = useCardRewards();
  const currency = statistics?.currency;
  // Holds the converted posting while the co-brand modal is open; undefined means closed.
  const [opened, setOpened] = useState<CobrandPosting>();
  // After a page fails, reaching the end of the list sends no further request until the user
  // retries; the pages already loaded stay.
  const history = usePagedList({
    pageSize: PAGE_SIZE,
    stopsAtFailure: true,
    merge: withFurther,
    fetchPage: async (pageNum, pageSize) => {
      const { listData, pageCount } = await fetchRewardHistory(post, card, { pageNum, pageSize });
      // The server counts pages but the list counts records: 3 pages of 10 make a total of 30.
      // This is an upper bound, as the last page may be short. An unknown count stays undefined,
      // because multiplying it would give NaN.
      const total = pageCount === undefined ? undefined : pageCount * pageSize;
      return { records: listData, total };
    },
  });
  const { list } = history;

  const open = (posting: RewardPosting) => {
    // The co-brand modal is for amounts of money alone. A posting counted in something else, such
    // as points, opens the shared dialog even on a co-brand card.
    if (isKestra && isMoney(posting)) return setOpened(cobrandPosting(posting));
    showDialog({
      title: posting.title,
      content: <PostingDialog posting={posting} currency={currency} />,
      hideConfirm: true,
      hideCancelText: true,
      showCloseButton: true,
      closeOnOverlayClick: true,
    });
  };

  return (
    <>
      <RedeemableMiles onRedeem={() => navigation.navigate('RedemptionMiles')} />
      <FlatList
        data={list}
        keyExtractor={(_, index) => String(index)}
        renderItem={({ item }) => (
          <EarningsHistoryItem
            posting={item}
            currency={currency}
            isKestra={isKestra}
            onOpen={open}
          />
        )}
        refreshControl={
          <RefreshControl refreshing={history.refreshing} onRefresh={history.refresh} />
        }
        {...history.scrolling}
        ListEmptyComponent={
          <PagedListEmpty pages={history} placeholder={<Spinner style={styles.firstLoad} />} />
        }
        ListFooterComponent={
          list.length > 0 ? (
            <End last={list.at(-1)}>
              <PagedListEnd isPlain pages={history} />
            </End>
          ) : null
        }
        style={styles.page}
      />
      <CenterModal
        visible={opened !== undefined}
        title={opened?.title}
        onClose={() => setOpened(undefined)}
      >
        {opened && <MorvexCashbackDialog posting={opened} currency={currency} />}
      </CenterModal>
    </>
  );
}

/**
 * Stands outside the list, so the balance stays in view while the postings scroll and is there
 * even when the list is empty.
 */
function RedeemableMiles({ onRedeem }: { onRedeem: () => void }) {
  const { t } = useLocalization();
  const miles = useAppSelector(({ user }) => availableMiles(user));
  // The least that can be redeemed. With a multiple of 5000 the button is disabled at 4999 miles
  // and enabled at 5000.
  const multiple = useAppConfig((config) => config.loyaltyConversionMultiple);
  // A balance of zero or less hides the whole block, button included.
  if (miles <= 0) return null;

  return (
    <HStack style={styles.miles}>
      <View style={styles.shrinking}>
        <Text color="text-sec">{t('Earnings_history_Redeemable_miles')}</Text>
        <Text variant="heading-xl">{miles}</Text>
      </View>
      <Button variant="primary" size="sm" disabled={miles < multiple} onPress={onRedeem}>
        {t('Earnings_history_Redemption_miles')}
      </Button>
    </HStack>
  );
}

/**
 * Wraps the paging footer and is drawn only when the list has rows, so last is then the final
 * posting loaded so far.
 */
function End({ last, children }: { last: RewardPosting | undefined; children: ReactNode }) {
  const { t } = useLocalization();
  // Strictly before the limit: a posting exactly at it doesn't bring up the note. Without a
  // readable date the result is undefined and the note stays away too.
  const isOldest = readDate(last?.postDate)?.isBefore(today().subtract(MOST_YEARS, 'year'));
  return (
    <View style={styles.end}>
      {children}
      {isOldest && (
        <Text color="#919DA4" textAlign="center">
          {t('Earnings_history_At_most')}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  miles: {
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    paddingHorizontal: 16,
    paddingTop: 16,
    paddingBottom: 8,
  },
  shrinking: { flexShrink: 1 },
  firstLoad: { marginTop: 80 },
  end: { height: 70, justifyContent: 'center' },
});
