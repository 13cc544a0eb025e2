/*
 * Checks the plain functions behind the fields, without drawing anything: how area codes and phone
 * numbers are cleaned, how a captcha image becomes a source, and where the slider's bubble stands.
 */
import { captchaSource } from './captchaSource';
import { placeBubble } from './creditLimitBubble';
import { typedPhoneNumber } from './typedPhoneNumber';
import { withPlusAreaCode } from './withPlusAreaCode';

test.each([
  ['65', '+65'],
  ['+65', '+65'],
  ['', ''],
  [undefined, undefined],
])('the area code %p goes out as %p', (stored, sent) => {
  expect(withPlusAreaCode(stored)).toBe(sent);
});

// Only the area code that stands beside the number is cut off. "+60" beside "65" stays, and so
// does "+6", which is still shorter than "+65".
test.each([
  ['8123 4567', '65', '81234567'],
  ['8123-4567', '+65', '81234567'],
  // As copied from a list of contacts.
  ['\u202a+65 8123\u00a04567\u202c', '65', '81234567'],
  ['(+86) 138 0000 0000', '+86', '13800000000'],
  ['+60 12-345 6789', '65', '+60123456789'],
  ['+65 8123 4567', '', '+6581234567'],
  ['+6', '65', '+6'],
  // Of the digits alone, another number would be made.
  ['012-345 6789 ext. 5', '+60', '0123456789ext5'],
])('the phone number %p beside the area code %p is taken for %p', (text, areaCode, number) => {
  expect(typedPhoneNumber(text, areaCode)).toBe(number);
});

test.each([
  ['iVBORw0KGgo', 'data:image/png;base64,iVBORw0KGgo'],
  ['R0lGODlhAQAB', 'data:image/gif;base64,R0lGODlhAQAB'],
  ['/9j/4AAQ', 'data:image/jpeg;base64,/9j/4AAQ'],
  ['data:image/webp;base64,UklG', 'data:image/webp;base64,UklG'],
])('the captcha %p is loaded from %p', (image, source) => {
  expect(captchaSource(image)).toBe(source);
});

describe('the bubble over the credit-limit slider', () => {
  // The bubble can travel 320 - 100 = 220. At 755, halfway between 10 and 1500, it has gone 110;
  // beyond the maximum it stops at 220.
  const scene = { minimum: 10, maximum: 1500, trackWidth: 320, bubbleWidth: 100 };

  test.each([
    ['at the least', 10, { left: 0, pointer: 19 }],
    ['in the middle', 755, { left: 110, pointer: 50 }],
    ['at the most', 1500, { left: 220, pointer: 81 }],
    ['beyond the most', 2000, { left: 220, pointer: 81 }],
  ])('%s', (_, position, place) => {
    expect(placeBubble({ ...scene, position })).toEqual(place);
  });

  test('stays left without a range, and keeps its pointer inside when it is small', () => {
    // With both ends at 10 the range is 0, and no share of it can be worked out.
    expect(placeBubble({ ...scene, position: 10, maximum: 10 }).left).toBe(0);
    expect(placeBubble({ ...scene, position: 1500, bubbleWidth: 20 }).pointer).toBe(12);
  });
});
