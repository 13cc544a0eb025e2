/*
 * Checks the label under which each kind of challenge is listed, and the order of a mixed list.
 */
import type { ChallengeDetail } from '@/engine/store/records/challengeRecords';
import { toChallengeDetail } from '../records';
import { LIST_STATE_VIEW, listStateOf, sortForList } from './listState';

// Each row names only what differs from an undecided, pending challenge. Rows without a
// `reasonCode` exercise the derived one, and the 'PROCESSING' row shows that the status outranks a
// reason.
test.each<[Partial<ChallengeDetail>, string]>([
  [{ status: 'PENDING' }, 'pending'],
  [{ status: 'PROCESSING', reasonCode: 'OTHER_DEVICE_HANDLED' }, 'processing'],
  [{ status: 'APPROVED', reasonCode: 'APPROVED_FINGERPRINT' }, 'approved'],
  [{ status: 'APPROVED', decision: 'APPROVE' }, 'approved'],
  [{ status: 'REJECTED', reasonCode: 'VERIFY_FAILED_LIMIT' }, 'limit'],
  [{ status: 'REJECTED' }, 'other_device'],
  [{ status: 'EXPIRED' }, 'timeout'],
  [{ status: 'EXPIRED', reasonCode: 'MERCHANT_CANCELLED' }, 'merchant_cancelled'],
  [{ status: 'EXPIRED', reasonCode: 'NO_VERIFIABLE_CHANNEL' }, 'no_channel'],
  [{ status: 'EXPIRED', reasonCode: 'SWITCHED_TO_SMS' }, 'sms'],
])('%j is listed as %s', (changes, label) => {
  const state = listStateOf({ status: 'PENDING', decision: null, ...changes });
  // Comparing label keys instead of states covers the view table too, such as `merchantCancelled`
  // with its key in snake case.
  expect(LIST_STATE_VIEW[state].labelKey).toBe(`threeds_list_state_${label}`);
});

test('what waits comes first, by its time, and then the newest', () => {
  const challenge = (challengeId: string, members: object) =>
    toChallengeDetail({ challengeId, ...members });
  // Times are in milliseconds: from 1000, an expiry of 91,000 leaves 90 s and one of 31,000 leaves
  // 30 s. 'endless' has no expiry and must follow both.
  const pending = { status: 'PENDING', serverTime: 1000 };
  const sorted = sortForList(
    [
      challenge('old', { status: 'APPROVED', createTime: 10 }),
      challenge('undated', { status: 'EXPIRED' }),
      challenge('endless', pending),
      challenge('90 s', { ...pending, expiryTime: 91_000 }),
      challenge('new', { status: 'REJECTED', createTime: 20 }),
      challenge('30 s', { ...pending, expiryTime: 31_000 }),
    ],
    5_000_000,
  );
  expect(sorted.map(({ challengeId }) => challengeId)).toEqual([
    '30 s',
    '90 s',
    'endless',
    'new',
    'old',
    'undated',
  ]);
});
