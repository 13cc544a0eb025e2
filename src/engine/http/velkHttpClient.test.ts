/*
 * Tests the client without a network: a fake adapter records each request in `exchanges` and
 * leaves it pending until the test answers it. A test starts a call, waits with `sent` for the
 * request to get through the client's own steps, looks inside with `open` and replies with
 * `answer`. Time is faked, so the duplicate guard and the clock correction can be tested without
 * waiting. `ENV`, the token, the overrides and the clock offset are shared by the whole module and
 * are therefore reset before each test.
 */
import { createDecipheriv } from 'node:crypto';
import type { AxiosInstance, InternalAxiosRequestConfig } from 'axios';
import { ENV } from '@/engine/environment/env';
import { onLoginEnded } from '@/engine/session/loginEnd';
import { TokenService } from '@/engine/session/TokenService';
import { buildSettings } from '@/platform/buildSettings';
import { quietConsole } from '@/testing/quietConsole';
import { createHTTPClient } from './createHTTPClient';
import { setEncipherOverrideMem } from './encipherOverride';
import type { EncipheredEnvelope } from './envelopes';
import { setGrayEnvMem } from './grayEnv';
import { resetClockOffset } from './serverClock';
import { encryptText } from './wireCipher';

/**
 * `date` becomes the "Date" header, from which the client corrects its clock; without it the
 * offset stays as it is.
 */
type Answer = { data: unknown; date?: string };
type Exchange = { request: InternalAxiosRequestConfig; answer: (answer: Answer) => void };

/**
 * Tests change `appMode` and `baseUrl` in place; this copy brings the built values back before the
 * next one.
 */
const built = { ...ENV };
const tokenService = TokenService.getInstance();

/** What reached the network, each waiting for its answer. */
let exchanges: Exchange[];
let client: AxiosInstance;

beforeEach(async () => {
  // `settle` needs a real `setImmediate`, or it would never return. `Date` and `setTimeout` stay
  // faked, so `advanceTimersByTime` moves the time that the duplicate guard sees.
  jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate'] });
  quietConsole();
  Object.assign(ENV, built);
  setEncipherOverrideMem(undefined);
  setGrayEnvMem('');
  resetClockOffset();
  await tokenService.removeToken();
  exchanges = [];
  client = createHTTPClient({
    adapter: (request) =>
      new Promise((resolve, reject) => {
        // An adapter has to heed cancellation itself. Without this line a superseded request would
        // stay pending until somebody answered it.
        request.cancelToken?.promise.then(reject);
        exchanges.push({
          request,
          // The HTTP status is 200 throughout, so every refusal in these tests is told by the
          // envelope's code alone.
          answer: ({ data, date }) =>
            resolve({
              data,
              status: 200,
              statusText: '',
              headers: { Date: date },
              config: request,
            }),
        });
      }),
  });
});

afterEach(async () => {
  // Ends the calls that a test left open, before the timers change back. An exchange that was
  // answered already isn't affected, since a promise settles once.
  for (const exchange of exchanges) exchange.answer({ data: { code: 0 } });
  await settle();
  jest.useRealTimers();
  jest.restoreAllMocks();
});

/** Lets everything run that doesn't wait for time or for the network. */
async function settle() {
  // Each turn runs all promise callbacks that are due; several turns also cover steps that wait
  // for a turn themselves.
  for (let turn = 0; turn < 5; turn += 1) await new Promise(setImmediate);
}

/**
 * The index counts requests in the order in which they reached the adapter, so a request that is
 * sent again has an index of its own.
 */
async function sent(index: number): Promise<Exchange> {
  await settle();
  const exchange = exchanges[index];
  if (!exchange) throw new Error(`Request ${index} wasn't sent`);
  return exchange;
}

async function answer(index: number, data: unknown, date?: string) {
  (await sent(index)).answer({ data, date });
}

/**
 * Uses Node's cipher instead of `decryptText`, so that a mistake shared by both halves of
 * `wireCipher` can't hide itself.
 */
function decipher(text: string, key: string): string {
  const cipher = createDecipheriv('aes-128-cbc', key, buildSettings.requestVector);
  return cipher.update(text, 'base64', 'utf8') + cipher.final('utf8');
}

