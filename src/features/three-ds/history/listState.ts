/*
 * Reduces a challenge's status and reason to a single state, gives that state its label and tone,
 * and orders the history by it. Status is looked at first, and the reason matters only once a
 * challenge is neither pending nor processing. Sorting needs just the split between pending and
 * the rest.
 */
import { deriveReasonCode, type ReasonCode } from '@/engine/store/reasonCodes';
import type { ChallengeDetail } from '@/engine/store/records/challengeRecords';
import type { MessageKey } from '@/i18n/locales';
import { byTimeLeft } from '../controller/remaining';

/** How the history shows a challenge: as one that waits, or by the way in which it ended. */
export type ListState =
  | 'pending'
  | 'processing'
  | 'approved'
  | 'rejected'
  | 'limit'
  | 'timeout'
  | 'merchantCancelled'
  | 'noChannel'
  | 'sms'
  | 'otherDevice';

/**
 * The `Record` type demands an entry for every reason, so a new reason code fails to compile until
 * it has a state here. 'pending' and 'processing' are missing because they come from the status
 * alone.
 */
const STATE_OF_REASON: Readonly<Record<ReasonCode, ListState>> = {
  APPROVED_FINGERPRINT: 'approved',
  APPROVED_OTP: 'approved',
  USER_DENIED: 'rejected',
  VERIFY_FAILED_LIMIT: 'limit',
  TIMEOUT: 'timeout',
  MERCHANT_CANCELLED: 'merchantCancelled',
  NO_VERIFIABLE_CHANNEL: 'noChannel',
  SWITCHED_TO_SMS: 'sms',
  OTHER_DEVICE_HANDLED: 'otherDevice',
};

type StateView = { labelKey: MessageKey; tone: 'warning' | 'success' | 'error' | 'sec' };

export const LIST_STATE_VIEW: Readonly<Record<ListState, StateView>> = {
  pending: { labelKey: 'threeds_list_state_pending', tone: 'warning' },
  processing: { labelKey: 'threeds_list_state_processing', tone: 'sec' },
  approved: { labelKey: 'threeds_list_state_approved', tone: 'success' },
  rejected: { labelKey: 'threeds_list_state_rejected', tone: 'error' },
  timeout: { labelKey: 'threeds_list_state_timeout', tone: 'sec' },
  sms: { labelKey: 'threeds_list_state_sms', tone: 'sec' },
  merchantCancelled: { labelKey: 'threeds_list_state_merchant_cancelled', tone: 'sec' },
  otherDevice: { labelKey: 'threeds_list_state_other_device', tone: 'sec' },
  limit: { labelKey: 'threeds_list_state_limit', tone: 'error' },
  noChannel: { labelKey: 'threeds_list_state_no_channel', tone: 'error' },
};

/**
 * The default applies only where `reasonCode` is undefined; a null is kept. Where no reason
 * results, as for a rejection without a decision, the state is 'otherDevice'.
 */
export function listStateOf({
  status,
  decision,
  reasonCode = deriveReasonCode(status, decision),
}: Pick<ChallengeDetail, 'status' | 'decision' | 'reasonCode'>): ListState {
  if (status === 'PENDING') return 'pending';
  if (status === 'PROCESSING') return 'processing';
  return reasonCode ? STATE_OF_REASON[reasonCode] : 'otherDevice';
}

/** What waits comes first, the most urgent before all; then what has ended, the newest first. */
export function sortForList<Item extends ChallengeDetail>(
  items: readonly Item[],
  now: number,
): Item[] {
  // `filter` returns a new array, so sorting in place leaves the caller's list untouched.
  const waiting = items.filter(isPending).sort(byTimeLeft(now));
  // A missing `createTime` counts as 0 and so comes last: 20, 10, then undated.
  const ended = items
    .filter((item) => !isPending(item))
    .sort((one, other) => (other.createTime ?? 0) - (one.createTime ?? 0));
  return [...waiting, ...ended];
}

/**
 * A challenge in processing doesn't count as waiting, so it is sorted by its creation time among
 * the ended ones.
 */
export const isPending = ({ status }: Pick<ChallengeDetail, 'status'>) => status === 'PENDING';
