/*
 * Checks how a card narrows the digital top-ups. Each row of the table gives a card and two
 * strings, the names of what is open on the account's home and then on the Receive tab; an empty
 * string means that nothing is.
 */
import { FeatureConfig } from '@/engine/configuration/productFlags';
import { type CardKind, digitalTopUpOf, linkedCardOf, permissionsOf } from './cardTopUps';

const [unionPay] = FeatureConfig.unionPayCardCodes;
const [mastercard] = FeatureConfig.masterCardCodes;
/**
 * Its row expects the home entry to stay open, so this code must not stand in either of the two
 * lists above.
 */
const [listed] = FeatureConfig.allowFomoPayPirelCardCodes;

/** The names of what is allowed. */
const allowed = (ways: Record<string, boolean>) =>
  Object.keys(ways)
    .filter((name) => ways[name])
    .map((name) => name.replace('Topup', ''))
    .join(' ');

/**
 * Names follow the key order of the returned objects, so moving a field there changes these
 * strings.
 */
const everything = ['isAllowed fomoPay tripleA', 'token fomoPay tripleA'];

it.each<[string, CardKind, string[]]>([
  ['no card', {}, everything],
  ['another scheme', { cardProductNo: 'X', cardScheme: 'V' }, everything],
  ['a Mastercard without a product', { cardScheme: 'M' }, everything],
  ['a Mastercard', { cardProductNo: 'X', cardScheme: 'M' }, ['isAllowed', '']],
  ['a barred Mastercard', { cardProductNo: mastercard, cardScheme: 'M' }, ['', '']],
  [
    'a Mastercard that the card gateway may top up',
    { cardProductNo: listed, cardScheme: 'M' },
    ['isAllowed fomoPay', 'token fomoPay'],
  ],
  ['a UnionPay card', { cardProductNo: unionPay, cardScheme: 'C' }, ['fomoPay tripleA', '']],
])('narrows the top-ups by %s, at home and on the Receive tab', (_case, card, ways) => {
  expect([allowed(digitalTopUpOf(card)), allowed(permissionsOf(card))]).toEqual(ways);
});

it('goes by the card that is linked, and not by one that was taken off', () => {
  const account = { currency: 'SGD', cardScheme: 'C' } as const;
  // The scheme alone proves no link: without a card number the account counts as having no card.
  expect(linkedCardOf({ ...account, creditCardNumber: '****1848' }).cardScheme).toBe('C');
  expect(linkedCardOf(account)).toEqual({});
});
