/*
 * Checks which top-ups a card or an account is allowed, one row per kind of receiver. Each row
 * gives the receiver, the account's record and the names of the permissions expected to be on.
 */
import { FeatureConfig } from '@/engine/configuration/productFlags';
import { permissionsOf } from './tokenPermissions';

/**
 * Taken from the configuration, so the test follows changes to the list.
 */
const [listed = ''] = FeatureConfig.allowFomoPayPirelCardCodes;
const linked = { creditCardNumber: '****1848', currency: 'SGD' } as const;

/**
 * The cast lets a row give only the fields that the rules read.
 */
const onCard = (card: object) => ({ creditTabsFlag: true, selPayeeObj: card }) as never;
const onAccount = { creditTabsFlag: false, selPayeeObj: linked } as const;

// In the last row the scheme alone would refuse everything, but without a card number it must be
// ignored.
it.each([
  ['a UnionPay card', onCard({ cardProductNo: 'X', cardScheme: 'C' }), undefined, ''],
  ['a Mastercard', onCard({ cardProductNo: 'X', cardScheme: 'M' }), undefined, ''],
  ['a listed one', onCard({ cardProductNo: listed, cardScheme: 'M' }), undefined, 'token fomoPay'],
  ['one without a product', onCard({ cardScheme: 'M' }), undefined, 'token fomoPay tripleA'],
  ['another card', onCard({ cardScheme: 'V' }), linked, 'token fomoPay tripleA'],
  ['an account with no card', onAccount, undefined, 'token fomoPay tripleA'],
  [
    "an account by its card's scheme",
    onAccount,
    { ...linked, cardProductNo: 'X', cardScheme: 'M' },
    '',
  ],
  [
    'an account whose card was taken off',
    onAccount,
    { ...linked, creditCardNumber: undefined, cardScheme: 'C' },
    'token fomoPay tripleA',
  ],
])('allows %s these top-ups: %#', (_case, receiver, account, allowed) => {
  // The names keep the order of the returned object: a listed Mastercard has `tripleA` off and
  // gives 'token fomoPay'.
  const names = Object.entries(permissionsOf(receiver, account)).filter(([, isOn]) => isOn);
  expect(names.map(([name]) => name).join(' ')).toBe(allowed);
});
