import type { Locator } from 'playwright-core';

/** Of a slow finger; what holds for it holds for a quick one too. */
const DOWN_MS = 260;
/** A second tap of habit follows so soon, by the phone's own clock: the machine may be slower. */
const AFTER_MS = 150;
const TAP_MS = DOWN_MS + AFTER_MS;

/** Taps with a finger, twice at the same place. The second tap hits whatever is there by then. */
export async function tapTwice(target: Locator): Promise<void> {
  const page = target.page();
  await target.click({ trial: true });
  const box = await target.boundingBox();
  if (!box) throw new Error('What is to be tapped has gone.');
  const place = { x: box.x + box.width / 2, y: box.y + box.height / 2 };

  const finger = await page.context().newCDPSession(page);
  const touch = (touchPoints: (typeof place)[], at: number) =>
    finger.send('Input.dispatchTouchEvent', {
      type: touchPoints.length > 0 ? 'touchStart' : 'touchEnd',
      touchPoints,
      timestamp: at / 1000,
    });
  const start = Date.now();
  for (const at of [start, start + TAP_MS]) {
    // Sent together, so that nothing happens between the two that wouldn't in so short a time.
    await Promise.all([touch([place], at), touch([], at + DOWN_MS)]);
    await page.waitForTimeout(TAP_MS);
  }
  await finger.detach();
}
