/*
 * Checks which addresses isSafeMerchantUrl lets through, without opening any.
 */
import { isSafeMerchantUrl } from './merchantReturn';

// An https address needs a host right after the two slashes, while another scheme only needs
// something after its colon. Outer whitespace is trimmed, but a line break inside refuses the
// address.
test.each([
  ['https://shop.example/return?order=1', true],
  ['  shopapp://orders/1 \n', true],
  ['shopapp:orders', true],
  ['HTTPS://shop.example', true],
  [null, false],
  ['', false],
  ['shop.example', false],
  ['https:///path', false],
  ['https://?next=1', false],
  ['https:shop.example', false],
  ['shopapp:', false],
  ['shopapp:  ', false],
  ['shopapp://a\nb', false],
  ['HTTP://shop.example', false],
  ['JavaScript:alert(1)', false],
  ['intent://shop#Intent;end', false],
  ['tamrix://transfer', false],
  ['TamrixSIT://transfer', false],
  ['com.velk.card://transfer', false],
  ['exp+velk-card://open', false],
])('%j may be opened: %p', (url, isSafe) => {
  expect(isSafeMerchantUrl(url)).toBe(isSafe);
});
