/*
 * Checks where the bubble hangs and how its outline is drawn, with numbers worked out for one
 * window size.
 */
import { bubblePath, placeBubble } from './bubblePlace';

/**
 * A width of 360 less two margins of 16 gives 328, and the highest place is 24 + 8 = 32.
 */
const window = { windowWidth: 360, topInset: 24, headerEnd: 0 };

// With the bell's centre at 300, the arrow starts 328 + 16 - 300 - 9 = 35 from the right, so its
// tip is at 328 - 35 - 9 = 284. Near the edges that distance is held between 12 and 298, which
// gives 307 and 21. A bottom of 29 ends at 31, above 32, so the arrow goes.
test.each([
  ['under the bell', true, { centerX: 300, bottom: 70 }, { top: 72, arrowX: 284 }],
  ['before the bell has told its place', true, null, { top: 62, arrowX: 307 }],
  ['with the bell scrolled away', true, { centerX: 300, bottom: 29 }, { top: 32, arrowX: null }],
  ['with the bell just in sight', true, { centerX: 300, bottom: 30 }, { top: 32, arrowX: 284 }],
  ['under a bell at the right edge', true, { centerX: 350, bottom: 70 }, { top: 72, arrowX: 307 }],
  ['under a bell at the left edge', true, { centerX: 10, bottom: 70 }, { top: 72, arrowX: 21 }],
  ['under the status bar of other pages', false, null, { top: 32, arrowX: null }],
])('the bubble %s', (_, isHome, bell, place) => {
  expect(placeBubble({ ...window, isHome, bell })).toEqual({ ...place, width: 328 });
});

test('the bubble leaves the header of other pages free', () => {
  const place = placeBubble({ ...window, isHome: false, headerEnd: 80, bell: null });
  expect(place).toEqual({ top: 80, width: 328, arrowX: null });
});

test('the outline goes once around, with the arrow where it points', () => {
  expect(bubblePath(100, 60, null)).toBe(
    'M12 0H88A12 12 0 0 1 100 12V48A12 12 0 0 1 88 60H12A12 12 0 0 1 0 48V12A12 12 0 0 1 12 0Z',
  );
  // The arrow's foot reaches 5.4 to each side of its tip at 50, and the body starts 6 lower.
  expect(bubblePath(100, 60, 50)).toMatch(/^M12 6H44.6L50 0L55.4 6H88A12 12 0 0 1 100 18V48/);
});
