/*
 * Lists the challenges with a running countdown and opens one for review when it is tapped. One
 * clock value drives both the cards and the check for expiry. Three small hooks watch the list:
 * two refresh it silently, when the screen regains focus and when a challenge runs out of time,
 * and the third reports each time the list comes into view.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { FlatList, RefreshControl, View } from '@/kit';
import { EmptyStatusPage, LoadingSkeleton } from '@/kit/display/EmptyStatus';
import { LoadFailedPage } from '@/kit/display/LoadedPage';
import { PagedListEnd } from '@/kit/display/PagedListEnd';
import { trackThreeDSOob } from '@/tracking/trackThreeDSOob';
import { secondsLeft } from '../controller/remaining';
import { isPending } from '../history/listState';
import { type ListedChallenge, useVerificationList } from '../history/useVerificationList';
import { VerificationCard } from '../history/VerificationCard';
import { useNow } from '../useNow';
import { getThreeDSController } from './getThreeDSController';

const TICK_MS = 1000;

export type VerificationListProps = {
  /** The list is the one in front. */
  active: boolean;
};

/** The customer's online payments: those that wait for approval, and how the others ended. */
export function VerificationList({ active }: VerificationListProps) {
  const { items, loading, hasFailed, silent, ...challenges } = useVerificationList();
  const isFocused = useIsFocused();
  // The clock ticks each second only while something is pending; otherwise it gets null for an
  // interval.
  const nowMs = useNow(items.some(isPending) ? TICK_MS : null, items);
  useRefreshOnReturn(isFocused, silent);
  useRefreshAtExpiry(items, nowMs, silent);
  // Being in front isn't enough: a view counts once loading has ended without failure, so the
  // number reported comes from a loaded list.
  useReportOfView(active && isFocused && !loading && !hasFailed, items);

  // Reads the clock at the tap, as nowMs may lag behind it by most of a second.
  const review = (item: ListedChallenge) => {
    trackThreeDSOob('notificationCenterClickPendingTransaction', {
      challenge_id: item.challengeId,
      remaining_seconds: secondsLeft(item.anchor, Date.now()),
    });
    void getThreeDSController().openChallenge(item.challengeId, 'list');
  };

  // Used only while there are no items. Loading goes first, then failure, so an empty list is
  // announced only after a successful answer.
  const renderEmptyList = () => {
    if (loading) return <LoadingSkeleton lines={8} />;
    if (hasFailed) return <LoadFailedPage onRetry={challenges.reload} />;
    return <EmptyStatusPage intlKey="threeds_list_empty" subtitleKey="threeds_list_empty_desc" />;
  };

  // The items stay the same array between ticks, so extraData is what makes the rows render with
  // the new time.
  return (
    <FlatList
      data={items}
      extraData={nowMs}
      keyExtractor={({ challengeId }) => challengeId}
      renderItem={({ item }) => (
        <VerificationCard
          item={item}
          anchor={item.anchor}
          nowMs={nowMs}
          onReview={() => review(item)}
        />
      )}
      refreshControl={
        <RefreshControl refreshing={challenges.refreshing} onRefresh={challenges.refresh} />
      }
      {...challenges.scrolling}
      onEndReachedThreshold={0.3}
      // The list gives its direct child a style of its own.
      ListEmptyComponent={<View>{renderEmptyList()}</View>}
      ListFooterComponent={<PagedListEnd isPlain pages={challenges} />}
      style={styles.page}
      contentContainerStyle={items.length > 0 && styles.cards}
    />
  );
}

/** Somebody who comes back may have approved a payment meanwhile. */
function useRefreshOnReturn(isFocused: boolean, refresh: () => void): void {
  // Starts as false, so the first focus doesn't refresh on top of the initial load.
  const wasFocused = useRef(false);
  useEffect(() => {
    if (!isFocused) return;
    if (wasFocused.current) refresh();
    wasFocused.current = true;
  }, [isFocused, refresh]);
}

/** Asks once how a challenge ended whose time is up. */
function useRefreshAtExpiry(
  items: readonly ListedChallenge[],
  nowMs: number,
  refresh: () => void,
): void {
  // Remembers ids for as long as the list is mounted. Without it, a challenge that the server
  // still calls pending at zero seconds would cause a refresh at every tick.
  const handledIds = useRef(new Set<string>());
  useEffect(() => {
    const expired = items
      .filter((item) => isPending(item) && secondsLeft(item.anchor, nowMs) === 0)
      .filter(({ challengeId }) => !handledIds.current.has(challengeId));
    if (expired.length === 0) return;
    // Marked before the refresh, whose new items run this effect again. Challenges that expire at
    // the same tick share one refresh.
    for (const { challengeId } of expired) handledIds.current.add(challengeId);
    refresh();
  }, [items, nowMs, refresh]);
}

function useReportOfView(isShown: boolean, items: readonly ListedChallenge[]): void {
  // Sees the items of the latest render, while the effect below depends on isShown alone. Changes
  // to a list already on show therefore aren't reported as new views.
  const report = useEffectEvent(() => {
    const pending_count = items.filter(isPending).length;
    trackThreeDSOob('notificationCenterVerificationTabView', { pending_count });
    if (items.length === 0) trackThreeDSOob('notificationCenterEmptyStateView');
  });
  useEffect(() => {
    if (isShown) report();
  }, [isShown]);
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  cards: { padding: 16, gap: 12 },
});