/**
 * Goes the server's way: the wrapping key opens the request key, and that key opens the body and
 * the token. A null token stays null.
 */
function open({ request }: Exchange) {
  const envelope: EncipheredEnvelope = JSON.parse(request.data);
  const key = decipher(envelope.encipher.key, buildSettings.requestWrappingKey);
  return {
    ...envelope,
    body: JSON.parse(decipher(envelope.body, key)),
    token: envelope.token && decipher(envelope.token, key),
  };
}

/**
 * The answer has a key of its own, 16 bytes long as AES-128 demands and unrelated to the
 * request's, so the client must unwrap it from `encipher.key`. The code is a text here and reaches
 * the caller as a number.
 */
function encrypted(data: unknown) {
  const { requestVector, requestWrappingKey } = buildSettings;
  return {
    code: '0',
    msg: '',
    data: encryptText(JSON.stringify(data), 'the-answer-key-1', requestVector),
    encipher: { key: encryptText('the-answer-key-1', requestWrappingKey, requestVector) },
  };
}

describe('a request', () => {
  it('carries the normalised body and the token, encrypted, and gets its answer in clear', async () => {
    tokenService.setToken('T-1');
    // The note loses its spaces, and the number 1 under `payAmount` becomes "100", its amount in
    // cents.
    const call = client.post('/service/pay', { note: ' a ', payAmount: 1 });
    const exchange = await sent(0);
    const { headers } = exchange.request;
    expect(open(exchange)).toMatchObject({
      source: 'APP',
      appName: 'Velk-Rovuv',
      body: { note: 'a', payAmount: '100' },
      token: 'T-1',
      encipher: { mode: '21' },
    });
    expect([headers.get('language'), headers.get('version')]).toEqual(['en', ENV.version]);
    expect(exchange.request.timeout).toBe(10_000);
    exchange.answer({ data: encrypted({ paid: true }) });
    expect((await call).data).toMatchObject({ code: 0, data: { paid: true } });
  });

  it('waits longer for a change than for anything else, also when it is sent again', async () => {
    const path = '/velk-virtual-account/v3/virtualAccount/manualRepayment';
    client.post(path, { repaymentAmount: '100' }).catch(() => {});
    // This code makes the client send the request again, which gives the second exchange whose
    // timeout is compared.
    await answer(0, { code: 11010110 });
    const timeouts = [await sent(0), await sent(1)].map(({ request }) => request.timeout);
    expect(timeouts).toEqual([60_000, 60_000]);
  });

  it('travels in a plain envelope where a test build switched encryption off', async () => {
    ENV.appMode = 'sit';
    setEncipherOverrideMem('-1');
    client.post('/service/list');
    const { request } = await sent(0);
    const envelope = JSON.parse(request.data);
    // The order counts too. There is no `encipher` member, and no `body` either, as nothing was
    // posted.
    const members = ['device', 'source', 'appName', 'token', 'startTime'];
    expect(Object.keys(envelope)).toEqual(members);
    expect(envelope.token).toBeNull();
  });

  it('keeps encryption and leaves the gray tag out in production', async () => {
    // Both switches are set, but `appMode` keeps its built value, under which neither has an
    // effect.
    setEncipherOverrideMem('-1');
    setGrayEnvMem('blue');
    client.post('/service/list');
    const exchange = await sent(0);
    // A call without a body is sealed as '{}', so the server always finds JSON to decipher.
    expect(open(exchange).body).toEqual({});
    expect(exchange.request.headers.has('X-Gray-Env')).toBe(false);
  });

  it('goes out untouched to another server, and its answer comes back as it is', async () => {
    ENV.appMode = 'sit';
    setGrayEnvMem('blue');
    const request = { baseURL: '' };
    const call = client.post('https://files.example.com/a', { note: ' a ' }, request);
    const exchange = await sent(0);
    expect(JSON.parse(exchange.request.data)).toEqual({ note: ' a ' });
    expect(exchange.request.headers.has('X-Gray-Env')).toBe(false);
    expect(exchange.request.headers.has('language')).toBe(false);
    // From the app server this code would end the login and reject; from elsewhere it is mere
    // data.
    exchange.answer({ data: { code: 11020010 } });
    expect((await call).data).toEqual({ code: 11020010 });
  });

  it('gets its answer in clear although encryption was switched off meanwhile', async () => {
    ENV.appMode = 'sit';
    const call = client.post('/service/list');
    await sent(0);
    // The switch changes between request and answer, and the encrypted answer must still be
    // deciphered.
    setEncipherOverrideMem('-1');
    await answer(0, encrypted({ items: 1 }));
    expect((await call).data).toMatchObject({ code: 0, data: { items: 1 } });
  });

  it('has its answer matched to the server that is in use when it arrives', async () => {
    ENV.appMode = 'sit';
    const call = client.post('/service/list');
    await sent(0);
    // The request now counts as one to another server: its answer keeps the code as a text and
    // resolves, where '7' would otherwise reject.
    ENV.baseUrl = 'https://other.example.com';
    await answer(0, { code: '7', data: 'x' });
    expect((await call).data).toEqual({ code: '7', data: 'x' });
  });
});

