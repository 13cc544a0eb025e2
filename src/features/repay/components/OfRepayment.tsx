import type { ReactNode } from 'react';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import type { ServerAmount } from '@/engine/store/records/currency';
import { OfSelectedCard } from '@/features/cards/offers/OfSelectedCard';
import { readAmount } from '../repaymentRules';
import { NothingToRepay } from './NothingToRepay';

type OfRepaymentProps = {
  /** As the route has it: a link can only give a text, or none. */
  amount: ServerAmount | undefined;
  children: (card: CreditCardRecord, amount: number) => ReactNode;
};

/** A page that pays an amount to the selected card; without an amount it leads to the choice of one. */
export function OfRepayment({ amount, children }: OfRepaymentProps) {
  const sum = readAmount(amount);
  return (
    <OfSelectedCard>
      {(card) => (sum > 0 ? children(card, sum) : <NothingToRepay />)}
    </OfSelectedCard>
  );
}
