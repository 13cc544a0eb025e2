/*
 * Pins down how a dialog's showing ends in the host: by confirming, cancelling, dismissing, being
 * replaced, or being handed on by takeMovable. Each test makes a host of its own and calls it
 * without drawing anything. pendingAction gives onOk a promise that the test settles, so that
 * other calls can be made while the phase is 'confirming'.
 */
import { createDialogHost } from './createDialogHost';

/** An action that ends when the test says so. */
function pendingAction() {
  const settle = { succeed: () => {}, fail: () => {} };
  const promise = new Promise<void>((resolve, reject) => {
    settle.succeed = resolve;
    settle.fail = () => reject(new Error('No connection'));
  });
  // The promise's executor has run by now, so the spread copies the real resolve and reject; any
  // earlier it would copy the empty placeholders.
  return { run: jest.fn(() => promise), ...settle };
}

const phaseOf = (host: ReturnType<typeof createDialogHost>) => host.getState().phase;

test('confirming closes after success and keeps the dialog after a failure', async () => {
  const host = createDialogHost();
  const onClose = jest.fn();
  const failing = pendingAction();
  host.showDialog({ onOk: failing.run, onClose });

  const confirmed = host.confirm();
  // Finds the phase at 'confirming' and returns at once, which is why run is counted once.
  host.confirm();
  expect(phaseOf(host)).toBe('confirming');
  failing.fail();
  await confirmed;
  expect(failing.run).toHaveBeenCalledTimes(1);
  expect(phaseOf(host)).toBe('idle');

  host.showDialog({ onOk: () => Promise.resolve(), onClose });
  await host.confirm();
  expect(phaseOf(host)).toBe('closed');
  expect(onClose).toHaveBeenCalledTimes(1);
});

test('an action that ends late leaves the next dialog alone', async () => {
  const host = createDialogHost();
  const slow = pendingAction();
  const onClose = jest.fn();
  host.showDialog({ title: 'First', onOk: slow.run, onClose });
  const confirmed = host.confirm();
  host.cancel();
  host.showDialog({ title: 'Second' });
  // The record in the state is the second dialog's by now, so confirm returns before it gets to
  // dismiss, which would call onClose.
  slow.succeed();
  await confirmed;

  expect(host.getState()).toMatchObject({ phase: 'idle', options: { title: 'Second' } });
  expect(onClose).not.toHaveBeenCalled();
});

test('a dialog that another one follows does not close it', () => {
  const host = createDialogHost();
  // onCancel runs before closeShowing, which then finds another record in the state and closes
  // nothing.
  host.showDialog({ onCancel: () => host.showDialog({ title: 'Are you sure?' }) });
  host.cancel();
  expect(host.getState()).toMatchObject({ phase: 'idle', options: { title: 'Are you sure?' } });
});

test.each<[string, (host: ReturnType<typeof createDialogHost>) => unknown]>([
  ['a yes', (host) => host.confirm()],
  ['a no', (host) => host.cancel()],
  ['the back button', (host) => host.dismiss()],
  ['another dialog', (host) => host.showDialog({ title: 'Second' })],
  ['whoever closes it', (host) => host.closeDialog()],
])('a dialog that ends by %s tells so once', async (_, end) => {
  const host = createDialogHost();
  const onGone = jest.fn();
  host.showDialog({ onOk: () => {}, onGone });
  await end(host);
  // Has nothing left to end, or ends 'Second', which has no onGone: the first dialog's stays at
  // one call.
  host.closeDialog();
  expect(onGone).toHaveBeenCalledTimes(1);
});

test('a dialog of the screen may move whatever the time, one of the sheet while it is fresh', () => {
  jest.useFakeTimers();
  const host = createDialogHost();
  const ofScreen = { title: 'Paid?', onGone: jest.fn() };
  host.showDialog(ofScreen);
  jest.advanceTimersByTime(60_000);
  expect(host.takeMovable()).toEqual(ofScreen);
  expect(phaseOf(host)).toBe('closed');
  expect(ofScreen.onGone).not.toHaveBeenCalled();

  const ofSheet = { title: 'Cancel?', ofSheet: true };
  host.showDialog(ofSheet);
  jest.advanceTimersByTime(300);
  expect(host.takeMovable()).toEqual(ofSheet);
  host.showDialog(ofSheet);
  // One past MOVABLE_MS: 300 is not greater than 300 and still moves, 301 does not.
  jest.advanceTimersByTime(301);
  expect(host.takeMovable()).toBeUndefined();

  host.showDialog({ onOk: () => new Promise(() => {}) });
  void host.confirm();
  expect(host.takeMovable()).toBeUndefined();
  expect(phaseOf(host)).toBe('confirming');
});
