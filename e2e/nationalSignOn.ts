import type { Page } from 'playwright-core';
import type { Phone } from './Phone';

/** The page closes under the tap, which then can't be told of as done. */
export async function answerSignOn(signOn: Page, answer: 'Agree' | 'Refuse'): Promise<void> {
  const closing = signOn.waitForEvent('close');
  await signOn
    .getByRole('button', { name: answer })
    .click()
    .catch(() => {});
  await closing;
}

/** Does what leads to the national sign-on, and gives its window. */
export async function signOnAfter({ page }: Phone, step: () => Promise<void>): Promise<Page> {
  const [window] = await Promise.all([page.waitForEvent('popup'), step()]);
  await window.getByText('National sign-on').waitFor();
  return window;
}