describe('the duplicate guard', () => {
  const duplicated = '[pendingQueen] duplicated within 3s: /service/pay';
  const superseded = '[pendingQueen] superseded by newer duplicate: /service/pay';

  it.each(['21', '-1'] as const)('cancels a repeat at once, under encryption %s', async (mode) => {
    ENV.appMode = 'sit';
    setEncipherOverrideMem(mode);
    const first = client.post('/service/pay', { to: 'a' });
    await sent(0);
    // The repeats come 1000 and 2500 ms after the first request, both within the three seconds. '
    // a ' equals 'a' because bodies are compared after trimming.
    for (const wait of [1000, 1500]) {
      jest.advanceTimersByTime(wait);
      const repeat = client.post('/service/pay', { to: ' a ' });
      await expect(repeat).rejects.toMatchObject({ code: 'ERR_CANCELED', message: duplicated });
    }
    client.post('/service/pay', { to: 'b' });
    // The request with 'b' hasn't reached the adapter yet, so the one exchange is the first
    // request and the repeats left none. 'b' becomes exchange 1 and the last call exchange 2.
    expect(exchanges).toHaveLength(1);
    await answer(0, { code: 0 });
    await first;
    // Only 2500 ms have passed, yet the same body may go out: the guard ends with the answer.
    client.post('/service/pay', { to: 'a' });
    await sent(2);
  });

  it('lets a repeat after three seconds replace the pending request, and guards that one', async () => {
    const first = client.post('/service/pay', { to: 'a' });
    await sent(0);
    jest.advanceTimersByTime(3001);
    client.post('/service/pay', { to: 'a' }).catch(() => {});
    await expect(first).rejects.toMatchObject({ code: 'ERR_CANCELED', message: superseded });
    await sent(1);
    // The three seconds count anew from the replacement, so this call is the duplicate of the
    // second one.
    await expect(client.post('/service/pay', { to: 'a' })).rejects.toThrow(duplicated);
    expect(exchanges).toHaveLength(2);
  });

  it('never has a customer wait for what the one before has asked', async () => {
    tokenService.setToken('T-1');
    const first = client.post('/service/pay');
    await sent(0);
    await tokenService.removeToken();
    tokenService.setToken('T-2');
    // Same path and body with no time passed, but another token: the new call replaces the old one
    // instead of being cancelled as its duplicate.
    const second = client.post('/service/pay');
    await expect(first).rejects.toThrow(superseded);
    await answer(1, { code: 0, data: 'T-2' });
    expect((await second).data.data).toBe('T-2');
  });
});

