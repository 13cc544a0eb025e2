/*
 * Checks when encryptPayPwd fetches a key, that it keeps none for the next call, and that a bad
 * key makes it fail.
 */
import { getRsaEncrypt } from '@/engine/utilities/getRsaEncrypt';
import { BIOLOGY_ID, EMPTY_PAY_PWD_CIPHER, encryptPayPwd } from './payPassword';

/**
 * Keeps text and key readable in the result, so that a test sees which key was used.
 */
const encrypt = (text: string, key: string) => `${text} under ${key}`;

it('asks for no key when there is no password to encrypt', async () => {
  const fetchKey = jest.fn();
  for (const password of ['', undefined, BIOLOGY_ID]) {
    const cipher = await encryptPayPwd(password, { fetchKey, encrypt });
    expect(cipher).toEqual({ payPasswordV2: '', keyId: '' });
    // Each call returns its own copy: a change to it must not reach the shared constant.
    cipher.keyId = 'changed';
  }
  expect(EMPTY_PAY_PWD_CIPHER.keyId).toBe('');
  expect(fetchKey).not.toHaveBeenCalled();
});

it('encrypts every password under the key of its own moment', async () => {
  let keyId = 0;
  const fetchKey = async () => {
    keyId += 1;
    return { keyId, pubKeyStr: `key ${keyId}` };
  };
  const ciphers = [
    await encryptPayPwd('123456', { fetchKey, encrypt }),
    await encryptPayPwd('123456', { fetchKey, encrypt }),
  ];
  expect(ciphers).toEqual([
    { payPasswordV2: '123456 under key 1', keyId: 1 },
    { payPasswordV2: '123456 under key 2', keyId: 2 },
  ]);
});

// The first two keys fail the check for empty members. The third passes it and fails in
// getRsaEncrypt; with undefined as message, toThrow accepts any error.
it.each([
  [{}, 'payPasswordPubkey: malformed key'],
  [{ keyId: 'K', pubKeyStr: '' }, 'payPasswordPubkey: malformed key'],
  [{ keyId: 'K', pubKeyStr: 'not a key' }, undefined],
])('fails without a usable key: %j', async (key, message) => {
  const source = { fetchKey: async () => key, encrypt: getRsaEncrypt };
  await expect(encryptPayPwd('123456', source)).rejects.toThrow(message);
});
