import type { Page } from 'playwright-core';
import { approvalsOf } from '../sandbox/areas/approvals/records';
import type { Phone } from './Phone';

type Purchase = {
  /** Whose card the shop charges; the first of the demo cards unless it is named. */
  phoneNumber?: string;
  cardId?: number;
  secondsToApprove?: number;
};

/** Buys something in the demo shop and lets the push reach the phone; the shop waits meanwhile. */
export async function buy(
  phone: Phone,
  { phoneNumber, cardId, secondsToApprove = 300 }: Purchase = {},
): Promise<Page> {
  const shop = await phone.page.context().newPage();
  await shop.goto(phone.siteAddress('localhost', '/shop'));
  if (cardId) await shop.getByRole('combobox').selectOption(String(cardId));
  await shop.getByRole('button', { name: 'Pay' }).click();
  await shop.getByText('Please approve the payment').waitFor();
  await phone.page.bringToFront();

  const [approval] = approvalsOf(phone.customer(phoneNumber)).all;
  if (!approval) throw new Error('The shop asked for no approval.');
  approval.expiresAt = phone.sandbox.world().now().getTime() + secondsToApprove * 1000;
  const data = { type: '3ds', challengeId: approval.id };
  await phone.page.evaluate((content) => postMessage({ push: 'received', data: content }), data);
  return shop;
}

export async function approveByCode(phone: Phone): Promise<void> {
  await phone.seeText('Pay to Merchant');
  await phone.tapButton('Confirm');
  await phone.seeText('Please enter the OTP below:');
  await phone.tapDigits(await phone.readSmsCode());
  await phone.seeText('Transaction Verified');
}

/** As the application offers it once a payment was approved by a code. */
export async function enableBiometricApproval(phone: Phone): Promise<void> {
  await phone.tapButton('Enable');
  await phone.tapButton('Touch the sensor');
  await phone.seeText('Online biometric verification enabled');
  await phone.tapButton('Done');
}
