/*
 * Takes the payment-password pad through its journeys: a first password, a change, a reset by
 * biometrics or identity, and payment put behind biometrics. The sixth digit moves the pad on by
 * itself. Before a password is sent, the app fetches a public key and encrypts under it, so most
 * requests with a password follow one to passwordPubkey. The tests answer these in turn, and the
 * outcome is read from the top route, the store and the bodies sent.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { navigationRef } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { biometricStore } from '@/platform/biometricStore';
import { frontRoute, openScreen } from '@/testing/openScreen';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { typeSmsCode } from '@/testing/typeSmsCode';
import { press } from '@/testing/userActions';
import type { PwdVerifyParams } from '../routes';

jest.mock('@/engine/utilities/getRsaEncrypt', () => ({
  getRsaEncrypt: (text: string, key: string) => `${text} under ${key}`,
}));

const { server } = prepareScreenTests();
const { setHasOpenBiometricPay } = globalSlice.actions;
// void keeps the hook from returning the dispatched action, as Jest expects nothing or a promise
// from it.
beforeEach(() => void appStore.dispatch(setHasOpenBiometricPay(false)));

const topRoute = () => frontRoute()?.name;
const hasBiometricPay = () => appStore.getState().global.hasOpenBiometricPay;

/**
 * PaySetting lies beneath the pad, so that a finished journey has the settings to return to.
 */
const open = (params: PwdVerifyParams) => openScreen('PwdVerify', params, [{ name: 'PaySetting' }]);

async function type(password: string) {
  // No key confirms the input: the last digit completes it.
  for (const digit of password) fireEvent.press(screen.getByText(digit));
  await pass();
}

/** Answers the newest request, which must be to this path, and gives its body. */
async function answer(path: string, data: unknown = {}) {
  // Taking the newest call, whatever it is, makes a flow that sent something else fail at the path
  // below instead of getting the wrong answer.
  const call = server.calls.at(-1);
  expect(call?.path).toMatch(new RegExp(`${path}$`));
  call?.answer(data);
  await pass();
  return call?.body;
}

async function refuse(path: string) {
  expect(server.calls.at(-1)?.path).toMatch(new RegExp(`${path}$`));
  server.calls.at(-1)?.refuse({ code: 1, msg: 'Refused' });
  await pass();
}

/**
 * The id doubles as the key, so the text from the mock and the key id in a body can be compared at
 * a glance.
 */
const giveKey = (keyId: string) => answer('passwordPubkey', { keyId, pubKeyStr: keyId });

/** With a code. Biometrics are offered 2 seconds later. */
async function setFirstPassword() {
  // The source is the name of a route that is not in the stack, so the journey's end has to open
  // it by name.
  await open({ type: 'set', source: 'ReceivePage' });
  await type('246801');
  // The same digits again, as the pad has a new password repeated.
  await type('246801');
  await answer('send/otp', { otpPrefix: 'ABC' });
  await pass(1000);
  await typeSmsCode('123456');
  await giveKey('a');
  await answer('setting/pay/password');
  await pass(2000);
}

test('a change sends each password under a key of its own', async () => {
  await open({ type: 'pwdModify' });
  await type('135790');
  await giveKey('a');
  expect(await answer('password/check')).toEqual({ payPasswordV2: '135790 under a', keyId: 'a' });
  await type('246801');
  await type('246801');
  // The key a served the check and is not used again. The update needs two more, b for the old
  // password and c for the new one, in this order.
  await giveKey('b');
  await giveKey('c');
  expect(await answer('password/update')).toEqual({
    updateType: 'PASSWORD',
    oldPayPasswordV2: '135790 under b',
    oldKeyId: 'b',
    newPayPasswordV2: '246801 under c',
    newKeyId: 'c',
  });
  // No source was given, so the change ends at the payment settings.
  expect(topRoute()).toBe('PaySetting');
});

test('the third wrong password leads to the reset, whatever closes the dialog', async () => {
  await open({ type: 'sign' });
  // Three rounds for three attempts: the first failure leaves 2, the second 1, and the third opens
  // the dialog.
  for (const left of [/2 more/, /1 more/, /Too many failed attempts/]) {
    await type('111111');
    await giveKey('a');
    await refuse('noPassword/pay');
    expect(screen.getByText(left)).toBeTruthy();
  }
  fireEvent.press(screen.getByText('OK'));
  await pass();
  expect(topRoute()).toBe('PwdForget');
});

