/*
 * Pins down the splitting: missing or blank input gives an empty name, single blanks stay inside a
 * name, and further places are joined into one city.
 */
import { splitMerchant } from './splitMerchant';

test.each([
  [undefined, { name: '' }],
  [' ', { name: '' }],
  ['Orchid Mart Novena', { name: 'Orchid Mart Novena' }],
  ['Orchid Mart \\ SINGAPORE', { name: 'Orchid Mart', city: 'SINGAPORE' }],
  ['Orchid Mart   SINGAPORE  SG', { name: 'Orchid Mart', city: 'SINGAPORE SG' }],
  ['\\Orchid Mart\\\\SINGAPORE', { name: 'Orchid Mart', city: 'SINGAPORE' }],
])('%p is a name and a place', (merchant, parts) => {
  expect(splitMerchant(merchant)).toEqual(parts);
});
