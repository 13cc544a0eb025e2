/*
 * Checks the dashes of the outline and the limits of the tail.
 */
import { bubbleShape } from './bubbleShape';

// The outline is about 829.5 long and takes 77 dashes: 829.5 / (3 + 2.5 * 77) = 4.243, less the
// line width of 1.5, is 2.743.
test('the dashes of a bubble come out even', () => {
  const { outlineDashes, centre } = bubbleShape({ width: 343, height: 91, tailX: 100 });
  expect(centre).toBe(100);
  expect(outlineDashes.dash).toBeCloseTo(2.7431, 4);
  expect(outlineDashes.gap).toBeCloseTo(7.8646, 4);
  expect(outlineDashes.offset).toBeCloseTo(1.0608, 4);
});

// The limit of 19.37 is the corner of 8, half the tail's base of 9.37, and 2 to spare.
test.each([
  [0, 19.37],
  [900, 343 - 19.37],
])('a tail at %i keeps clear of the corners', (tailX, centre) => {
  expect(bubbleShape({ width: 343, height: 91, tailX }).centre).toBeCloseTo(centre, 2);
});