test('a wrong password is told beside the cells, not above the way to a new one', async () => {
  await open({ type: 'pwdModify' });
  const request = /^Please enter your current/;
  for (const [msg, left] of [
    ['Wrong password.', /2 more/],
    ['Locked until tomorrow.', /1 more/],
  ] as const) {
    await type('111111');
    await giveKey('a');
    server.calls.at(-1)?.refuse({ code: 16060420, msg });
    await pass();
    screen.getByText(left);
    // In place of what was asked for, and nowhere else.
    screen.getByText(msg);
    expect(screen.queryByText(request)).toBeNull();
  }
  await type('135790');
  await giveKey('a');
  await answer('password/check');
  // A right password also takes away the message of the last refusal.
  expect(screen.queryByText('Locked until tomorrow.')).toBeNull();
});

test.each<[PwdVerifyParams, string]>([
  [{ type: 'sign' }, 'noPassword/pay'],
  [{ type: 'pwdModify' }, 'password/check'],
])('in %j, a lost connection makes no password wrong', async (params, path) => {
  await open(params);
  // Three rounds, because three counted failures would have used up the attempts.
  for (let attempt = 1; attempt <= 3; attempt += 1) {
    await type('135790');
    await giveKey('a');
    // Each round gets as far as sending the password, so the pad accepts input again after every
    // loss.
    expect(server.callsTo(path)).toHaveLength(attempt);
    server.lastCallTo(path)?.loseConnection();
    await pass();
  }
  expect(screen.queryByText(/more attempts|Too many/)).toBeNull();
  expect(topRoute()).toBe('PwdVerify');
});

test('whoever returns from a reset is not held to the attempts with the old password', async () => {
  await open({ type: 'sign' });
  await type('111111');
  await giveKey('a');
  await refuse('noPassword/pay');
  expect(screen.getByText(/2 more/)).toBeTruthy();
  fireEvent.press(screen.getByText('Forgot your payment password?'));
  await pass();
  expect(topRoute()).toBe('PwdForget');
  act(() => navigationRef.goBack());
  await pass();
  // The count is gone: those tries were made with a password that may have been replaced in the
  // meantime.
  expect(screen.queryByText(/more attempts/)).toBeNull();
});

// The second column says whether a message is due: none after the customer's own cancelling, one
// after a failure of the phone.
test.each([
  ['USER_CANCELED', false],
  ['GENERATE_KEY_FAILED', true],
])(
  'when the phone fails to keep the token by %s, biometric payment stays off',
  async (code, isTold) => {
    jest.spyOn(biometricStore, 'encrypt').mockRejectedValue({ code });
    await open({ type: 'sign' });
    await type('135790');
    await giveKey('a');
    await answer('noPassword/pay', { token: 'secret' });
    expect(screen.queryByText(/^Face\/Touch ID verification failed/) !== null).toBe(isTold);
    // The server has accepted and given its token, but the flag needs the token to be kept on the
    // phone as well.
    expect(hasBiometricPay()).toBe(false);
    expect(topRoute()).toBe('PwdVerify');
  },
);

test('a token that changed biometrics made worthless switches biometric payment off', async () => {
  appStore.dispatch(setHasOpenBiometricPay(true));
  // The token is read only after the new password has been typed twice, so the failure shows up at
  // that point.
  jest.spyOn(biometricStore, 'decrypt').mockRejectedValue({ code: 'KEY_INVALID' });
  const clear = jest.spyOn(biometricStore, 'clear').mockResolvedValue();
  await open({ type: 'bioModify' });
  await type('246801');
  await type('246801');
  expect(screen.getByText(/^Biometric data changed/)).toBeTruthy();
  expect(hasBiometricPay()).toBe(false);
  expect(clear).toHaveBeenCalledWith('PAY_TOKEN');
  // Without a readable token there is no proof to send, so not even a key is fetched.
  expect(server.calls).toHaveLength(0);
});

test('without a key nothing is sent, and the password is typed anew', async () => {
  await open({ type: 'pwdModify' });
  await type('135790');
  // The answer has an id but no pubKeyStr, so there is nothing to encrypt under.
  await answer('passwordPubkey', { keyId: 'a' });
  // The key request is the only one; no password check followed it.
  expect(server.calls).toHaveLength(1);
  await type('135790');
  // The new input asks for a key again instead of making do with the incomplete one.
  expect(server.calls).toHaveLength(2);
});

