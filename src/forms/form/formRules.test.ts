import { captchaSource } from './captchaSource';
import { placeBubble } from './creditLimitBubble';
import { withPlusAreaCode } from './withPlusAreaCode';

test.each([
  ['65', '+65'],
  ['+65', '+65'],
  ['', ''],
  [undefined, undefined],
])('the area code %p goes out as %p', (stored, sent) => {
  expect(withPlusAreaCode(stored)).toBe(sent);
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
    expect(placeBubble({ ...scene, position: 10, maximum: 10 }).left).toBe(0);
    expect(placeBubble({ ...scene, position: 1500, bubbleWidth: 20 }).pointer).toBe(12);
  });
});
