import { useEffect, useState } from 'react';
import { View } from 'react-native';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { useVirtualAccountInfo } from '@/engine/user/useVirtualAccountInfo';
import { currencyOf } from '../../offers/needsTopUp';
import { CircularProgressView } from './CircularProgressView';

/** The account's figures may be on their way; the ring waits so long for them. */
const WAIT_MS = 600;

/** What a card can still spend, with the account that it is linked to. */
export function CircularProgress({ cardInfo }: { cardInfo: CreditCardRecord | undefined }) {
  const accounts = useVirtualAccountInfo();
  const account =
    cardInfo && Number(cardInfo.vaBinding) === 1 ? accounts[currencyOf(cardInfo)] : undefined;
  const isReady = Number(cardInfo?.vaBinding) !== 1 || account?.balance !== undefined;
  const hasWaited = useHasWaited(isReady);

  if (!cardInfo) return null;
  if (!isReady && !hasWaited) return <View style={{ height: 150 }} />;
  return (
    <CircularProgressView
      currencyBalanceView={cardInfo.currencyBalanceView || 0}
      vaAvailableBalance={Number(account?.availableBalance) || 0}
      vaBalance={Number(account?.balance) || 0}
      creditLimit={Number(cardInfo.creditLimit) || 0}
      currency={cardInfo.currency}
      animationKey={cardInfo.customerCardInfoId}
    />
  );
}

function useHasWaited(isReady: boolean): boolean {
  const [hasWaited, setHasWaited] = useState(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the wait starts over with each change.
  useEffect(() => {
    const timer = setTimeout(() => setHasWaited(true), WAIT_MS);
    return () => clearTimeout(timer);
  }, [isReady]);
  return hasWaited;
}
