import type { Page } from 'playwright-core';
import { approvalsOf } from '../sandbox/areas/approvals/records';
import type { Phone } from './Phone';

/** Buys something in the demo shop and lets the push reach the phone; the shop waits meanwhile. */
export async function buy(phone: Phone, secondsToApprove = 300): Promise<Page> {
  const shop = await phone.page.context().newPage();
  await shop.goto(phone.siteAddress('localhost', '/shop'));
  await shop.getByRole('button', { name: 'Pay' }).click();
  await shop.getByText('Please approve the payment').waitFor();
  await phone.page.bringToFront();

  const [approval] = approvalsOf(phone.customer()).all;
  if (!approval) throw new Error('The shop asked for no approval.');
  approval.expiresAt = Date.now() + secondsToApprove * 1000;
  const data = { type: '3ds', challengeId: approval.id };
  await phone.page.evaluate((content) => postMessage({ push: 'received', data: content }), data);
  return shop;
}
