import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { type CreditCardRecord, currencyOf } from '@/engine/store/records/cardRecords';
import { useVirtualAccountInfo } from '@/engine/user/useVirtualAccountInfo';
import { amountNumber } from '@/engine/utilities/amounts';
import { accountAmount } from '@/services/shared-data/accountAmount';
import { CircularProgressView } from './CircularProgressView';

/** The account's figures may be on their way; the ring waits so long for them. */
const WAIT_MS = 600;

/** What a card can still spend, with the account that it is linked to. */
export function CircularProgress({ cardInfo }: { cardInfo: CreditCardRecord | undefined }) {
  const accounts = useVirtualAccountInfo();
  // A card without an account spends on credit alone.
  const account =
    cardInfo && Number(cardInfo.vaBinding) === 1 ? accounts[currencyOf(cardInfo)] : null;
  const balance = accountAmount(account, 'balance');
  const isReady = balance !== undefined;
  const hasWaited = useHasWaited(isReady);

  if (!cardInfo) return null;
  if (!isReady && !hasWaited) return <View style={{ height: 150 }} />;
  return (
    <CircularProgressView
      currencyBalanceView={amountNumber(cardInfo.currencyBalanceView)}
      vaAvailableBalance={amountNumber(accountAmount(account, 'availableBalance'))}
      vaBalance={amountNumber(balance)}
      creditLimit={amountNumber(cardInfo.creditLimit)}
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
