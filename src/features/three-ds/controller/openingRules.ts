import { isLive, type ThreeDSState } from '@/engine/store/slices/threeDSSlice';
import type { ChallengeEntry } from '../offers/parkedChallenge';
import type { OpenChallengeResult } from './controllerTypes';

/** Where things stand when a challenge asks to be opened. */
export type Opening = {
  challengeId: string;
  entry: ChallengeEntry;
  slice: ThreeDSState;
  isLoggedIn: boolean;
  isSheetOpen: boolean;
  /** The challenge whose detail is on its way. */
  loadingId: string | null;
  /** The challenge for which a code is being sent. */
  otpSendingId: string | null;
  /** The user has closed this challenge before. */
  isDismissed: boolean;
};

/** Nobody has begun to answer the challenge on the sheet. */
function isSheetIdle({ slice, otpSendingId }: Opening): boolean {
  const isSending = otpSendingId !== null && otpSendingId === slice.challengeId;
  return (
    slice.status === 'pending' && slice.view === 'confirm' && !slice.otpLayerOpen && !isSending
  );
}

function isOtherBusy({ challengeId, slice, isSheetOpen }: Opening): boolean {
  if (!slice.challengeId || slice.challengeId === challengeId) return false;
  return slice.status === 'verifying' || (isLive(slice) && isSheetOpen);
}

/** Whether a newer payment takes the sheet from one that nobody has begun to answer. */
export function replacesIdleSheet(opening: Opening): boolean {
  return opening.entry === 'push' && isOtherBusy(opening) && isSheetIdle(opening);
}

/**
 * Why a challenge isn't opened, if it isn't. The order counts. What opens by itself gives way to
 * everything; what the user asked for, or a push brings, only to a payment that is being answered.
 */
export function refusalOf(opening: Opening): OpenChallengeResult | undefined {
  const { challengeId, entry, slice, isSheetOpen, loadingId } = opening;
  if (!opening.isLoggedIn) return 'logged_out';
  if (isOtherBusy(opening) && !replacesIdleSheet(opening)) return 'busy';
  // Made anew, the pages may lack the sheet for a moment while an answer is on its way.
  const isShown = isSheetOpen || slice.status === 'verifying';
  if (isShown && slice.challengeId === challengeId && isLive(slice)) return 'already_open';
  if (loadingId === challengeId) return 'busy';
  if (entry !== 'foreground') return undefined;
  if (loadingId !== null) return 'busy';
  return opening.isDismissed ? 'dismissed' : undefined;
}
