/*
 * Checks that parameters are added before a fragment, that an existing language or apply value is
 * kept, and that "sublanguage" isn't mistaken for "language".
 */
import { withDetailParams } from './productPage';

it.each([
  ['https://a.example/card', 'https://a.example/card?language=zh&apply=disabled'],
  [
    'https://a.example/card?id=1#fees',
    'https://a.example/card?id=1&language=zh&apply=disabled#fees',
  ],
  ['https://a.example/card?language=en', 'https://a.example/card?language=en&apply=disabled'],
  [
    'https://a.example/?apply=1&sublanguage=en',
    'https://a.example/?apply=1&sublanguage=en&language=zh',
  ],
])('%s says what a cardholder needs', (url, complete) => {
  expect(withDetailParams(url, 'zh')).toBe(complete);
});
