import { type Browser, type BrowserContext, chromium } from 'playwright-core';
import { findChromium } from '../scripts/findChromium';

/**
 * The address built into the application under test. The browser looks for it at the port of the
 * sandbox it is launched for, so one build serves any number of sandboxes.
 */
export const applicationAddress = 'http://localhost:4100';

export function launchBrowser(sandboxPort: number): Promise<Browser> {
  const { host } = new URL(applicationAddress);
  const sandbox = `127.0.0.1:${sandboxPort}`;
  return chromium.launch({
    executablePath: findChromium(),
    args: [`--host-resolver-rules=MAP ${host} ${sandbox},MAP *.${host} ${sandbox}`],
  });
}

/** A phone that never opened the application before. */
export function openPhone(browser: Browser): Promise<BrowserContext> {
  const viewport = { width: 390, height: 844 };
  return browser.newContext({ viewport, hasTouch: true, locale: 'en-SG' });
}
