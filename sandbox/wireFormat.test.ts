/*
 * Runs a sandbox on a local port and talks to it over HTTP as an application would. `seal` builds
 * the encrypted and signed envelope, `send` posts it and decrypts the answer, and `post` joins the
 * two for the usual case. The tests share one server, which is reset before each of them, and
 * reach past the envelope only for its controls under /sandbox and for `sandbox.world()`.
 */
import { createCipheriv, createDecipheriv, createHash, createHmac, randomBytes } from 'node:crypto';
import { createSandbox } from './createSandbox';
import { readSandboxSettings } from './settings';

// Written from the format itself and not with the server's own functions, so that a mistake there
// can't hide behind the same mistake here.
const { signingKey, wrappingKey, vector } = readSandboxSettings();
const sandbox = createSandbox({ application: { address: 'http://localhost' } });
let address = '';

beforeAll(async () => {
  // Port 0 lets the system pick a free one, which `listen` returns.
  address = `http://127.0.0.1:${await sandbox.listen(0)}`;
});
beforeEach(() => sandbox.reset());
afterAll(() => sandbox.close());

function encrypt(text: string, key: string): string {
  const cipher = createCipheriv('aes-128-cbc', key, vector);
  return Buffer.concat([cipher.update(text), cipher.final()]).toString('base64');
}

function decrypt(text: string, key: string): string {
  const decipher = createDecipheriv('aes-128-cbc', key, vector);
  return Buffer.concat([decipher.update(text, 'base64'), decipher.final()]).toString();
}

/**
 * `signedBody` is signed in place of `body` when given, which imitates a request changed on its
 * way.
 */
type Request = { body?: object; token?: string; time?: number; signedBody?: object };

/**
 * Body and token are encrypted under the request key, and that key under the wrapping key. The
 * signature covers the digest of the clear body, not of its ciphertext.
 */
function seal(path: string, { body = {}, token, time = Date.now(), signedBody }: Request) {
  const requestKey = 'aaaaaaaaaaaaaaaa';
  const nonce = randomBytes(16).toString('hex');
  const hash = createHash('sha256').update(JSON.stringify(signedBody ?? body));
  // The service's name isn't signed: "/velk-service-auth/login/password" counts as
  // "/login/password". The order of the five parts must be the one that `openEnvelope` uses.
  const signed = ['POST', path.replace(/^\/[^/]+/, ''), hash.digest('hex'), time, nonce].join('\n');
  return JSON.stringify({
    device: { id: 'd', name: 'n', platform: 'android', model: 'm' },
    body: encrypt(JSON.stringify(body), requestKey),
    token: token === undefined ? null : encrypt(token, requestKey),
    encipher: {
      mode: '21',
      key: encrypt(requestKey, wrappingKey),
      sign: createHmac('sha256', signingKey).update(signed).digest('hex'),
      time: String(time),
      nonce,
    },
  });
}

async function send(path: string, text: string, headers?: HeadersInit) {
  const response = await fetch(`${address}${path}`, { method: 'POST', body: text, headers });
  const { code, msg, data, encipher } = await response.json();
  // An answer whose data is null comes without `encipher`, as there is nothing to decrypt.
  if (!encipher) return { code, msg, data };
  // The inner call recovers the answer's own key, the outer one reads the data with it.
  return { code, msg, data: JSON.parse(decrypt(data, decrypt(encipher.key, wrappingKey))) };
}

const post = (path: string, request: Request = {}) => send(path, seal(path, request));

async function signIn(): Promise<string> {
  const body = { areaCode: '+65', phoneNumber: '81234567', password: 'Sandbox#2026' };
  const { data } = await post('/velk-service-auth/login/password', { body });
  return data.token;
}

const LOGIN_STATUS = '/velk-service-auth/userInfo/loginStatus';
const CONFIGURATION = '/velk-service-user/settings/queryAppFrontSetting';

