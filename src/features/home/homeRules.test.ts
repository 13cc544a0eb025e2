/*
 * Pins down the rules behind the home page with tables of inputs and expected results: columns and
 * pages of shortcuts, panel height, card names, top-up, starting currency and banners. Most cases
 * call a function and compare its answer. The bell test differs, as it goes through shared scroll
 * and anchor state, so the order of its calls counts.
 */
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { withBalanceView } from '@/engine/store/slices/creditCardSlice';
import { needsTopUp } from '@/features/cards/offers/needsTopUp';
import {
  getHomeBellAnchor,
  setHomeBellAnchor,
  setHomeScrollY,
} from '@/features/three-ds/offers/homeBellAnchor';
import { bannerIdFromUrl, clickAction, shownBanners, targetPage } from './banners/bannerRules';
import { homeCurrencyFor } from './homeCurrencyRules';
import { computeContentH } from './homeMetrics';
import { fitCardName, shortenCardName } from './panel/fitCardName';
import { cutIntoPages, quickEntryLayout } from './quick-entries/quickEntryLayout';

/**
 * The overrides are merged last and before withBalanceView runs, so that it gets the final record.
 */
const card = (more: Partial<CreditCardRecord>): CreditCardRecord =>
  withBalanceView({
    customerCardInfoId: 1,
    cardNo: '1',
    cardProductNo: 'PIR001',
    cardProductName: 'Pirel Card',
    dispalyCardNo2: '**** 9653',
    currency: 'SGD',
    productType: 4,
    ...more,
  });

// The widths lie on both sides of each limit: 599 and 600, then 743 and 744.
test.each([
  [599, 4],
  [600, 5],
  [743, 5],
  [744, 6],
])('a window of %i has %i columns of shortcuts', (width, columns) => {
  expect(quickEntryLayout(width).columns).toBe(columns);
});

// A window of 375 less two gutters of 16 leaves 343. Nine shortcuts at eight a page need a second
// page, while exactly eight must not produce an empty one.
test('shortcuts fill the width and as many pages as they need', () => {
  expect(quickEntryLayout(375)).toEqual({ pageWidth: 343, columns: 4, cellWidth: 76.74 });
  expect(cutIntoPages([...'abcdefghi'], 8).map((page) => page.length)).toEqual([8, 1]);
  expect(cutIntoPages([...'abcdefgh'], 8)).toHaveLength(1);
});

// One card needs 52 + 160 = 212, just the minimum, which also holds for none. Two need 264. Five
// would come to 420 by the same sum, so the fixed maximum brings no jump.
test('the panel grows with its cards, up to five', () => {
  expect([0, 1, 2, 3, 4, 5, 7].map(computeContentH)).toEqual([212, 212, 264, 316, 368, 420, 420]);
});

// The lines are what the text layout made of the name. Digits are added in full where there is
// room; otherwise the name gives way, as where the 13 characters of the second line become the 13
// of "Sup... (1234)". The default fills in only a missing value, so the empty string in the last
// row really tests a name without digits.
test.each<[string, string[], string, string?]>([
  ['Travel Card', ['Travel Card'], 'Travel Card (1234)'],
  ['Velk Everyday Card', ['Velk Everyday ', 'Card'], 'Velk Everyday Card (1234)'],
  [
    'Velk Family Supplementary Card for All',
    ['Velk Family Supplementary ', 'Card for All'],
    'Velk Family Supplementary Card for All (1234)',
  ],
  ['Velk Family Supplementary', ['Velk Family ', 'Supplementary'], 'Velk Family Sup... (1234)'],
  [
    'Velk Family Card for All',
    ['Velk Family ', 'Card for ', 'All'],
    'Velk Family Card for ...',
    '',
  ],
])('%p, laid out as %j, becomes %p', (name, lines, fitted, digits = '1234') => {
  expect(fitCardName(name, lines, digits)).toBe(fitted);
});

