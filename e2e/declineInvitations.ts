import type { Page } from 'playwright-core';

/** What the home may ask, by a text of it, with the button that says no. */
const invitations = [{ text: 'Your Kestra Card Is Ready', answer: 'Close' }];

/** Says no to whatever the home asks, as soon as it is in the way of the next step. */
export async function declineInvitations(page: Page): Promise<void> {
  for (const { text, answer } of invitations) {
    await page.addLocatorHandler(page.getByText(text), async () => {
      await page.getByRole('button', { name: answer }).last().click();
    });
  }
}
