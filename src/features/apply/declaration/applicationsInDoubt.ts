import type { AppliedProduct } from '@/engine/store/records/applicationRecords';
import type { CardApplyState } from '@/engine/store/slices/cardApplyProcessSlice';
import {
  doubtsAbout,
  endAttempt,
  endDoubt,
  endWhenRead,
  isOver,
  keepDoubt,
  mayBeUnderWay,
} from '@/services/requests/doubts';
import { isOutcomeUnclear } from '@/services/requests/errorPolicy';
import { postQuietly } from '@/services/requests/postQuietly';
import { fetchHandedIn } from '../api';

type Application = Pick<CardApplyState, 'channelApplyNo' | 'appliedRovuvFlat'>;

/** What was submitted for a card without the applicant learning how that ended. */
const matterOf = ({ channelCreditCardId }: AppliedProduct) => `application ${channelCreditCardId}`;

const doubtsAboutCards = ({ appliedRovuvFlat }: Application) =>
  appliedRovuvFlat.flatMap((card) => doubtsAbout(matterOf(card)));

const ownDoubts = (application: Application) =>
  doubtsAboutCards(application).filter(({ reference }) => reference === application.channelApplyNo);

export const isApplicationInDoubt = (application: Application) => ownDoubts(application).length > 0;

/** The applicant is told how it ended. */
export const endApplicationDoubt = (application: Application) =>
  ownDoubts(application).forEach(endWhenRead);

export const hasArrived = async ({ channelApplyNo }: Application) =>
  (await fetchHandedIn(postQuietly)).includes(channelApplyNo);

/**
 * Gives the number of an application for any of the same cards that has arrived without the applicant
 * having heard of it: this one, or one before it. Fails while nobody can tell.
 */
export async function findArrived(application: Application): Promise<string | undefined> {
  const doubts = doubtsAboutCards(application);
  if (doubts.length === 0) return undefined;
  const numbers = await fetchHandedIn(postQuietly).catch((failure): string[] => {
    if (!doubts.every(isOver)) throw failure;
    return [];
  });
  const arrived = doubts.find(({ reference }) => numbers.includes(reference));
  if (arrived) return arrived.reference;
  const others = doubts.filter(({ reference }) => reference !== application.channelApplyNo);
  if (others.some(mayBeUnderWay)) throw new Error('Another application may arrive yet');
  doubts.filter(isOver).forEach(endDoubt);
  return undefined;
}

/** Submits an application, whose number is kept until the applicant knows how that ended. */
export async function submitKept(
  application: Application,
  submit: () => Promise<unknown>,
): Promise<void> {
  const attempts = application.appliedRovuvFlat.map((card) =>
    keepDoubt(matterOf(card), application.channelApplyNo),
  );
  try {
    await submit();
  } catch (failure) {
    if (!isOutcomeUnclear(failure)) attempts.forEach(endAttempt);
    throw failure;
  }
}
