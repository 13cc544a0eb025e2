/*
 * Tests the sheet that proves a payment, with the test itself in the role of the payment. Each
 * proof the sheet hands over is queued as an open promise, which the test later accepts or fails.
 * That makes it possible to check what the payer sees while a proof is pending, after a refusal,
 * and when an answer comes too late.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactTestInstance } from 'react-test-renderer';
import { appStore } from '@/engine/store/appStore';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { Dialog } from '@/kit/overlays/Dialog';
import { encryptPayPwd } from '@/services/requests/payPassword';
import { Application } from '@/testing/Application';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { PaymentVerify } from './PaymentVerify';

// Only these two functions are replaced; the rest of the module stays real. The fixed state makes
// CardDetail the front route, which the jump to the password reset must pass on as its source.
jest.mock('@/engine/navigation/navigationRef', () => ({
  ...jest.requireActual('@/engine/navigation/navigationRef'),
  routeGetState: () => ({ index: 0, routes: [{ key: '1', name: 'CardDetail' }] }),
  routeNavigate: jest.fn(),
}));
const { routeNavigate } = jest.requireMock('@/engine/navigation/navigationRef');

prepareScreenTests();

/** The payment that takes the proofs: each waits until the test settles it. */
const proofs: { proof: string; accept: () => void; fail: (reason: unknown) => void }[] = [];
const prove = (proof: string) =>
  new Promise<void>((resolve, reject) => proofs.push({ proof, accept: resolve, fail: reject }));
const refusal = { code: 16060420, msg: 'Wrong password.' };
const close = jest.fn();
/**
 * A key source that fails with the given reason, so that encrypting the password breaks off before
 * any server could judge it.
 */
const keyless = (reason: unknown) => ({
  fetchKey: () => Promise.reject(reason),
  encrypt: () => '',
});

const payment = { payType: 1, accountName: 'Kopi Corner', amount: 12.5, currency: 'SGD' } as const;
const Sheet = ({ show = true }) => (
  <PaymentVerify show={show} QRData={payment} onChange={prove} closeFun={close} />
);

async function open(hasBiometrics: boolean) {
  appStore.dispatch(globalSlice.actions.setHasOpenBiometricPay(hasBiometrics));
  const sheet = render(<Sheet />, { wrapper: Application });
  await pass(500);
  return sheet;
}

beforeEach(() => {
  // Emptied in place, because the prove function keeps pushing to this same array.
  proofs.length = 0;
  close.mockClear();
});

async function type(password: string) {
  // Presses one key per digit, found by its label: "111111" presses the key "1" six times.
  for (const name of password) fireEvent.press(screen.getByRole('button', { name }));
  await pass();
}

async function settle(outcome: 'accept' | 'refuse') {
  // Settles the latest proof only; an earlier one that is still pending stays so.
  if (outcome === 'accept') proofs.at(-1)?.accept();
  else proofs.at(-1)?.fail(refusal);
  await pass(500);
}

/** Also said to those who don't see it. */
function hear(text: RegExp) {
  let view: ReactTestInstance | null = screen.getByText(text);
  // Climbs from the text to the nearest ancestor that is announced politely, and fails if it
  // reaches the root without one.
  while (view && view.props['aria-live'] !== 'polite') view = view.parent;
  if (!view) throw new Error(`Nobody hears ${text}.`);
}

// Three tries in all: the first refusal leaves 2, the second 1, and the third brings up the
// dialog.
it('counts wrong passwords, and leads to a reset after the third', async () => {
  await open(false);
  await type('111111');
  expect(proofs.map(({ proof }) => proof)).toEqual(['111111']);
  await settle('refuse');
  hear(/You have 2 more attempts/);
  await type('222222');
  await settle('refuse');
  hear(/You have 1 more attempts/);
  await type('333333');
  await settle('refuse');
  // Whoever sends the dialog away gets no further try.
  const dialog = screen.UNSAFE_getAllByType(Dialog).find(({ props }) => props.isOpen);
  act(() => dialog?.props.onClose());
  await pass(500);
  await type('444444');
  await pass(500);
  // The fourth password never became a proof, since the pad stays locked after the dialog is gone.
  expect(proofs).toHaveLength(3);
  fireEvent.press(screen.getByText('Forgot'));
  await pass(500);
  expect(close).toHaveBeenCalledTimes(1);
  expect(routeNavigate).toHaveBeenCalledWith('PwdForget', {
    source: { key: '1', name: 'CardDetail' },
  });
});

// Each row fails before the password itself has been judged. Three rounds are played because three
// counted refusals would have used up the tries; here the third is still taken and the plain
// request is still shown.
it.each([
  ['no key came for it in time', () => encryptPayPwd('1', keyless(new Error('timeout of 1 ms')))],
  ['the server gave no key for it', () => encryptPayPwd('1', keyless({ code: 1, msg: 'No' }))],
  ['its key was outdated', () => Promise.reject({ code: 16060460, msg: 'x' })],
])('calls no password wrong that nobody has judged, as when %s', async (_, failing) => {
  await open(false);
  for (let attempt = 1; attempt <= 3; attempt += 1) {
    await type('111111');
    expect(proofs).toHaveLength(attempt);
    // Produces the failure the way the payment would and hands it to the pending proof.
    await failing().catch((reason) => proofs.at(-1)?.fail(reason));
    await pass(500);
    screen.getByText('Failed, please try again');
    screen.getByText('Please enter your payment password');
  }
});

it('counts anew when it opens for another payment, and hears no late refusal of the last', async () => {
  const { rerender } = await open(false);
  await type('111111');
  await settle('refuse');
  await type('222222');
  rerender(<Sheet show={false} />);
  await pass(500);
  rerender(<Sheet />);
  await pass(500);
  // Refuses the second password only after the sheet was closed and opened again. Neither this
  // refusal nor the earlier one may show in the new round.
  await settle('refuse');
  expect(screen.getByText('Please enter your payment password')).toBeTruthy();
});

it('asks for biometrics at once, and for the password when they fail', async () => {
  await open(true);
  // Nothing was pressed yet: opening the sheet is enough to send the biometric proof.
  expect(proofs.map(({ proof }) => proof)).toEqual(['BIOLOGY_ID']);
  // The payer cancelled the prompt: it can be asked for again.
  await settle('accept');
  const button = screen.getByText('Pay');
  // Both presses fall into one act, before the sheet can render its locked state. Still only one
  // proof may follow, which makes two with the first.
  act(() => {
    fireEvent.press(button);
    fireEvent.press(button);
  });
  await pass();
  expect(proofs).toHaveLength(2);
  await settle('refuse');
  expect(screen.getByText('Please enter your payment password')).toBeTruthy();
});