test('ciphertexts are those that the application server and its clients agreed on', () => {
  // The 16 bytes of text fill one block, so padding adds a second: 32 bytes, or 44 characters in
  // base64. The fixed results also depend on the configured vector, and change with it.
  expect(encrypt('aaaaaaaaaaaaaaaa', 'ABCDEFGHIJKLMNOP')).toBe(
    '/QXO27BBm0daA4qTC4AtZJ6j7gORW1O22W6wnSoCyIE=',
  );
  expect(encrypt('{}', 'aaaaaaaaaaaaaaaa')).toBe('y2iVJaTjGngVC3CE1OCXUQ==');
});

test('a signed request gets an encrypted answer, and a login lasts until it is ended', async () => {
  const token = await signIn();
  expect(await post(LOGIN_STATUS, { token })).toMatchObject({ code: 0, data: null });
  // The codes keep three cases apart: no token, a token never issued, and below, one whose login
  // has ended.
  expect(await post(LOGIN_STATUS)).toMatchObject({ code: 401 });
  expect(await post(LOGIN_STATUS, { token: 'made-up' })).toMatchObject({ code: 11020090 });

  await fetch(`${address}/sandbox/logins/end`, { method: 'POST' });
  expect(await post(LOGIN_STATUS, { token })).toMatchObject({ code: 11020010 });
});

test('a refusal reads in the language of its request', async () => {
  // The language travels as a header outside the envelope. Without a token the call is sure to be
  // refused.
  const refuse = (language: string) => send(LOGIN_STATUS, seal(LOGIN_STATUS, {}), { language });
  expect([(await refuse('en')).msg, (await refuse('zh')).msg]).toEqual([
    'Please log in.',
    '请登录。',
  ]);
});

test('a request that was changed, delayed or repeated is refused', async () => {
  // The signature is made for 9 while 900 is sent, so the digest of the decrypted body no longer
  // fits it.
  const changed = { body: { amount: 900 }, signedBody: { amount: 9 } };
  expect(await post(CONFIGURATION, changed)).toMatchObject({ code: 11010120 });

  // Twice the five minutes that the server allows, tried in both directions. The signature covers
  // the altered time and is valid, so it is the time check that refuses.
  const tenMinutes = 10 * 60_000;
  for (const time of [Date.now() - tenMinutes, Date.now() + tenMinutes]) {
    expect(await post(CONFIGURATION, { time })).toMatchObject({ code: 11010110 });
  }

  // Sealed once and sent twice, so that both requests carry the same nonce.
  const captured = seal(CONFIGURATION, {});
  expect(await send(CONFIGURATION, captured)).toMatchObject({ code: 0 });
  expect(await send(CONFIGURATION, captured)).toMatchObject({ code: 11010130 });
  // This envelope is new and intact but sealed for another path, which the signature gives away.
  expect(await send(LOGIN_STATUS, seal(CONFIGURATION, {}))).toMatchObject({ code: 11010120 });
});

test('one clock tells the time of answers, judges that of requests, and ends codes', async () => {
  const phone = { areaCode: '+65', phoneNumber: '87654321' };
  const signInByCode = async (sessionId?: string, time?: number) => {
    // Takes the newest text message. Before there is one the code is undefined, and
    // `JSON.stringify` leaves it out of the body.
    const registerCode = sandbox.world().textMessages.at(-1)?.code;
    const body = { ...phone, password: 'Sandbox#2026', sessionId, registerCode };
    return post('/velk-service-auth/login/password', { body, time });
  };
  // The first attempt has no session yet; its answer brings the `sessionId` that the later ones
  // use.
  const { data } = await signInByCode();
  // 744 hours are 31 days. The server's moved clock shows in the `date` header of the answer.
  const passed = await fetch(`${address}/sandbox/hours?passed=744`, { method: 'POST' });
  const time = Date.parse(passed.headers.get('date') ?? '');
  // Rounding to hours hides the header's whole seconds and the time the call takes.
  expect(Math.round((time - Date.now()) / 3_600_000)).toBe(744);
  // Stamped with the real time, this request is 31 days old to the server. The next one carries
  // the server's time, passes the envelope and is refused only for its code.
  expect(await signInByCode(data.sessionId)).toMatchObject({ code: 11010110 });
  expect(await signInByCode(data.sessionId, time)).toMatchObject({ code: 10020310 });
});

