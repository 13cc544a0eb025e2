/*
 * Checks parseCount with trailing words, fractions, unreadable text and both limits.
 */
import { parseCount } from './parseCount';

test.each([
  ['6', 6],
  ['12 rows', 12],
  ['3.9', 3],
  ['', 0],
  ['many', 0],
  ['-5', 0],
  ['250', 200],
])('the text "%s" asks for %i rows', (text, count) => {
  expect(parseCount(text)).toBe(count);
});
