/*
 * Shows its children at once if the store has a list of programmes, and otherwise loads that list
 * first.
 */
import type { ReactNode } from 'react';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { useLoad } from '@/hooks';
import { LoadedPage } from '@/kit/display/LoadedPage';
import { refreshChangeRules } from '../rewardData';

type WithProgrammesProps = { card: CreditCardRecord; children: ReactNode };

/** For pages that need the card's programmes. The overview has loaded them, unless that has failed. */
export function WithProgrammes({ card, children }: WithProgrammesProps) {
  // Tests for undefined alone; the list is stored by refreshChangeRules, and an answer without
  // programmes leaves it as it was.
  const isKnown = useAppSelector(({ user }) => user.accountInformationList !== undefined);
  return isKnown ? children : <ProgrammesLoad card={card}>{children}</ProgrammesLoad>;
}

function ProgrammesLoad({ card, children }: WithProgrammesProps) {
  // Storing the answer sets the list that WithProgrammes selects, which then renders the children
  // directly.
  const load = useLoad((post) => refreshChangeRules(post, card));
  return <LoadedPage load={load}>{() => children}</LoadedPage>;
}
