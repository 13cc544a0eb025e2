import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { useVirtualAccountInfo } from '@/engine/user/useVirtualAccountInfo';
import { KnownAmount } from '@/kit/display/KnownAmount';
import { availableAmount } from '@/services/shared-data/availableAmount';

/** What can be spent with a card. */
export function AvailableAmount({ card }: { card: CreditCardRecord }) {
  const accounts = useVirtualAccountInfo();
  return (
    <KnownAmount
      value={availableAmount(card, accounts)}
      currency={card.currency}
      variant="subtitle-sm"
    />
  );
}
