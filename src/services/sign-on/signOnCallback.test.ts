/*
 * Checks how an address becomes a callback, from no address at all to repeated marks and broken
 * escapes.
 */
import { readSignOnCallback } from './signOnCallback';

test.each([
  [undefined, { skey: undefined }],
  ['tamrix://callback', { skey: '' }],
  ['tamrix://callback?code=a%20b&state=1#end', { skey: '', code: 'a b', state: '1' }],
  ['tamrix://callback#x?code=a', { skey: '', code: 'a' }],
  ['tamrix://a?code=1?code=2&skey=K', { skey: 'K', code: '2' }],
  [
    'tamrix://callback?code=a%26b+c&state=x==&error',
    { skey: '', code: 'a%26b+c', state: 'x', error: undefined },
  ],
])('%s says %j', (address, callback) => {
  // Strict equality tells an `error` that is present but undefined from one that is absent, which
  // `toEqual` would not.
  expect(readSignOnCallback(address)).toStrictEqual(callback);
});

test('a malformed escape is no callback, and a hostile name none of its own', () => {
  expect(() => readSignOnCallback('tamrix://callback?code=%E0')).toThrow();
  expect(readSignOnCallback('tamrix://callback?__proto__=x').code).toBeUndefined();
});
