import type { BrowserContext } from 'playwright-core';

/**
 * Lets long lists draw further rows at once. Steered from outside, Chromium takes each turn of the wheel
 * for a hand that may go on, and says only two seconds later that it has nothing else to do.
 */
export async function idleSoon(phone: BrowserContext): Promise<void> {
  await phone.addInitScript(`
    const idle = { didTimeout: false, timeRemaining: () => 50 };
    window.requestIdleCallback = (run) => setTimeout(run, 0, idle);
    window.cancelIdleCallback = clearTimeout;
  `);
}
