/*
 * Full numbers get masked; short or already masked ones stay, and undefined becomes ''.
 */
import { maskPhoneNumber } from './maskPhoneNumber';

test.each([
  ['+65 81234567', '+65 ****4567'],
  ['+65 ****4567', '+65 ****4567'],
  ['+65 8123xxxx', '+65 8123xxxx'],
  ['12345', '12345'],
  [undefined, ''],
])('%p is shown as %p', (phoneNumber, shown) => {
  expect(maskPhoneNumber(phoneNumber)).toBe(shown);
});
