/*
 * Checks the opening rules as pure functions, without a store or a sheet. Each case changes a few
 * fields of one base situation, a push for "c2" over an untouched "c1", and compares the reason
 * given, where undefined means that the challenge may open.
 */
import { type ThreeDSState, threeDSSlice } from '@/engine/store/slices/threeDSSlice';
import { type Opening, refusalOf, replacesIdleSheet } from './openingRules';

const idle = threeDSSlice.getInitialState();
/**
 * The first row passes only if the initial state has the "confirm" view and no code layer open, as
 * an idle sheet needs both.
 */
const shown: ThreeDSState = { ...idle, challengeId: 'c1', status: 'pending' };

/** "c1" is on the sheet, untouched, and a push brings "c2". */
const pushed: Opening = {
  challengeId: 'c2',
  entry: 'push',
  slice: shown,
  isLoggedIn: true,
  isSheetOpen: true,
  loadingId: null,
  otpSendingId: null,
  isDismissed: false,
};

// Some rows fix the order of the checks: the last one is signed out and also loading "c2", and
// must give "logged_out", not "busy".
it.each<[string, Partial<Opening>, ReturnType<typeof refusalOf>]>([
  ['a push replaces a sheet that nobody has touched', {}, undefined],
  ['nothing else does', { entry: 'list' }, 'busy'],
  ['a code is being entered', { slice: { ...shown, otpLayerOpen: true } }, 'busy'],
  ['a code is being sent', { otpSendingId: 'c1' }, 'busy'],
  ['the sensor is being touched', { slice: { ...shown, view: 'bio' } }, 'busy'],
  ['a decision is on its way', { slice: { ...shown, status: 'verifying' } }, 'busy'],
  [
    'a decision is on its way without its sheet',
    { slice: { ...shown, status: 'verifying' }, isSheetOpen: false },
    'busy',
  ],
  [
    'the other challenge has ended',
    { entry: 'list', slice: { ...shown, status: 'denied' } },
    undefined,
  ],
  ['the other sheet was closed', { entry: 'list', isSheetOpen: false }, undefined],
  ['it is on the sheet', { challengeId: 'c1' }, 'already_open'],
  [
    'its decision is on its way while the pages are made anew',
    { challengeId: 'c1', slice: { ...shown, status: 'verifying' }, isSheetOpen: false },
    'already_open',
  ],
  ['it is being loaded', { loadingId: 'c2' }, 'busy'],
  ['another is being loaded', { loadingId: 'c3' }, undefined],
  [
    'another is being loaded, and this one opens by itself',
    { entry: 'foreground', isSheetOpen: false, loadingId: 'c3' },
    'busy',
  ],
  [
    'it was closed, and opens by itself',
    { entry: 'foreground', isSheetOpen: false, isDismissed: true },
    'dismissed',
  ],
  [
    'it was closed, and is asked for',
    { entry: 'banner', isSheetOpen: false, isDismissed: true },
    undefined,
  ],
  ['nobody is signed in', { isLoggedIn: false, loadingId: 'c2' }, 'logged_out'],
])('opens a challenge or says why not: %s', (_name, change, refusal) => {
  // The merge is shallow, so a row that changes `slice` has to spread `shown` itself to keep "c1".
  expect(refusalOf({ ...pushed, ...change })).toBe(refusal);
});

it('tells a replacement from a first opening', () => {
  expect(replacesIdleSheet(pushed)).toBe(true);
  // With the sheet closed, a pending "c1" no longer counts as busy, so there is nothing to
  // replace.
  expect(replacesIdleSheet({ ...pushed, isSheetOpen: false })).toBe(false);
});
