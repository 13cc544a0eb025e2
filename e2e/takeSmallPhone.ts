import type { Phone } from './Phone';

/** What a phone of this size shows its own buttons in. */
const BUTTONS = 48;

/** Goes on with a small phone, whose own buttons take the touches at the lower edge. */
export async function takeSmallPhone(
  { page }: Phone,
  size = { width: 360, height: 640 },
): Promise<void> {
  await page.setViewportSize(size);
  const browser = await page.context().newCDPSession(page);
  const insets = { bottom: BUTTONS, bottomMax: BUTTONS };
  await browser.send('Emulation.setSafeAreaInsetsOverride', { insets });
  await page.evaluate((height) => {
    const buttons = document.createElement('div');
    buttons.style.cssText = `position:fixed;inset:auto 0 0;height:${height}px;z-index:2147483647`;
    document.documentElement.append(buttons);
  }, BUTTONS);
}