test('a new password ends the logins of all phones', async () => {
  // Two logins of the same customer stand for two phones.
  const [token, other] = [await signIn(), await signIn()];
  // Gives a third token and also the `secretToken` for signing in without a password.
  const { data: kept } = await post('/velk-service-auth/no-password/sign', { token: other });
  const proof = '/velk-service-auth/password/verificationCode/phone';
  const { data: sent } = await post(`${proof}/loggedInStatus`, { token });
  const registerCode = sandbox.world().textMessages.at(-1)?.code;
  // The fields of the sent answer go back together with the code; in return come the credentials
  // that the password update takes along.
  const { data: checkCredentials } = await post(`${proof}/check`, {
    body: { ...sent, registerCode },
  });
  const passwords = { oldPassword: 'Sandbox#2026', newPassword: 'Sandbox#2027' };
  const body = { ...passwords, checkCredentials };
  expect(await post('/velk-service-auth/password/update', { token, body })).toMatchObject({
    code: 0,
  });
  // The login that made the change ends like the others.
  for (const login of [token, other, kept.token]) {
    expect(await post(LOGIN_STATUS, { token: login })).toMatchObject({ code: 11020010 });
  }
  // The secret from before the change no longer signs in either.
  const byBiometrics = { body: { secretToken: kept.secretToken } };
  expect(await post('/velk-service-auth/login/withoutSecret', byBiometrics)).toMatchObject({
    code: 11030130,
  });
});

test('a change by one call shows in the next, until a reset', async () => {
  const list = '/velk-service-user/customer/card/collect/queryList/v5';
  const waiting = async (token: string) => {
    const { data } = await post(list, { token });
    return data.cardList.filter((card: { cardActivateFlag: number }) => card.cardActivateFlag);
  };
  const token = await signIn();
  // Needs at least one card that waits for activation among the customer's cards.
  const [card, ...others] = await waiting(token);
  const body = { cardNumber: card.cardNo, activateType: 2 };
  const activated = await post('/velk-service-user/customer/card/active/activeRovuv/v2', {
    token,
    body,
  });
  expect(activated.code).toBe(0);
  // The remaining cards must be unchanged and in the same order.
  expect(await waiting(token)).toEqual(others);

  await fetch(`${address}/sandbox/reset`, { method: 'POST' });
  // Signs in anew after the reset and expects the activated card back in its old place.
  expect(await waiting(await signIn())).toEqual([card, ...others]);
});

test('a fault ordered for a path comes as often as ordered', async () => {
  const order = { path: CONFIGURATION, code: 5, times: 2 };
  // The sandbox's own controls take plain JSON without an envelope.
  await fetch(`${address}/sandbox/faults`, { method: 'POST', body: JSON.stringify(order) });
  const codes = [];
  // The calls run one after another, so the third shows that the two ordered faults are used up.
  for (let count = 0; count < 3; count += 1) codes.push((await post(CONFIGURATION)).code);
  expect(codes).toEqual([5, 5, 0]);
});

test('the dictionary file is sent again only when it has changed', async () => {
  const file = `${address}/velk-public/app/rn/zelvor_case_approve.json`;
  const first = await fetch(file);
  expect(Object.keys(await first.json())).toContain('SOURCE_OF_WEALTH_LIST');
  // Sending the file's tag back asks for it only if it has changed; 304 means that it hasn't.
  const headers = { 'If-None-Match': first.headers.get('etag') ?? '' };
  expect((await fetch(file, { headers })).status).toBe(304);
});
