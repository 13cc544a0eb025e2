import type { CreditCardRecord } from '@/engine/store/records/cardRecords';

const LONGEST_NAME = 21;

type NamedCard = Pick<CreditCardRecord, 'cardProductName' | 'dispalyCardNo2'>;

/** Names a card that pays, by its product and the end of its number. */
export function getPaymentAccount(card: NamedCard | undefined): string {
  if (!card) return '';
  const { cardProductName: name, dispalyCardNo2: number } = card;
  const shortName = name.length > LONGEST_NAME ? `${name.slice(0, LONGEST_NAME)}...` : name;
  return `${shortName}(${number.slice(-4)})`;
}
