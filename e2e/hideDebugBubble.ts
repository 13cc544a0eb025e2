import type { BrowserContext } from 'playwright-core';

/** Takes the way into the developers' tools off the pages: it lies over what a customer would tap. */
export async function hideDebugBubble(phone: BrowserContext): Promise<void> {
  await phone.addInitScript(() => {
    const style = new CSSStyleSheet();
    style.replaceSync('[aria-label="DEV"] { display: none !important }');
    document.adoptedStyleSheets.push(style);
  });
}
