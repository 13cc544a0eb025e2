import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { useVirtualAccountInfo } from '@/engine/user/useVirtualAccountInfo';
import { useLoad, useRefreshOperations } from '@/hooks';
import { KnownAmount } from '@/kit/display/KnownAmount';
import { availableAmount } from '@/services/shared-data/availableAmount';

/** What can be spent with a card. */
export function AvailableAmount({ card }: { card: CreditCardRecord }) {
  const accounts = useVirtualAccountInfo();
  const { joinVALimit } = useRefreshOperations();
  const available = availableAmount(card, accounts);
  // Where a link led past the screens that load the account that the card is linked to.
  useLoad(async () => (Number.isNaN(available) ? joinVALimit() : undefined), {
    key: card.customerCardInfoId,
  });
  return <KnownAmount value={available} currency={card.currency} variant="subtitle-sm" />;
}
