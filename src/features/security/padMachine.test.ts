/*
 * Drives the password pad as a plain state machine: each case replays events through `respond` and
 * checks the resulting pad, the last order, or both. No task really runs here, so its outcome is
 * fed in as an event of its own, such as `currentProven`.
 */
import { openPad, type PadEvent, type PadOrder, type PadType, respond } from './padMachine';

const [OLD, NEW, OTHER] = ['135790', '246801', '999999'];

const typed = (password: string): PadEvent => ({ name: 'passwordTyped', password });
const proven: PadEvent = { name: 'currentProven', password: OLD };
const wrong: PadEvent = { name: 'currentRefused' };
const back: PadEvent = { name: 'backPressed' };
const stopped: PadEvent = { name: 'taskStopped' };

/** Plays the events on a new pad: the pad at the end, and the last order. */
function play(type: PadType, events: PadEvent[]) {
  let order: PadOrder | undefined;
  let pad = openPad(type);
  for (const event of events) ({ pad, order } = respond(pad, event));
  return { pad, order };
}

const run = (task: string, password: string) => ({ name: 'run', task, password });

test.each<[PadType, PadEvent[], object]>([
  ['sign', [typed(OLD)], run('enableBiometricPay', OLD)],
  ['set', [typed(NEW), typed(NEW)], run('sendCode', NEW)],
  ['pwdModify', [typed(OLD)], run('proveCurrent', OLD)],
  ['pwdModify', [typed(OLD), proven, typed(NEW), typed(NEW)], run('changeByPassword', NEW)],
  ['idModify', [typed(NEW), typed(NEW)], run('sendCode', NEW)],
  ['bioModify', [typed(NEW), typed(NEW)], run('changeByBiometrics', NEW)],
])('"%s" after %j', (type, events, order) => {
  const played = play(type, events);
  expect(played.order).toEqual(order);
  // The ordered task has made the pad busy, so a further password changes nothing and gives no
  // order.
  expect(respond(played.pad, typed(OTHER))).toEqual({ pad: played.pad });
});

// The number counts the entries kept, which is also the step asked again: with OLD and NEW held, a
// wrong confirmation leaves 2. OLD typed as confirmation gets 'pay_verify_pwd_tip3', because reuse
// is checked before the mismatch.
test.each<[PadType, PadEvent[], string, number]>([
  ['set', [typed(NEW), typed(OTHER)], 'pwd_not_match_tip', 1],
  ['bioModify', [typed(NEW), typed(OTHER)], 'pwd_not_match_tip', 1],
  ['pwdModify', [proven, typed(OLD)], 'pay_verify_pwd_tip3', 1],
  ['pwdModify', [proven, typed(NEW), typed(OLD)], 'pay_verify_pwd_tip3', 2],
  ['pwdModify', [proven, typed(NEW), typed(OTHER)], 'pwd_not_match_tip', 2],
])('"%s" refuses the last of %j and asks again', (type, events, notice, step) => {
  const { pad, order } = play(type, events);
  expect(order).toEqual({ name: 'clearField', notice });
  expect(pad.entries).toHaveLength(step);
  expect(pad.isMismatch).toBe(notice === 'pwd_not_match_tip');
  expect(respond(pad, { name: 'digitTyped' }).pad.isMismatch).toBe(false);
});

test.each<PadType>(['sign', 'pwdModify'])('"%s" allows three wrong passwords', (type) => {
  expect(play(type, [wrong]).pad.wrongAttempts).toBe(1);
  expect(play(type, [wrong, wrong])).toMatchObject({
    pad: { wrongAttempts: 2, isBusy: false },
    order: { name: 'clearField' },
  });
  expect(play(type, [wrong, wrong, wrong])).toMatchObject({
    pad: { wrongAttempts: 3 },
    order: { name: 'offerReset' },
  });
});

// Accepting a password builds on `openPad`, which puts the count back to 0.
test('a password that was right forgives the wrong ones', () => {
  expect(play('pwdModify', [wrong, wrong, proven]).pad.wrongAttempts).toBe(0);
});

// Back drops the last accepted entry; a mismatched one was never added, so OLD remains in the
// third row. While a task runs, back leaves and keeps NEW; after `taskStopped` it takes NEW back
// instead.
test.each<[PadType, PadEvent[], PadOrder['name'], string[]]>([
  ['sign', [wrong, back], 'leave', []],
  ['set', [typed(NEW), back], 'clearField', []],
  ['pwdModify', [proven, typed(NEW), typed(OTHER), back], 'clearField', [OLD]],
  ['set', [typed(NEW), typed(NEW), back], 'leave', [NEW]],
  ['set', [typed(NEW), typed(NEW), stopped, back], 'clearField', []],
])('in "%s", the way back from %j', (type, events, name, entries) => {
  const { pad, order } = play(type, events);
  expect(order).toEqual({ name });
  expect(pad.entries).toEqual(entries);
});

test('another journey on the open pad goes on with its entries, as far as it has use for them', () => {
  // The entries are cut to one fewer than the new journey's steps: of OLD and NEW, 'idModify' with
  // two steps keeps OLD, and 'sign' with one keeps none.
  const reopened = (type: PadType) =>
    play('pwdModify', [proven, typed(NEW), wrong, { name: 'opened', type }]).pad;
  expect(reopened('idModify')).toEqual({ ...openPad('idModify'), entries: [OLD] });
  expect(reopened('sign')).toEqual(openPad('sign'));
});

test('the outcome of a task that another journey began counts for nothing', () => {
  // The first step of 'set' asks for a new password, so outcomes about the current one leave the
  // pad untouched.
  const { pad } = play('set', [proven, wrong]);
  expect(pad).toEqual(openPad('set'));
});
