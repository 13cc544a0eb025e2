/*
 * Pins down which cards are offered beside a main card, which ones a choice shuts out, when a
 * choice is too large, and the address of the page where a face is chosen.
 */
import type { ApplyCardProduct } from '@/engine/store/records/applicationRecords';
import { addOnFacePage, exceededLimits, isExcluded, offeredWith } from './addOnRules';

/**
 * Every card gets the same ids, so only the groups, the styles and the object itself can tell two
 * apart.
 */
const card = (productFaceGroup?: string, fields: Partial<ApplyCardProduct> = {}) => ({
  productId: 1,
  channelCreditCardId: 1,
  productFaceGroup,
  ...fields,
});

const main = card('A,B');

// The two rules look in opposite directions. "A,B" doesn't contain "A,C", so that card is offered;
// but "A,C" contains the name "A", so it is excluded. "AB" fares the same, as names are matched as
// parts of the text.
test.each([
  ['A', false, true],
  ['A,C', true, true],
  ['AB', true, true],
  ['C', true, false],
  ['', true, false],
  [undefined, true, false],
])(
  'beside a card of the groups A and B, one of "%s" is offered %s and excluded %s',
  (group, offered, excluded) => {
    const candidate = card(group);
    expect(offeredWith(main, [candidate])).toEqual(offered ? [candidate] : []);
    expect(isExcluded(candidate, main, [])).toBe(excluded);
  },
);

test('a chosen card excludes the others of its group, but not itself', () => {
  const [chosen, other] = [card('X'), card('X,Y')];
  expect(isExcluded(other, card(), [chosen])).toBe(true);
  expect(isExcluded(chosen, card(), [chosen])).toBe(false);
});

// Two add-ons are still fine and three are not; of style 1, a second is already too many.
test.each([
  [[1, 0], false, false],
  [[1, 1], false, true],
  [[0, 0, 0], true, false],
  [[1, 1, 0], true, true],
])(
  'of styles %j, it is too many: %s; too many of the lite ones: %s',
  (styles, isTooMany, isTooManyLite) => {
    const chosen = styles.map((productStyle) => card(undefined, { productStyle }));
    expect(exceededLimits(chosen)).toEqual({ isTooMany, isTooManyLite });
  },
);

test('a face is chosen on the entitlement page, which hears of the referral', () => {
  const appLink = 'https://a.example/card-detail/visa-corvel-limited?productId=47';
  const page = 'https://a.example/equity?productId=47&h5Source=cardRecommend';
  const product = card(undefined, { appLink });
  expect(addOnFacePage(product, { staff_id: 'S1', location: 'L1' })).toBe(
    `${page}&staff_id=S1&location=L1`,
  );
  // An empty staff_id is left out altogether, not sent as a blank parameter.
  expect(addOnFacePage(product, { staff_id: '' })).toBe(page);
});
