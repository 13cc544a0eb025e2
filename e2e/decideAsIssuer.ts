import type { Phone } from './Phone';

/** The issuer's desk, where the newest application is decided on. */
export async function decideAsIssuer(
  phone: Phone,
  applicant: string,
  button: string,
): Promise<void> {
  const desk = await phone.page.context().newPage();
  await desk.goto(phone.siteAddress('localhost', '/site/issuer'));
  const application = desk.locator('p').filter({ hasText: applicant });
  await application.getByRole('button', { name: button }).click();
  await application.waitFor({ state: 'detached' });
  await desk.close();
  await phone.page.bringToFront();
}
