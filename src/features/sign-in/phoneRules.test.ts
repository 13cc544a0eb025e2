/*
 * Checks the number rule by area: 65 and +65 both ask for eight digits, while an area without its
 * own rule takes 5 to 20.
 */
import { phoneNumberRule } from './phoneRules';

it.each([
  ['65', '81234567', true],
  ['+65', '8123456', false],
  ['+65', '812345678', false],
  ['+86', '13800138000', true],
  ['86', '1380013800', false],
  ['44', '20794', true],
  ['44', '2079', false],
  ['44', '1'.repeat(21), false],
  [undefined, '12345', true],
  ['', '12 45', false],
])('in the area %s, the number %s is accepted: %s', (areaCode, number, isAccepted) => {
  expect(phoneNumberRule(areaCode).pattern.test(number)).toBe(isAccepted);
});
