/*
 * Pins down the table of reasons, the fallback for codes that the app doesn't know, and the
 * reasons derived from a server status and the user's decision.
 */
import {
  ALL_REASON_CODES,
  deriveReasonCode,
  isBusinessFailure,
  resultViewOf,
  terminalStatusOf,
} from './reasonCodes';

test('every reason has its status, its kind and its result page', () => {
  const table = ALL_REASON_CODES.map((code) => [
    code,
    terminalStatusOf(code),
    isBusinessFailure(code),
    resultViewOf(code).page,
  ]);
  // The rows follow the order of `ALL_REASON_CODES`, so a code that is added, removed or moved
  // fails here. Status and page are separate: `VERIFY_FAILED_LIMIT` is denied but ends on the page
  // `failed`.
  expect(table).toEqual([
    ['APPROVED_FINGERPRINT', 'approved', false, 'approved'],
    ['APPROVED_OTP', 'approved', false, 'approved'],
    ['USER_DENIED', 'denied', true, 'denied'],
    ['VERIFY_FAILED_LIMIT', 'denied', true, 'failed'],
    ['TIMEOUT', 'expired', true, 'timeout'],
    ['MERCHANT_CANCELLED', 'expired', true, 'cancelled'],
    ['NO_VERIFIABLE_CHANNEL', 'expired', true, 'toast'],
    ['SWITCHED_TO_SMS', 'expired', false, 'toast'],
    ['OTHER_DEVICE_HANDLED', 'expired', false, 'toast'],
  ]);
});

test('an unknown reason ends as a toast', () => {
  expect(terminalStatusOf('NEW_REASON')).toBeUndefined();
  expect(isBusinessFailure('NEW_REASON')).toBe(false);
  expect(resultViewOf('NEW_REASON')).toEqual({
    page: 'toast',
    titleKey: 'threeds_result_new_reason',
  });
});

// A null decision means that this user decided nothing here. An undefined reason means that the
// status implies no end, as with `PENDING`.
test.each([
  ['PENDING', 'APPROVE', undefined],
  ['APPROVED', 'APPROVE', 'APPROVED_OTP'],
  ['APPROVED', 'REJECT', 'OTHER_DEVICE_HANDLED'],
  ['APPROVED', null, 'OTHER_DEVICE_HANDLED'],
  ['REJECTED', 'REJECT', 'USER_DENIED'],
  ['REJECTED', 'APPROVE', 'OTHER_DEVICE_HANDLED'],
  ['EXPIRED', 'APPROVE', 'TIMEOUT'],
  ['PROCESSING', null, 'OTHER_DEVICE_HANDLED'],
  ['NEW_STATUS', 'APPROVE', undefined],
])('status %s with decision %s implies %s', (status, decision, reason) => {
  expect(deriveReasonCode(status, decision)).toBe(reason);
});