test('an identity proof travels with the new password and the code', async () => {
  const extraObj = { idType: 'I', idNumber: 'S9012345A', birthDate: '1990-04-18' } as const;
  await open({ type: 'idModify', extraObj });
  await type('246801');
  await type('246801');
  // The server's answer to the code request includes the prefix, which has to come back with the
  // code in the update.
  const sent = { otpPrefix: 'ABC', areaCode: '+65', mobileNo: '****4567' };
  expect(await answer('send/otp', sent)).toEqual({ otpTag: 'CERTIFICATE' });
  await pass(1000);
  await typeSmsCode('123456');
  await giveKey('a');
  // Everything goes in one request: the proof field by field, the code with its prefix, and the
  // new password under its key. No old password is among it.
  expect(await answer('password/update')).toEqual({
    updateType: 'CERTIFICATE',
    ...extraObj,
    otp: '123456',
    otpPrefix: 'ABC',
    token: '',
    newPayPasswordV2: '246801 under a',
    newKeyId: 'a',
  });
  expect(topRoute()).toBe('PaySetting');
});

// The middle value is the code the prompt fails with, undefined for success; the last is the route
// the journey ends on. A prompt that fails leads to the settings instead of the source.
test.each([
  ['answered', undefined, 'ReceivePage'],
  ['dismissed', 'USER_CANCELED', 'PaySetting'],
  ['failed too often', 'FAILED', 'PaySetting'],
])(
  'a first password, set with a code, may be put behind biometrics at once; their prompt, %s, leads on',
  async (_, failure, route) => {
    if (failure) jest.spyOn(biometricStore, 'encrypt').mockRejectedValue({ code: failure });
    await setFirstPassword();
    await press('Confirm');
    await giveKey('b');
    // The password just set is sent once more under a new key, without the customer having to type
    // it again.
    expect(await answer('noPassword/pay', { token: 'secret' })).toMatchObject({
      payPasswordV2: '246801 under b',
    });
    // The flag follows the prompt: !undefined is true, and with either failure code it is false.
    expect(hasBiometricPay()).toBe(!failure);
    expect(topRoute()).toBe(route);
  },
);

test('a first password is set, also when there is no key to put it behind biometrics', async () => {
  await setFirstPassword();
  await press('Confirm');
  // The first password is already set at this point; what gets lost is the key for the step after
  // it.
  server.lastCallTo('passwordPubkey')?.loseConnection();
  await pass();
  expect(topRoute()).toBe('PaySetting');
});

test('a first password leads on at once where the phone has no biometrics to put it behind', async () => {
  jest.spyOn(biometricStore, 'isAvailable').mockResolvedValue(false);
  await setFirstPassword();
  // setFirstPassword has waited out the 2 seconds before an offer, so its absence here is not a
  // matter of looking too early.
  expect(screen.queryByText(/enable biometric payments/)).toBeNull();
  expect(topRoute()).toBe('ReceivePage');
});

test('nothing happens any more to a customer who has left', async () => {
  // A spy without an implementation of its own calls the real method and merely records.
  const encrypt = jest.spyOn(biometricStore, 'encrypt');
  await open({ type: 'sign' });
  await type('135790');
  await giveKey('a');
  // The customer leaves while the request with the password is still open.
  act(() => navigationRef.goBack());
  await answer('noPassword/pay', { token: 'secret' });
  // The token arrives all the same, but it is dropped, and no biometric prompt opens over another
  // screen.
  expect(encrypt).not.toHaveBeenCalled();
});

test('switched on again, biometric payment outlives a slow switch-off', async () => {
  act(() => void appStore.dispatch(globalSlice.actions.setPayPwd(true)));
  act(() => void appStore.dispatch(setHasOpenBiometricPay(true)));
  server.when('pay/query', (call) => call.answer({ passwordFlag: true }));
  await openScreen('PaySetting');
  fireEvent.press(screen.getByRole('switch'));
  await pass();
  await press('Confirm');
  // Held back on purpose: biometric payment is off in the app by now, while the server has not
  // answered yet.
  const end = server.waitingCallTo('noPassword/unPay');
  // The request outlives the screen that sent it, so the pad opened next still has to reckon with
  // it.
  screen.unmount();
  await open({ type: 'sign' });
  await type('135790');
  await giveKey('a');
  // The key is there, yet the switch-on waits for the open switch-off. Sent side by side, the two
  // could reach the server in the wrong order and end what had just begun.
  expect(server.callsTo('noPassword/pay')).toHaveLength(0);
  // A switch-off that fails ends the wait as well, so the switch-on is not held up for good.
  end.loseConnection();
  await pass();
  await answer('noPassword/pay', { token: 'secret' });
  // The late end of the switch-off has not touched the flag set by the newer journey.
  expect(hasBiometricPay()).toBe(true);
});
