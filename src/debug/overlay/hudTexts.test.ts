/*
 * Pins down the short texts of the rows by tables of input and result, including redaction and
 * missing values.
 */
import { fmtParams, shortAddress, trackKind } from './hudTexts';

// The order of the checks shows in "TAP_view", which is a click. "logLogin" has a capital after
// the prefix, "login" has not.
it.each([
  ['homeClickCard', 'click'],
  ['TAP_view', 'click'],
  ['screen_view', 'view'],
  ['logLogin', 'sys'],
  ['setUserId', 'sys'],
  ['login', 'event'],
  ['  ', undefined],
  [undefined, undefined],
])('the event %s is of the kind %s', (name, kind) => {
  expect(trackKind(name)).toBe(kind);
});

it.each([
  [undefined, ''],
  ['text', ''],
  [{}, ''],
  [{ a: 1, b: null, c: [2], d: undefined, e: '' }, 'a=1 b={…} c={…} d=undefined e='],
  [{ a: 1, b: 2, c: 3, d: 4, e: 5, f: 6, g: 7 }, 'a=1 b=2 c=3 d=4 e=5 +2'],
  [{ phone: '81234567', a: '{"pin":1}' }, 'phone=[REDACTED] a={"pin":"[REDACTED]"}'],
])('writes the parameters %j as "%s"', (params, text) => {
  expect(fmtParams(params)).toBe(text);
});

// A bare host would leave nothing, so the whole address stays. The scheme is matched in lower case
// only.
it.each([
  ['https://a.example/pay?token=1&x=2', '/pay?token=[REDACTED]&x=2'],
  ['https://a.example?x=2', '?x=2'],
  ['https://a.example', 'https://a.example'],
  ['HTTPS://a.example/pay', 'HTTPS://a.example/pay'],
  ['/pay', '/pay'],
])('shortens %s to %s', (url, text) => {
  expect(shortAddress(url)).toBe(text);
});
