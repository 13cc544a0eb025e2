/*
 * Tests how the store keeps values apart by alias, how it waits for the application to be in
 * front, and which code each failure gets. Some tests spy on single `SecureStore` calls to force
 * an outcome; the others steer a fake phone that is left, touched or made to lose its keys. On
 * that phone an operation stays pending until the test touches the sensor, so its promise is
 * started first and awaited last.
 */
import * as SecureStore from 'expo-secure-store';
import { fakePhone } from '@/testing/fakePhone';
import { biometricProbe } from './biometricProbe';
import { biometricStore } from './biometricStore';
import { secureStore } from './secureStore';

const prompt = { title: 'Security', subtitle: '', negativeButtonText: 'Cancel' };

/** How the native module words a failure; the code is the same for all of them. */
const authenticationFailure = (cause: string) =>
  Object.assign(
    new Error(`Calling the native function has failed. Could not Authenticate the user: ${cause}`),
    { code: 'ERR_AUTHENTICATION' },
  );

/**
 * Success becomes a text that equals no code, so a promise that wrongly resolves fails the
 * comparison. The rejection is handled at once, even when the test awaits the result later.
 */
const codeOf = (promise: Promise<unknown>) =>
  promise.then(
    () => 'no failure',
    (error) => error.code,
  );

// Some spies below reject on every call and would otherwise fail the tests after them.
afterEach(() => jest.restoreAllMocks());

test('aliases are independent, and one that was cleared holds nothing', async () => {
  await biometricStore.encrypt('LOGIN', 'login secret', prompt);
  await biometricStore.encrypt('PAY', 'pay secret', prompt);
  await biometricStore.clear('LOGIN');

  // `clear` removes the mark along with the value; a mark left behind would turn this into
  // KEY_INVALID.
  await expect(codeOf(biometricStore.decrypt('LOGIN', prompt))).resolves.toBe('DATA_NOT_FOUND');
  await expect(codeOf(biometricStore.clear('LOGIN'))).resolves.toBe('DATA_NOT_FOUND');
  await expect(biometricStore.decrypt('PAY', prompt)).resolves.toBe('pay secret');
});

test('a value that was stored and is gone means that the biometrics changed', async () => {
  await biometricStore.encrypt('PAY', 'pay secret', prompt);
  // Only the value disappears here. The mark that `encrypt` wrote stays, and it alone decides
  // between KEY_INVALID and DATA_NOT_FOUND.
  jest.spyOn(SecureStore, 'getItemAsync').mockResolvedValue(null);

  await expect(codeOf(biometricStore.decrypt('PAY', prompt))).resolves.toBe('KEY_INVALID');
});

test('a value outlasts a prompt that took too long', async () => {
  await biometricStore.encrypt('PAY', 'pay secret', prompt);
  const failure = Object.assign(new Error('Invalid operation handle'), { code: 'ERR_DECRYPT' });
  // Only the first read fails, so this passes only if the read is repeated beneath `decrypt`,
  // which itself asks once.
  jest.spyOn(SecureStore, 'getItemAsync').mockRejectedValueOnce(failure);
  await expect(biometricStore.decrypt('PAY', prompt)).resolves.toBe('pay secret');
});

// All four failures carry the same native code, so the message decides. The second matches by its
// "(code: 5)"; the lockout matches no pattern and falls through to FAILED.
test.each([
  ['User canceled the authentication. Cancel', 'USER_CANCELED'],
  ['Unknown error (code: 5). Fingerprint operation cancelled.', 'USER_CANCELED'],
  ['No biometrics are currently enrolled', 'GENERATE_KEY_FAILED'],
  ['Lockout. Too many attempts', 'FAILED'],
])('the system\'s "%s" becomes %s', async (cause, code) => {
  const failure = authenticationFailure(cause);
  jest.spyOn(SecureStore, 'setItemAsync').mockRejectedValue(failure);
  jest.spyOn(SecureStore, 'getItemAsync').mockRejectedValue(failure);

  await expect(codeOf(biometricStore.encrypt('NEW', 'value', prompt))).resolves.toBe(code);
  await expect(codeOf(biometricStore.decrypt('NEW', prompt))).resolves.toBe(code);
});

test('who leaves before the prompt comes finds it on the way back, and every later one', async () => {
  const phone = fakePhone();
  await phone.leave();
  // Not awaited: it stays pending until the phone comes back and is touched, so awaiting it here
  // would hang the test.
  const storing = biometricStore.encrypt('LOGIN', 'secret', prompt);
  await phone.comeBack();
  await phone.touch();
  await storing;

  await phone.leave();
  const reading = biometricStore.decrypt('LOGIN', prompt);
  // Clearing neither prompts nor waits for the front, so it settles while the read is still held
  // back. It rejects when the alias holds nothing, which doesn't matter here.
  await biometricStore.clear('PAY').catch(() => {});
  expect(phone.isPromptShown()).toBe(false);
  await phone.comeBack();
  await phone.touch();
  await expect(reading).resolves.toBe('secret');
});

test('who leaves while the prompt is open has closed it', async () => {
  const phone = fakePhone();
  const storing = codeOf(biometricStore.encrypt('LOGIN', 'secret', prompt));
  // Lets the pending promise steps run, so that `encrypt` has passed its wait for the front.
  // Leaving sooner would postpone the prompt instead of closing it.
  await new Promise(setImmediate);
  await phone.leave();
  await expect(storing).resolves.toBe('USER_CANCELED');
});

test('a phone that refuses its older keys can keep and read values again', async () => {
  const phone = fakePhone();
  // The work has already begun when it is passed in; one turn of the event loop lets it reach its
  // prompt before the touch.
  const touched = async <Result>(work: Promise<Result>) => {
    await new Promise(setImmediate);
    await phone.touch();
    return work;
  };
  await touched(biometricStore.encrypt('PAY', 'old', prompt));
  await secureStore.setItem('profile', 'old');
  phone.loseKeys();
  // Needs no touch: the refused key ends the read by itself.
  await expect(codeOf(biometricStore.decrypt('PAY', prompt))).resolves.toBe('KEY_INVALID');
  // What can't be read isn't none.
  await expect(secureStore.getItem('profile')).rejects.toThrow();
  expect(() => secureStore.getItemSync('profile')).toThrow();

  await touched(biometricStore.encrypt('PAY', 'new', prompt));
  await expect(touched(biometricStore.decrypt('PAY', prompt))).resolves.toBe('new');
  await secureStore.setItem('profile', 'new');
  expect(secureStore.getItemSync('profile')).toBe('new');
  await expect(secureStore.getItem('profile')).resolves.toBe('new');

  await biometricStore.clear('PAY');
  await expect(codeOf(biometricStore.decrypt('PAY', prompt))).resolves.toBe('DATA_NOT_FOUND');
  await secureStore.deleteItem('profile');
  expect(secureStore.getItemSync('profile')).toBeNull();
});

test.each([
  ['ready', 'ready', true],
  ['nothing enrolled', 'ready', false],
  ['busy', 'busy', false],
] as const)(
  'with strong biometrics %s and weak ones %s, a value can be kept: %p',
  async (strong, weak, canKeep) => {
    // Only the strong sensors decide: in the second row the weak ones are ready, and still nothing
    // can be kept.
    Object.assign(fakePhone().sensors, { strong, weak });
    expect(await biometricProbe.hasHardware()).toBe(true);
    expect(await biometricProbe.isEnrolled()).toBe(canKeep);
    expect(await biometricStore.isAvailable()).toBe(canKeep);
  },
);
