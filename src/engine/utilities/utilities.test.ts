/*
 * Tests the helpers through the folder's index, mostly as tables of input and expected output.
 * Signing and encryption are checked with Node's own crypto, so that the helpers aren't measured
 * by themselves. The rate limiters run on fake timers, and the store's failures are brought about
 * by spies that reject once.
 */
import { constants, createHmac, generateKeyPairSync, privateDecrypt } from 'node:crypto';
import { buildSettings } from '@/platform/buildSettings';
import { plainStore } from '@/platform/plainStore';
import {
  compareIsNewVersion,
  creditCardVerify,
  cul,
  debounce,
  fmoney,
  getRsaEncrypt,
  imageCroppingEncryption,
  LS,
  merchantNameProcessor,
  throttle,
  toThousandFilter,
  withLanguage,
} from '.';

describe('amounts', () => {
  // Text is stripped of all but digits, dots and minus signs, then parsed up to where it stops
  // being a number: "12.3.4" gives 12.3. Halves follow the binary value: 0.125 is exact and goes
  // up to 0.13, while 1.005 is held slightly below and gives 1.00. A result that rounds to zero
  // skips the grouping and keeps its sign.
  it.each<[Parameters<typeof fmoney>, string]>([
    [[0], '0.00'],
    [[0, 0], '0'],
    [[''], '0.00'],
    [[undefined], '0.00'],
    [[Number.NaN], '0.00'],
    [['-'], '0.00'],
    [[0.001], '0.00'],
    [[-0.001], '-0.00'],
    [[7654321.891], '7,654,321.89'],
    [[-7654321], '-7,654,321.00'],
    [[-1234.5], '-1,234.50'],
    [[999.999], '1,000.00'],
    [['S$ 12,000'], '12,000.00'],
    [['12.3.4'], '12.30'],
    [[1234.5, 0], '1,235'],
    [[-2.5, 0], '-3'],
    [[12, 1], '12.0'],
    [[1500, 2, true], '1.50'],
    [['1,500', 2, true], '1.50'],
    [[0.125], '0.13'],
    [[1.005], '1.00'],
    [[1e-7], '0.00'],
  ])('writes fmoney(%j) as %s', (parameters, text) => {
    expect(fmoney(...parameters)).toBe(text);
  });

  // Only digits at the very start, after an optional minus, are grouped. That is why the decimals
  // of "1234.5678" stay whole and "S$1234" isn't touched.
  it.each([
    [0, '0'],
    ['', ''],
    [7654321.891, '7,654,321.891'],
    [-7654, '-7,654'],
    [-765432, '-765,432'],
    [765, '765'],
    ['1234.5678', '1,234.5678'],
    ['S$1234', 'S$1234'],
  ])('groups %j as %s', (value, text) => {
    expect(toThousandFilter(value)).toBe(text);
  });

  it('writes plain decimals, and 0 without any', () => {
    expect([cul(12345.678, 2), cul(0.5, 2), cul(0, 2), cul(Number.NaN, 2)]).toEqual([
      '12345.68',
      '0.50',
      '0',
      '0',
    ]);
  });
});

// In 79927398713 every second digit from the right is doubled, less 9 when above 9: 42 + 28 = 70,
// which 10 divides. Ending in 0 it sums to 67. The number 0 passes by a rule of its own, before
// any digit is summed, and the 19-digit cases are text because a number can't hold them exactly.
it.each([
  [79927398713, true],
  [79927398710, false],
  ['79927398713', true],
  ['6212345678901234569', true],
  ['6212345678901234560', false],
  [0, true],
  ['', false],
  ['7992 7398 713', false],
  [Number.NaN, false],
  [null, false],
])('checks the card number %j: %s', (cardNumber, valid) => {
  expect(creditCardVerify(cardNumber)).toBe(valid);
});

describe('LS', () => {
  it.each([
    ['plain words', 'plain words'],
    ['123', 123],
    [{ seen: true }, { seen: true }],
    [undefined, undefined],
  ])('keeps %j and gives %j', async (value, read) => {
    LS.set('key', value);
    expect(await LS.get('key')).toEqual(read);
  });

  // `set` catches the rejection itself, since its caller gets no promise to handle. `get` guards
  // only the parsing, so a failed read reaches whoever awaits it.
  it('hides a failed write and passes on a failed read', async () => {
    jest.spyOn(plainStore, 'setItem').mockRejectedValueOnce(new Error('full'));
    LS.set('key', 1);

    jest.spyOn(plainStore, 'getItem').mockRejectedValueOnce(new Error('gone'));
    await expect(LS.get('key')).rejects.toThrow('gone');
  });
});

describe('imageCroppingEncryption', () => {
  const image = 'https://static.example.com/velk-public/a/b.png';

  it('signs the path that the image service checks', () => {
    const address = imageCroppingEncryption(image, { width: 0 });
    const path = `fit-in/0x0/${image}`;
    // The key has to equal the signing key in the build settings that the tests run with. The
    // signature covers the width and the whole address, not just the image's path.
    const signature = createHmac('sha1', 'testimgsign').update(path).digest('base64');

    expect(address).toBe(
      `https://static.example.com/thumbor/${signature.replace(/\+/g, '-').replace(/\//g, '_')}/${path}`,
    );
    expect(imageCroppingEncryption(image)).toContain('/fit-in/300x0/https://');
  });

  it('leaves an empty address and one of the image service as they are', () => {
    expect(imageCroppingEncryption('')).toBe('');
    expect(imageCroppingEncryption('https://a.example.com/thumbor/x')).toBe(
      'https://a.example.com/thumbor/x',
    );
  });
});

