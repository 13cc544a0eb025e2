import { useIsFocused } from '@react-navigation/native';
import { type ReactNode, useSyncExternalStore } from 'react';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { NoCardSelected } from '@/features/cards/offers/NoCardSelected';
import { useCardOfScreen } from '@/features/cards/offers/useCardOfScreen';
import { useLoad } from '@/hooks';
import { EmptyStatusPage } from '@/kit/display/EmptyStatus';
import { LoadedPage } from '@/kit/display/LoadedPage';
import { rewardedCardId } from '@/services/shared-data/storeRewards';
import { loadRewards } from '../rewardData';
import { useCardRewards } from '../useCardRewards';

/**
 * What a screen shows of its card, once its rewards are there. A link may open it before there is a card,
 * and a push may open the rewards of another above it: they are never taken for its own.
 */
export function OfRewardedCard({ children }: { children: (card: CreditCardRecord) => ReactNode }) {
  const card = useCardOfScreen();
  const { programme } = useCardRewards();
  const rewardedId = useSyncExternalStore(rewardedCardId.subscribe, rewardedCardId.get);
  if (!card) return <NoCardSelected />;
  if (programme && rewardedId === card.customerCardInfoId) return children(card);
  return <RewardsLoad key={card.customerCardInfoId} card={card} />;
}

function RewardsLoad({ card }: { card: CreditCardRecord }) {
  // Behind another screen they might take the place of what that one shows.
  const load = useLoad((post) => loadRewards(post, card), { on: 'focus' });
  const isFocused = useIsFocused();
  return (
    <LoadedPage load={{ ...load, isLoading: load.isRunning || !isFocused }}>
      {/* Once they are there, the screen shows them in place of this. */}
      {() => <EmptyStatusPage />}
    </LoadedPage>
  );
}
