import type { Phone } from './Phone';

/** Answers an application at the issuer's desk: "Approve", "Ask for an identity check" or "Reject". */
export async function decideAsIssuer(phone: Phone, number: string, answer: string): Promise<void> {
  const desk = await phone.page.context().newPage();
  await desk.goto(phone.siteAddress('localhost', '/site/issuer'));
  const application = desk.locator('p').filter({ hasText: number });
  await application.getByRole('button', { name: answer }).click();
  await application.waitFor({ state: 'detached' });
  await desk.close();
  await phone.page.bringToFront();
}
