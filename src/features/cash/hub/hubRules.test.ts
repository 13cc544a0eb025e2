/*
 * Checks the pure rules behind the cash hub with tables of cases: what a customer's cards allow,
 * which address a loan page opens at, and which layout a set of products gives. Each row holds a
 * name or input and the exact result expected. No screen or request is involved.
 */
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { type GateVerdict, judgeCards } from './cardGate';
import { hubLayout, loanPageAddress } from './hubRules';

/**
 * Only the number is required, so each case spells out just the fields that its verdict depends
 * on.
 */
type Card = Partial<CreditCardRecord> & Pick<CreditCardRecord, 'cardNo'>;

/**
 * Shared base of the fixtures. The cases override single fields of it, such as an empty `cardNo`
 * for a card still being made.
 */
const issued = { cardNo: 'one', cardBlockFlag: 1 };
const active = { ...issued, activationCode: 'ACTIVE' } as const;
const inactive = { ...issued, activationCode: 'INACTIVE', virtualActivateFlag: 1 } as const;

// In "several to activate" type 3 goes last despite its limit of 900. Of the other two, the
// missing limit counts as 0 and the text "500" as 500, so type 4 is chosen.
test.each<[string, Card[], GateVerdict<Card>]>([
  ['an active card', [active], { kind: 'passed' }],
  ['an active card among others', [inactive, active], { kind: 'passed' }],
  [
    'a card without an own activation',
    [{ ...active, activationCode: 'NO_CARD_ACTIVE' }],
    { kind: 'passed' },
  ],
  ['none', [], { kind: 'noCards' }],
  ['one that is applied for', [{ ...inactive, activationCode: 'APPLYING' }], { kind: 'noCards' }],
  ['a frozen one', [{ ...active, cardBlockFlag: 2 }], { kind: 'unusable' }],
  [
    'some that are still being made',
    [active, inactive].map((card) => ({ ...card, cardNo: '' })),
    { kind: 'unusable' },
  ],
  ['a blocked one to activate', [{ ...inactive, cardBlockFlag: 3 }], { kind: 'unusable' }],
  [
    'several to activate',
    [
      { ...inactive, productType: 3, creditLimit: 900 },
      { ...inactive, productType: 1 },
      { ...inactive, productType: 4, creditLimit: '500' },
    ],
    { kind: 'inactive', card: { ...inactive, productType: 4, creditLimit: '500' } },
  ],
  [
    'one of the last type to activate',
    [{ ...inactive, productType: 3 }],
    { kind: 'inactive', card: { ...inactive, productType: 3 } },
  ],
])('with %s', (_, cards, verdict) => {
  expect(judgeCards(cards)).toEqual(verdict);
});

// The language goes before a fragment, joins an existing query with "&", and leaves a language
// already in the address as it is.
test.each([
  ['https://loans.example/a', 'https://loans.example/a?language=zh'],
  ['HTTP://loans.example/a#top', 'HTTP://loans.example/a?language=zh#top'],
  ['//loans.example/a', 'https://loans.example/a?language=zh'],
  ['/loan?x=1', 'https://api.example/loan?x=1&language=zh'],
  ['loan?language=en', 'https://api.example/loan?language=en'],
])('the loan page %s opens as %s', (url, address) => {
  expect(loanPageAddress(url, 'https://api.example', 'zh')).toBe(address);
});

// Types other than "fundra" and "remitto" don't affect the layout, so "remitto" with "other" is
// still `remitto_only`.
test.each([
  [['remitto', 'fundra'], 'fundra_remitto'],
  [['fundra'], 'fundra_only'],
  [['remitto', 'other'], 'remitto_only'],
  [[], 'welcome_back'],
])('the products %p are the layout %s', (types, layout) => {
  expect(hubLayout(types.map((type) => ({ type, sellingPoints: [] })))).toBe(layout);
});
