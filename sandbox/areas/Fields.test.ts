/*
 * Checks how amounts in request bodies become cents: the form that a field's name calls for is
 * read, and the other form is refused.
 */
import { Fields } from './Fields';

/**
 * Taken off the prototype these have no `this`, so each case calls its method on a new Fields.
 */
const { cents, major, typedMajor } = Fields.prototype;

it.each([
  ['repaymentAmount', '1250', cents, 1250],
  ['amount', 1250, cents, 1250],
  ['thresholdAmount', '12.5', major, 1250],
  ['amount', 12.5, major, 1250],
  ['amount', '12.5', typedMajor, 1250],
])('takes the amount %s as %p', (name, sent, read, expected) => {
  expect(read.call(new Fields({ [name]: sent }), name)).toBe(expected);
});

it.each([
  ['repaymentAmount', 1250, cents],
  ['repaymentAmount', '12.50', cents],
  ['amount', '1250', cents],
  ['amount', 12.5, cents],
  ['thresholdAmount', 12.5, major],
  ['amount', '12.5', major],
  ['amount', 12.5, typedMajor],
  ['amount', null, major],
])('refuses the amount %s as %p', (name, sent, read) => {
  expect(() => read.call(new Fields({ [name]: sent }), name)).toThrow();
});
