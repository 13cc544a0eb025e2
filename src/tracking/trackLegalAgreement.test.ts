/*
 * Checks that an address is cut at whichever of "?" and "#" comes first, and that an empty result
 * becomes undefined.
 */
import { agreementLinkUrl } from './trackLegalAgreement';

it.each([
  ['https://www.example.com/privacy?user=1#top', 'https://www.example.com/privacy'],
  ['https://www.example.com/privacy#top?x', 'https://www.example.com/privacy'],
  ['https://www.example.com', 'https://www.example.com'],
  ['?user=1', undefined],
  ['', undefined],
  [undefined, undefined],
])('names the agreement at %s as %s', (url, named) => {
  expect(agreementLinkUrl(url)).toBe(named);
});
