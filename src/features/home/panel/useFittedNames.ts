import { useState } from 'react';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { fitCardName, shortenCardName } from './fitCardName';

type Names = Readonly<Record<number, string>>;

const lastFourDigits = ({ dispalyCardNo2 }: CreditCardRecord) => (dispalyCardNo2 ?? '').slice(-4);

/**
 * The names under which cards are listed. Each is fitted to two lines once it has been laid out, and
 * holds until other cards, their marks or another width make all of them anew.
 */
export function useFittedNames(cards: readonly CreditCardRecord[], width: number) {
  const signature = JSON.stringify([
    width,
    ...cards.map((card) => [
      card.customerCardInfoId,
      card.cardProductName,
      card.dispalyCardNo2,
      // What stands beside the name takes room from it.
      card.cardActivateFlag,
      card.cardBlockFlag,
      card.vaBinding,
    ]),
  ]);
  const [fitted, setFitted] = useState<{ signature: string; names: Names }>({
    signature,
    names: {},
  });
  const names = fitted.signature === signature ? fitted.names : {};

  const nameOf = (card: CreditCardRecord) => names[card.customerCardInfoId] ?? card.cardProductName;

  const fitName = (card: CreditCardRecord, lines: readonly string[]) => {
    const shownName = nameOf(card);
    const digits = lastFourDigits(card);
    // A card that is still being made has no digits.
    const isFitted = digits ? shownName.includes(digits) : shownName !== card.cardProductName;
    if (lines.length <= 2 && (isFitted || !digits)) return;
    const name = isFitted
      ? shortenCardName(shownName, digits)
      : fitCardName(shownName, lines, digits);
    if (name === shownName) return;
    setFitted((current) => ({
      signature,
      names: {
        ...(current.signature === signature && current.names),
        [card.customerCardInfoId]: name,
      },
    }));
  };

  return { nameOf, fitName };
}