// Each call takes three more characters from the name and leaves the digits alone: 18 characters
// become 15 and the dots, then 12 and the dots. A name as short as "Ace" stays.
test.each([
  ['Velk Everyday Card (1234)', 'Velk Everyday C... (1234)'],
  ['Velk Everyday C... (1234)', 'Velk Everyda... (1234)'],
  ['Ace (1234)', 'Ace (1234)'],
])('%p on three lines becomes %p', (name, shortened) => {
  expect(shortenCardName(name, '1234')).toBe(shortened);
});

// Null and undefined differ here: null asks for money, undefined doesn't. An account without an
// amount counts as holding too little, and exactly 100 is enough. The last two cases each change
// one field to show that either alone rules a card out.
test('a lite card asks for money while its account holds less than 100 for it', () => {
  const none = null;
  const unknown = undefined;
  expect(needsTopUp(card({}), none)).toBe(true);
  expect(needsTopUp(card({}), unknown)).toBe(false);
  expect(needsTopUp(card({}), { withholdAmount: unknown })).toBe(true);
  expect(needsTopUp(card({}), { withholdAmount: '99.99' })).toBe(true);
  expect(needsTopUp(card({}), { withholdAmount: 100 })).toBe(false);
  expect(needsTopUp(card({ cardProductNo: 'PIR007' }), none)).toBe(false);
  expect(needsTopUp(card({ productType: 1 }), none)).toBe(false);
});

// A card without a currency is skipped, so one dollar card beside it still decides. Two different
// currencies, or none at all, leave the default.
test('cards of one currency decide what the home begins with', () => {
  const [sgd, usd] = [{ currency: 'SGD' }, { currency: 'USD' }] as const;
  expect(homeCurrencyFor('SGD', [usd, usd])).toBe('USD');
  expect(homeCurrencyFor('SGD', [usd, sgd])).toBe('SGD');
  expect(homeCurrencyFor('USD', [])).toBe('USD');
  expect(homeCurrencyFor('SGD', [usd, {}])).toBe('USD');
  expect(homeCurrencyFor('SGD', [{}, {}])).toBe('SGD');
});

// The only list read is that of the language asked for: a Chinese one doesn't stand in for
// English. Empty entries and the rules page are dropped from what this customer sees.
describe('banners', () => {
  const rules = { appPath: 'MarktingRuleView' };
  const page = { outLinkUrl: 'https://example.com' };

  test.each([
    [undefined, []],
    ['broken', []],
    [{ open: 0, en: [page] }, []],
    [{ open: 1, zh: [page] }, []],
    [{ open: 1, en: [null, rules, page] }, [page]],
  ])('of %j a customer with dollars alone sees %j', (entry, shown) => {
    expect(shownBanners(entry, 'en', true)).toEqual(shown);
  });

  test('a tap opens the preview before the page, but counts for the page', () => {
    const both = { ...page, previewUrl: '/large.png' };
    expect([clickAction(both), targetPage(both)]).toEqual(['preview_image', 'webview']);
    expect([clickAction({}), targetPage({})]).toEqual(['unknown', undefined]);
  });

  // The name is the last part of the path without its query. An address ending in a slash has no
  // such part and is kept whole, and a long name is cut to 100 characters.
  test.each([
    ['https://example.com/img/banner-1.png?v=3', 'banner-1.png'],
    ['https://example.com/img/', 'https://example.com/img/'],
    [`/${'x'.repeat(120)}`, 'x'.repeat(100)],
    [undefined, undefined],
  ])('%p is known as %p', (url, id) => {
    expect(bannerIdFromUrl(url)).toBe(id);
  });
});

// The scroll position has to be set before the anchor, since it belongs to that measurement. A
// bottom of -40 at scroll 100 is 60 on the page, and so 60 in the window once it is back at 0.
// Clearing the anchor at the end leaves none behind for other tests.
test('the bell is found again wherever the page was scrolled when it was measured', () => {
  setHomeScrollY(100);
  setHomeBellAnchor({ centerX: 350, bottom: -40 });
  setHomeScrollY(0);
  expect(getHomeBellAnchor()).toEqual({ centerX: 350, bottom: 60 });
  setHomeBellAnchor(null);
  expect(getHomeBellAnchor()).toBeNull();
});
