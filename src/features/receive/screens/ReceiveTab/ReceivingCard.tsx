import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { CardName } from '@/features/cards/offers/CardName';

/** A card by its product and the end of its number, once it has one. */
export function ReceivingCard({ card }: { card: CreditCardRecord }) {
  const { cardProductName, dispalyCardNo = card.dispalyCardNo2, vaBinding } = card;
  const title = cardProductName + (dispalyCardNo && `(${dispalyCardNo.slice(-4)})`);
  return <CardName title={title} isLinked={Boolean(vaBinding)} />;
}
