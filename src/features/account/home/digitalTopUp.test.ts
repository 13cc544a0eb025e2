/*
 * Checks how the linked card's product and scheme decide about digital top-ups, one case per row.
 */
import { FeatureConfig } from '@/engine/configuration/productFlags';
import { digitalTopUpOf } from './digitalTopUp';

/**
 * Both lists need a first entry. An empty one would make the product undefined, and then
 * everything is allowed.
 */
const { unionPayCardCodes, allowFomoPayPirelCardCodes } = FeatureConfig;
const linked = { creditCardNumber: '****1848' };

// Expected values stand in the order isAllowed, tripleATopup, fomoPayTopup. The barred product has
// no scheme, so its gateways stay true.
it.each([
  ['no card', undefined, [true, true, true]],
  [
    'a card of another scheme',
    { ...linked, cardProductNo: 'X', cardScheme: 'V' },
    [true, true, true],
  ],
  ['a card without a product', { ...linked, cardScheme: 'M' }, [true, true, true]],
  ['a barred product', { ...linked, cardProductNo: unionPayCardCodes[0] }, [false, true, true]],
  ['a Mastercard', { ...linked, cardProductNo: 'X', cardScheme: 'M' }, [true, false, false]],
  [
    'a Mastercard that the card gateway may top up',
    { ...linked, cardProductNo: allowFomoPayPirelCardCodes[0], cardScheme: 'M' },
    [true, false, true],
  ],
])('allows digital top-ups by the linked card: %s', (_case, account, allowed) => {
  const { isAllowed, tripleATopup, fomoPayTopup } = digitalTopUpOf(account);
  expect([isAllowed, tripleATopup, fomoPayTopup]).toEqual(allowed);
});
