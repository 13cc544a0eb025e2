import type { Phone } from './Phone';

/** From the home's guide to transfers: Priya Nair, as somebody new. */
export async function addPayee(phone: Phone): Promise<void> {
  await phone.tapButton('Continue');
  await phone.tapButton('Add a new payee');
  await phone.tapText('Choose bank');
  await phone.tapText('Straits Savings Bank');
  await phone.fillLabel('Bank Account No.', '5550123987');
  await phone.fillLabel('Bank Account Name', 'Priya Nair');
  await phone.fillLabel('Enter mobile phone no.', '81112222');
  await phone.tapButton('Confirm');
  await phone.tapButton('Proceed');
}
