/*
 * Plays short scripts of events against the pure functions of `codeEntry` and compares the entry
 * that comes out. `play` splits a script at its spaces, keeps the words that `steps` knows and
 * breaks the rest into single digits. It then folds them in order over `emptyEntry`, so each row
 * starts afresh.
 */
import {
  type CodeEntry,
  deleteDigit,
  emptyEntry,
  hearReport,
  loseNextCode,
  type OtpFailNotice,
  typeDigit,
} from './codeEntry';

const steps = {
  delete: deleteDigit,
  // The reports can share one nonce, since `hearReport` reads just `kind` and `msg`.
  wrong: (entry: CodeEntry) => hearReport(entry, { nonce: 1, kind: 'count' }),
  retry: (entry: CodeEntry) => hearReport(entry, { nonce: 1, kind: 'retry' }),
  lost: loseNextCode,
  notice: (entry: CodeEntry) => hearReport(entry, { nonce: 1, kind: 'notice', msg: 'Wait' }),
} satisfies Partial<Record<string, (entry: CodeEntry) => CodeEntry>> &
  Partial<Record<OtpFailNotice['kind'], unknown>>;

/** Keys stand for themselves. */
const play = (events: string) =>
  events
    .split(' ')
    .flatMap((event) => (event in steps ? event : [...event]))
    .reduce(
      (entry, event) => steps[event as keyof typeof steps]?.(entry) ?? typeDigit(entry, event),
      emptyEntry,
    );

// In '123456 wrong 7' the digits stay while `isWrong` is set, and the 7 then starts from nothing,
// which leaves '7'. Without 'wrong' the same 7 is a seventh digit and is ignored.
test.each([
  ['123456 7', { digits: '123456', isWrong: false, notice: null }],
  ['123 delete', { digits: '12', isWrong: false, notice: null }],
  ['123456 wrong', { digits: '123456', isWrong: true, notice: null }],
  ['123456 wrong 7', { digits: '7', isWrong: false, notice: null }],
  ['123456 wrong delete', { digits: '', isWrong: false, notice: null }],
  ['123456 wrong wrong', { digits: '123456', isWrong: true, notice: null }],
  ['123456 retry', { digits: '', isWrong: false, notice: null }],
  ['12 notice', { digits: '12', isWrong: false, notice: 'Wait' }],
  ['12 notice 3', { digits: '123', isWrong: false, notice: null }],
  ['123456 wrong notice', { digits: '123456', isWrong: true, notice: 'Wait' }],
  ['123456 wrong notice delete', { digits: '', isWrong: false, notice: 'Wait' }],
  ['12 notice wrong', { digits: '12', isWrong: true, notice: null }],
  ['123456 lost', { digits: '', isWrong: false, notice: null }],
  ['12 notice lost', { digits: '12', isWrong: false, notice: 'Wait' }],
  ['123456 wrong lost', { digits: '123456', isWrong: true, notice: null }],
])('after "%s" the entry is %j', (events, entry) => {
  expect(play(events)).toEqual(entry);
});
