import dayjs from 'dayjs';
import type { RequestEnvelope } from './envelopes';
import { formattingRequestParams } from './formattingRequestParams';
import { sealEnvelope } from './sealEnvelope';
import { signPath } from './signPath';
import { bodyHash, decryptText, encryptText, signHmac } from './wireCipher';

const keys = {
  wrappingKey: 'ABCDEFGHIJKLMNOP',
  signingKey: '0123456789abcdef0123456789abcdef',
  vector: 'abcdefghijklmnop',
};
const requestKey = 'aaaaaaaaaaaaaaaa';

describe('ciphertexts', () => {
  it.each([
    [
      'the request key',
      requestKey,
      keys.wrappingKey,
      '/QXO27BBm0daA4qTC4AtZJ6j7gORW1O22W6wnSoCyIE=',
    ],
    ['an empty body', '{}', requestKey, 'y2iVJaTjGngVC3CE1OCXUQ=='],
    ['a token', 'T-1', requestKey, '3uvRQKDL3ItDIUJgsOdTYg=='],
  ])('of %s are those that the server knows', (_, text, key, cipherText) => {
    expect(encryptText(text, key, keys.vector)).toBe(cipherText);
    expect(decryptText(cipherText, key, keys.vector)).toBe(text);
  });

  it('carry any text', () => {
    const text = '{"name":"陈大文 é 🙂"}'.repeat(100);
    expect(decryptText(encryptText(text, requestKey, keys.vector), requestKey, keys.vector)).toBe(
      text,
    );
  });

  it('are refused when they hold no text', () => {
    const foreign = encryptText('some text that fills more than a block', requestKey, keys.vector);
    expect(() => decryptText(foreign, keys.wrappingKey, keys.vector)).toThrow();
  });
});

describe('a sealed envelope', () => {
  const envelope: RequestEnvelope = {
    device: { id: 'D', name: 'N', platform: 'android', model: 'M' },
    source: 'APP',
    appName: 'Velk-Rovuv',
    token: null,
    startTime: 5,
  };
  const target = { method: 'post', path: '/notification/list', version: '3.0.0', mode: '21' };
  const seal = { requestKey, nonce: '00ff', time: '1700000000000' };

  it('signs and encrypts "{}" when there is no body', () => {
    const sealed = sealEnvelope(envelope, target, seal, keys);
    const signed = `POST\n/notification/list\n${bodyHash('{}')}\n1700000000000\n00ff`;
    expect(JSON.stringify(sealed)).toBe(
      JSON.stringify({
        device: envelope.device,
        source: 'APP',
        appName: 'Velk-Rovuv',
        startTime: 5,
        body: 'y2iVJaTjGngVC3CE1OCXUQ==',
        token: null,
        version: '3.0.0',
        encipher: {
          mode: '21',
          key: '/QXO27BBm0daA4qTC4AtZJ6j7gORW1O22W6wnSoCyIE=',
          sign: signHmac(keys.signingKey, signed),
          time: '1700000000000',
          nonce: '00ff',
        },
      }),
    );
  });

  it('signs the very text that it encrypts', () => {
    let readings = 0;
    const body = { toJSON: () => ({ reading: ++readings }) };
    const sealed = sealEnvelope({ ...envelope, body, token: 'T-1' }, target, seal, keys);
    const text = decryptText(sealed.body, requestKey, keys.vector);
    const signed = `POST\n/notification/list\n${bodyHash(text)}\n1700000000000\n00ff`;
    expect(sealed.encipher.sign).toBe(signHmac(keys.signingKey, signed));
    expect(sealed.token).toBe('3uvRQKDL3ItDIUJgsOdTYg==');
  });
});

describe('the signed path', () => {
  const host = 'https://app.example.com';
  it.each([
    ['/velk-service-user/customer/card/list/v5', host, '/customer/card/list/v5'],
    ['/velk-service-user/notification/list?pageNo=1&next=/a/b', host, '/notification/list'],
    ['velk-service-user/notification/list', host, '/notification/list'],
    ['/velk-service-user', host, '/velk-service-user'],
    ['', host, '/'],
    ['HTTPS://other.example.com/service/path', `${host}/gateway`, '/path'],
    ['/velk-service-user/list', `${host}/gateway/`, '/velk-service-user/list'],
  ])('of "%s" under %s is %s', (url, baseURL, path) => {
    expect(signPath({ url, baseURL })).toBe(path);
  });
});

describe('a normalised body', () => {
  const date = new Date(2025, 2, 7, 16, 5, 9);

  it.each<[string, unknown, unknown]>([
    ['texts are trimmed', { phoneNumber: ' 81 23 ' }, { phoneNumber: '81 23' }],
    [
      'amounts become cents',
      { paymentAmount: 12.345, Amount: 12.5 },
      { paymentAmount: '1235', Amount: '1250' },
    ],
    [
      'cents are whole',
      { feeAmount: 0.29, taxAmount: 1.005 },
      { feeAmount: '29', taxAmount: '100' },
    ],
    ['halves leave zero', { aAmount: -0.125, bAmount: 0.125 }, { aAmount: '-13', bAmount: '13' }],
    ['other numbers stay', { amount: 5, count: 0 }, { amount: 5, count: 0 }],
    ['amounts in texts stay', { paymentAmount: ' 5.00 ' }, { paymentAmount: '5.00' }],
    ['null stays', { a: null, b: false }, { a: null, b: false }],
    [
      'dates become local text',
      { at: date, on: dayjs(date) },
      { at: '2025-03-07 16:05:09', on: '2025-03-07 16:05:09' },
    ],
    [
      'objects follow',
      { to: { name: ' A ', payAmount: 1 } },
      { to: { name: 'A', payAmount: '100' } },
    ],
    ['lists stay', { all: [' a ', { payAmount: 1 }] }, { all: [' a ', { payAmount: 1 }] }],
    ['a list is no body to change', [' a '], [' a ']],
    ['a text is no body to change', ' a ', ' a '],
  ])('%s', (_, body, normalised) => {
    expect(formattingRequestParams(body)).toEqual(normalised);
  });

  it('has no members without a value', () => {
    const normalised = formattingRequestParams({ a: undefined, b: () => 1, c: 1 });
    expect(Object.keys(normalised as object)).toEqual(['c']);
  });
});
