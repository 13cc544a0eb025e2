/*
 * Pins down the rules of the product list: how an entry of the answer becomes a product, which
 * list it lands in, when the other card is offered, where taps lead and what the filter sheet has
 * chosen at opening. `card` builds a product with no flags set, so each table row names just the
 * fields that decide its case. Where a row fits several rules at once, the expected step fixes
 * which of them comes first.
 */
import type { ApplyCardProduct } from '@/engine/store/records/applicationRecords';
import { buildSettings } from '@/platform/buildSettings';
import { product } from '../api';
import { choiceAtOpening, type FilterGroup } from './filterGroups';
import { arrangeProducts, hasZentheTile, type ProductFilter } from './productList';
import { applyStep, learnMoreStep } from './productSteps';

/**
 * The address holds both paths that `faceChoicePage` replaces, the longer one first. Were the
 * shorter replaced first, it would match inside the longer and leave "/equity-limited".
 */
const card = (fields: Partial<ApplyCardProduct> = {}): ApplyCardProduct => ({
  productId: 12,
  channelCreditCardId: 21,
  appLink: 'https://a.example/h5/card-detail/visa-corvel-limited?x=/card-detail/visa-corvel',
  ...fields,
});
const link = 'https://partner.example';
const { externalProductCode } = buildSettings;
const faces = [{ cardFaceCode: 'F1' }];

test('the first product of an entry is laid over it; what it lacks stays', () => {
  const entry = { channelCreditCardId: 21, channelCardName: 'Outer', productFaceList: faces };
  const inner = { productId: '46', channelCardName: 'Inner', recommend: 0 };
  expect(product({ ...entry, productList: [inner, { productId: 47 }] })).toMatchObject({
    ...inner,
    channelCreditCardId: 21,
    productFaceList: faces,
  });
  // An entry with an empty list gives no product at all, though the entry has a name and faces of
  // its own.
  expect(product({ ...entry, productList: [] })).toBeUndefined();
});

test('a mark of "0" means no', () => {
  // The string "0" is truthy in JavaScript, so a plain cast to boolean would turn this mark into a
  // yes.
  const marked = product({ ...card(), imtokenFlag: '0', tenRovuvFlag: 1 });
  expect(marked).toMatchObject({ imtokenFlag: false, tenRovuvFlag: true });
});

test('a product is featured or not; anything else hides it', () => {
  const flags = [0, 1, 2, '1', undefined, 1];
  // Each id is the index of its flag, so the lists read as positions: 2 and the string "1" at
  // positions 2 and 3 land in neither.
  const products = flags.map((suggestFlag, productId) => card({ suggestFlag, productId }));
  const { featured, more } = arrangeProducts(products);
  expect([featured, more].map((list) => list.map(({ productId }) => productId))).toEqual([
    [1, 5],
    [0, 4],
  ]);
});

const filter: ProductFilter = { name: 'cardIssuer', value: '4' };

test.each([
  ['Kestra', undefined, 1, true],
  ['Kestra', filter, 1, false],
  ['My Pirel card', filter, 1, true],
  ['Pirel', undefined, 0, false],
  [undefined, undefined, 1, false],
])(
  'with %s, filter %j and the switch at %i, the other card is offered: %s',
  (name, by, show, isOffered) => {
    // A row without a name stands for an empty list, not for a card that lacks a name.
    const more = name ? [card({ channelCardName: name })] : [];
    expect(hasZentheTile({ featured: [], more }, by, show)).toBe(isOffered);
  },
);

test.each([
  [
    { applyLink: link, productCode: externalProductCode },
    { kind: 'outside', address: link },
  ],
  [
    { applyLink: link, vipFlag: 1 },
    { kind: 'detail', url: link },
  ],
  [{ vipFlag: 1, productFaceList: faces }, { kind: 'premium' }],
  [
    { recommend: 0, productFaceList: faces },
    { kind: 'detail', url: 'https://a.example/h5/equity?x=/equity' },
  ],
  [{ recommend: 0, productFaceList: [] }, { kind: 'apply' }],
  [{ recommend: '0' }, { kind: 'addOns' }],
  [{}, { kind: 'addOns' }],
])('applying for a card with %j leads to %j', (fields, step) => {
  // The rows pin the order of the rules: a link goes before premium, premium before faces, faces
  // before `recommend`. The string "0" isn't the number 0, so it falls through to the add-ons.
  expect(applyStep(card(fields))).toEqual(step);
});

test.each([
  [{ applyLink: link, productCode: externalProductCode }, 'outside'],
  [{ applyLink: link, vipFlag: 1 }, 'premium'],
  [{ applyLink: link }, 'detail'],
])('the card itself, with %j, leads to its "%s" page', (fields, kind) => {
  expect(learnMoreStep(card(fields)).kind).toBe(kind);
});

const options = ['', 'a', 'b'].map((value) => ({ value, label: value }));
/**
 * The second group has no empty option, so opening it with nothing in force yields undefined
 * instead of "All".
 */
const groups: FilterGroup[] = [
  { name: 'cardIssuer', title: 'I', options },
  { name: 'cardType', title: 'T', options: options.slice(1) },
];

test.each([
  ['all', undefined, { group: 0, value: '' }],
  ['all', { group: 1, value: 'b' }, { group: 1, value: 'b' }],
  [0, { group: 1, value: 'b' }, { group: 0, value: '' }],
  [0, { group: 0, value: 'gone' }, { group: 0, value: '' }],
  [1, undefined, undefined],
] as const)('group %s with %j in force opens at %j', (shown, applied, choice) => {
  expect(choiceAtOpening(groups, shown, applied)).toEqual(choice);
});
