import {
  type Browser,
  type BrowserContext,
  type BrowserContextOptions,
  chromium,
} from 'playwright-core';
import { findChromium } from '../scripts/findChromium';
import type { ApplicationUnderTest } from './ApplicationUnderTest';

/** A browser in which the application reaches the sandbox at the given port instead of its own. */
export function launchBrowser(
  application: ApplicationUnderTest,
  sandboxPort: number,
): Promise<Browser> {
  const host = `localhost:${application.sandboxPort}`;
  const sandbox = `127.0.0.1:${sandboxPort}`;
  return chromium.launch({
    executablePath: findChromium(),
    args: [
      `--host-resolver-rules=MAP ${host} ${sandbox},MAP *.${host} ${sandbox}`,
      // A camera that sees a test picture, and a customer who lets the application use it.
      '--use-fake-device-for-media-stream',
      '--use-fake-ui-for-media-stream',
      // Without this, a watched page parses the whole bundle again at its first exception, to name the
      // line: a tenth of a second at each start that customers don't wait for.
      '--js-flags=--no-enable-lazy-source-positions',
    ],
  });
}

/** A phone that never opened the application before. */
export function openPhone(
  browser: Browser,
  options: BrowserContextOptions = {},
): Promise<BrowserContext> {
  const viewport = { width: 390, height: 844 };
  return browser.newContext({ viewport, hasTouch: true, locale: 'en-SG', ...options });
}