describe('call rate', () => {
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  it('debounce runs the last call of a burst, with its receiver', () => {
    const run = jest.fn(function (this: { name: string }, value: number) {
      return `${this.name}${value}`;
    });
    // `call` is invoked as a method, so `this` is `owner`; the result "a2" shows that both the
    // receiver and the last argument arrive.
    const owner = { name: 'a', call: debounce(run) };

    owner.call(1);
    jest.advanceTimersByTime(299);
    // The second call comes 1 ms before the first would run and starts the 300 ms anew, so the run
    // is due at 599 ms.
    owner.call(2);
    jest.advanceTimersByTime(299);
    expect(run).not.toHaveBeenCalled();
    jest.advanceTimersByTime(1);
    expect(run.mock.results).toEqual([{ type: 'return', value: 'a2' }]);
  });

  it('throttle runs the first call at once and the last of each window at its end', () => {
    const run = jest.fn();
    const call = throttle(run, 300);

    call(1);
    jest.advanceTimersByTime(100);
    // Due 300 ms after the first run, so 200 ms from here. The call at 200 ms replaces it with a
    // wait of 100 ms, and only 3 runs.
    call(2);
    jest.advanceTimersByTime(100);
    call(3);
    expect(run.mock.calls).toEqual([[1]]);
    jest.advanceTimersByTime(100);
    expect(run.mock.calls).toEqual([[1], [3]]);

    jest.advanceTimersByTime(1000);
    // The window is long over, so the wait is 0, yet the run still goes through a timer. Only the
    // first call ever runs synchronously.
    call(4);
    expect(run).toHaveBeenCalledTimes(2);
    jest.advanceTimersByTime(0);
    expect(run).toHaveBeenLastCalledWith(4);
  });
});

// Runs of digits compare as numbers, so 10 is above 9. A version that is the beginning of another
// counts as the older one, as 1.2 against 1.2.0, and letter case makes no difference.
it.each([
  ['1.2.9', '1.2.10', true],
  ['1.10.0', '1.9.0', false],
  ['1.2', '1.2.0', true],
  ['2.0.1', '2.0.1', false],
  ['v2.0.1', 'V2.0.1', false],
])('from version %s, %s is an update: %s', (a, b, newer) => {
  expect(compareIsNewVersion(a, b)).toBe(newer);
});

it('cuts a merchant name at its first backslash', () => {
  expect(merchantNameProcessor('SHOP\\CITY\\SG')).toBe('SHOP');
  expect(merchantNameProcessor('SHOP')).toBe('SHOP');
});

// The parameter goes before the fragment. A language already in the query stays, but one inside
// the fragment doesn't count.
it.each([
  ['/page?a=1#top', 'zh', '/page?a=1&language=zh#top'],
  ['/page', 'en', '/page?language=en'],
  ['/page?language=en', 'zh', '/page?language=en'],
  ['/page#/x?language=en', 'zh', '/page?language=zh#/x?language=en'],
])('adds the language to %s', (address, language, result) => {
  expect(withLanguage(address, language)).toBe(result);
});

describe('getRsaEncrypt', () => {
  // 2048 bits make blocks of 256 bytes, of which 11 go to padding, leaving 245 for text.
  const { publicKey, privateKey } = generateKeyPairSync('rsa', { modulusLength: 2048 });
  const key = publicKey.export({ type: 'spki', format: 'der' }).toString('base64');

  // Decrypted without the library's own check of the padding, which newer Node.js versions vary.
  function decrypt(block: Buffer): string {
    const padded = privateDecrypt({ key: privateKey, padding: constants.RSA_NO_PADDING }, block);
    expect([...padded.subarray(0, 2)]).toEqual([0, 2]);
    // The search starts at 2 to pass over the leading zero. The next zero ends the padding, which
    // holds only if the padding itself has none.
    const end = padded.indexOf(0, 2);
    // Two header bytes and at least eight of padding come first; a full part of 245 bytes puts the
    // zero at exactly 10.
    expect(end).toBeGreaterThanOrEqual(10);
    return padded.subarray(end + 1).toString();
  }

  it('gives a ciphertext that the private key opens, another one each time', () => {
    const cipherText = getRsaEncrypt('135790', key);

    expect(decrypt(Buffer.from(cipherText, 'base64'))).toBe('135790');
    expect(getRsaEncrypt('135790', key)).not.toBe(cipherText);
  });

  it('cuts a long text into blocks', () => {
    // 300 bytes are cut into 245 and 55, which gives two blocks of 256 bytes. Each is padded and
    // encrypted by itself, so they are opened separately and joined.
    const text = 'long '.repeat(60);
    const bytes = Buffer.from(getRsaEncrypt(text, key), 'base64');

    expect(bytes).toHaveLength(512);
    expect(decrypt(bytes.subarray(0, 256)) + decrypt(bytes.subarray(256))).toBe(text);
  });

  it('goes by the key of the payment password when it is given none', () => {
    jest.replaceProperty(buildSettings, 'payPasswordPublicKey', key);
    const cipherText = getRsaEncrypt('135790', null);
    expect(decrypt(Buffer.from(cipherText, 'base64'))).toBe('135790');
  });

  it('refuses a key that is none, and the text leaves in no form', () => {
    // The key is read before any text is encrypted, so the call throws without a result.
    expect(() => getRsaEncrypt('135790', '')).toThrow();
  });
});
