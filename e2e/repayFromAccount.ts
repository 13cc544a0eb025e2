import type { Phone } from './Phone';

/** On the page of a repayment: all of what is offered by this name, until it is paid. */
export async function repayFromAccount(phone: Phone, amount: string): Promise<void> {
  await phone.tapText(amount);
  await phone.tapButton(/^Pay$/);
  await phone.tapText('Use your Velk Tessary to repay');
  await phone.seeText(/^Confirm to repay/);
  await phone.tapButton(/^Pay$/);
  await phone.seeText('Payment Successful');
}
