import type { Page } from 'playwright-core';

/** Hears of whatever the page can't do or can't draw, from its next opening on. */
export async function hearComplaints(page: Page, complain: (text: string) => void): Promise<void> {
  // The application takes the console over for its log; its errors are told here all the same.
  await page.addInitScript(`{
    const { error } = console;
    Object.defineProperty(console, 'error', { get: () => error, set: () => {} });
  }`);
  page.on('pageerror', ({ message }) => complain(message));
  page.on('console', (message) => {
    const [, failure] = /\[drawing\] failed (.{0,200})/.exec(message.text()) ?? [];
    if (failure) complain(`Not drawn: ${failure}`);
  });
}
