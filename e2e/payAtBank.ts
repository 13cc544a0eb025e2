import type { Phone } from './Phone';

/** Another bank's page, whose customer pays the newest PayNow code or lets it fail. */
export async function payAtBank(phone: Phone, button: string): Promise<void> {
  const bank = await phone.page.context().newPage();
  await bank.goto(phone.siteAddress('localhost', '/site/bank'));
  await bank.getByRole('button', { name: button, exact: true }).first().click();
  await bank.getByText('There is none.').waitFor();
  await bank.close();
  await phone.page.bringToFront();
}
