/*
 * Brings the customer from the home to an application for the travel card, by the way of applying
 * that the caller names.
 */
import { cardsOf } from '../sandbox/areas/cards/records';
import type { Phone } from './Phone';

type Method = 'Apply Manually' | 'Apply Now';

/** Somebody without cards, who chooses the Velk Travel Card alone. */
export async function beginWithoutCards(phone: Phone, method: Method): Promise<void> {
  // Done before the sign-in, so the home already loads without cards.
  cardsOf(phone.customer()).length = 0;
  await phone.signIn();
  await chooseTravelCard(phone, method);
}

export async function chooseTravelCard(phone: Phone, method: Method): Promise<void> {
  await phone.tapText('Apply for Cards');
  await phone.tapButton(method);
  await phone.seeText('Featured');
  await phone.tapButton('Apply Now');
  await phone.tapButton('Confirm');
}
