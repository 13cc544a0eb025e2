import type { Page } from 'playwright-core';
import type { Phone } from './Phone';

/** The till of a merchant, beside the phone. */
export async function openTill(phone: Phone): Promise<Page> {
  const till = await phone.page.context().newPage();
  await till.goto(phone.siteAddress('localhost', '/site/cashier'));
  return till;
}

/** The cashier scans the payment code of a card that its holder shows. */
export async function charge(
  till: Page,
  card: string,
  amount: string,
  asksForProof = false,
): Promise<void> {
  await till.getByLabel('Amount').fill(amount);
  await till.getByLabel('Have the cardholder verified').setChecked(asksForProof);
  await till.getByRole('button', { name: card }).click();
}

export async function enterPaymentPassword(phone: Phone, password: string): Promise<void> {
  await phone.seeText(/payment password/);
  await phone.tapDigits(password);
}
