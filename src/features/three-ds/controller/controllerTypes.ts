import type { ChallengeDetail } from '@/engine/store/records/challengeRecords';
import type { ConfirmMethod, ConfirmProof } from '../callResults';
import type { ChallengeEntry, PendingThreeDS } from '../offers/parkedChallenge';

/** Why the server is asked for challenges that wait. */
export type PullSource =
  | 'foreground'
  | 'coldstart'
  | 'manual'
  | 'result'
  | 'tab'
  /** The payment of a notification that was tapped has ended. */
  | 'notification';

export type OpenChallengeResult =
  | 'logged_out'
  | 'busy'
  | 'already_open'
  | 'dismissed'
  | 'stale'
  | 'auth'
  | 'error'
  /** The server had finished the challenge: the sheet tells how and leaves. */
  | 'settled'
  | 'opened';

/** What became of a decision, or of a code that was asked for. A flag is there only when it holds. */
export type SubmitOutcome = {
  ok: boolean;
  /** The same step is worth another attempt. */
  retry: boolean;
  /** The code was wrong, or the last one that was allowed. */
  otpWrong?: true;
  /** The approval by biometrics was refused. */
  bioWrong?: true;
  bioLimit?: true;
  /** The server still works on an earlier decision of this challenge. */
  locked?: true;
  /** The challenge had been handled already. */
  closed?: true;
  /** The call was dropped, and nobody needs to hear of it. */
  silent?: true;
  rateLimited?: boolean;
  /** A code had been sent before this one. */
  resent?: boolean;
};

/**
 * The one place that decides when a challenge is shown and that speaks to the server about it. What
 * comes of it stands in the store's `threeDS` slice. No operation throws.
 */
export type ThreeDSController = {
  openChallenge(
    challengeId: string,
    entry: ChallengeEntry,
    options?: { isTapped?: boolean },
  ): Promise<OpenChallengeResult>;
  /**
   * Opens what waited for a sign-in. The payment of another customer is dropped without a word, and
   * the one who signed in gets their own.
   */
  openParked(parked: PendingThreeDS): Promise<OpenChallengeResult>;
  /** Loads the challenge in hand once more, which is told on the same terms as before. */
  retryLoad(): Promise<void>;
  /** A push is about to open its challenge, so the return to the foreground asks for none. */
  notePushOpen(): void;
  /** Takes the time that is left from the server; null when the challenge can't be worked on. */
  refreshRemaining(options?: { ifStale?: boolean }): Promise<ChallengeDetail | null>;
  submit(method: ConfirmMethod, proof?: ConfirmProof): Promise<SubmitOutcome>;
  /** Sends a code once for each challenge; `force` sends another. */
  sendOtp(options?: { force?: boolean }): Promise<SubmitOutcome>;
  pullPending(source?: PullSource, excludeId?: string): Promise<void>;
  /** The user has closed the sheet. */
  onSheetDismissed(): void;
  closeSheetForExternalFlow(): void;
  closeBanner(): void;
  onStackMount(): void;
  onStackUnmount(): void;
  onLogout(): void;
};
