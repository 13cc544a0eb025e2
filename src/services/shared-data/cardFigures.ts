import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { createObservable } from '@/engine/utilities/createObservable';

type Card = Pick<CreditCardRecord, 'customerCardInfoId'>;

/** So many times money has moved on a card, as far as this phone knows. */
const changes = createObservable(0);

/** How many of them the figures of a card take into account. */
const included = new Map<number, number>();

/**
 * Says that what is known of the cards' money is no longer true, as after a payment. Cards share their
 * credit line, so it counts for all of them.
 */
export function markCardsChanged(): void {
  changes.set(changes.get() + 1);
}

/** For a page that shows more than figures, to tell whether it still holds. */
export const countCardChanges = changes.get;
export const subscribeCardChanges = changes.subscribe;

export function noteFiguresAsked({ customerCardInfoId }: Card): void {
  included.set(customerCardInfoId, changes.get());
}

export function noteFiguresFailed({ customerCardInfoId }: Card): void {
  included.delete(customerCardInfoId);
}

/** Figures that were kept since an earlier start are old too. */
export const areFiguresOld = ({ customerCardInfoId }: Card) =>
  included.get(customerCardInfoId) !== changes.get();