describe('an answer', () => {
  it('outside the time window has the request sent once more, by the clock of the server', async () => {
    const body = { payAmount: 1 };
    const call = client.post('/service/pay', body);
    const first = open(await sent(0));
    // The server is ten minutes ahead. Its header has whole seconds, so up to 999 ms are lost,
    // hence the tolerance of 1000 below.
    const serverTime = Date.now() + 600_000;
    await answer(0, { code: '11010110' }, new Date(serverTime).toUTCString());

    const second = open(await sent(1));
    // Still "100": sending again doesn't convert the amount a second time.
    expect(second.body).toEqual({ payAmount: '100' });
    expect(Math.abs(Number(second.encipher.time) - serverTime)).toBeLessThanOrEqual(1000);
    expect(second.encipher.nonce).not.toBe(first.encipher.nonce);
    expect(second.encipher.key).not.toBe(first.encipher.key);

    // The same refusal again is final, so a clock that can't be corrected causes no endless loop.
    await answer(1, { code: 11010110, msg: 'again' });
    await expect(call).rejects.toEqual({ code: 11010110, msg: 'again' });
    expect(exchanges).toHaveLength(2);
  });

  it('outside the time window is final when another login has begun meanwhile', async () => {
    tokenService.setToken('T-1');
    const call = client.post('/service/pay', { payAmount: 1 });
    await sent(0);
    // The request belongs to T-1's login. Sending it again now would make the payment in the login
    // of T-2.
    tokenService.endLogin();
    tokenService.setToken('T-2');
    await answer(0, { code: 11010110 });
    await expect(call).rejects.toEqual({ code: 11010110 });
    expect(exchanges).toHaveLength(1);
  });

  it.each([
    ['without data gives an empty object', { code: '0', data: null }, { code: 0, data: {} }],
    ['that is not encrypted passes', { code: 0, data: 'text' }, { code: 0, data: 'text' }],
  ])('%s', async (_, data, expected) => {
    const call = client.get('/service/list');
    await answer(0, data);
    expect((await call).data).toEqual(expected);
  });

  // A missing code doesn't pass for success, and members that the client doesn't know survive in
  // the rejection.
  it.each([
    [
      'another code',
      { code: '10010010', msg: 'No', extra: 1 },
      { code: 10010010, msg: 'No', extra: 1 },
    ],
    ['no code', { data: 1 }, { data: 1 }],
    ['no envelope', '', ''],
  ])('with %s rejects with all of it', async (_, data, expected) => {
    const call = client.post('/service/list');
    await answer(0, data);
    await expect(call).rejects.toEqual(expected);
  });

  it('names static files by their public address, but in lists inside objects', async () => {
    const stored = `${buildSettings.objectStoreUrl}/a.png`;
    const shown = `${buildSettings.staticUrl.replace('/app/rn', '')}/a.png`;
    const call = client.post('/service/list');
    // The address stands in three places: as an item of the outer list, as a field and in a list
    // inside an object. The last one stays as stored.
    await answer(0, { code: 0, data: [stored, { icon: stored, all: [stored] }] });
    expect((await call).data.data).toEqual([shown, { icon: shown, all: [stored] }]);
  });
});

describe('a logout code', () => {
  it.each([401, 11020090, 11030100, 11020010, 11020020])(
    '%d ends the login before the caller hears of it',
    async (code) => {
      const events: string[] = [];
      // The listener throws on purpose: its failure must neither keep the token alive nor replace
      // the rejection that the caller gets.
      const stop = onLoginEnded(() => {
        events.push('caches cleared');
        throw new Error('not cleared');
      });
      tokenService.setToken('T-1');
      // Reads the token at the moment of the rejection, which proves that it was gone by then and
      // not just afterwards.
      const call = client.post('/service/list').catch((envelope) => {
        events.push(`rejected ${envelope.code}, token ${tokenService.getTokenCache()}`);
      });
      await answer(0, { code: String(code) });
      await call;
      // Without this the listener would also run, and throw, in the cases that follow.
      stop();
      expect(events).toEqual(['caches cleared', `rejected ${code}, token null`]);
    },
  );

  it('for a request of an earlier login leaves the present one alone', async () => {
    tokenService.setToken('T-1');
    const late = client.post('/service/list');
    await sent(0);
    await tokenService.removeToken();
    tokenService.setToken('T-2');
    await answer(0, { code: 11020010, msg: 'Please sign in again' });
    // The message is dropped along with the logout, as it was meant for the customer of T-1.
    await expect(late).rejects.toEqual({ code: 11020010 });
    expect(tokenService.getTokenCache()).toBe('T-2');
  });
});

it('a refusal of an earlier login has no words for whoever is here now', async () => {
  tokenService.setToken('T-1');
  const late = client.post('/service/pay');
  await sent(0);
  await tokenService.removeToken();
  // Code 12 is no logout code, and nobody has signed in since; the text is withheld all the same,
  // because the login that asked is over.
  await answer(0, { code: 12, msg: 'Your balance is S$ 3.00' });
  await expect(late).rejects.toEqual({ code: 12 });
});
