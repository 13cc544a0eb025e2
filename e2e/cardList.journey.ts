/*
 * Three journeys leave the card list for a card's details, its activation and a partner's page.
 * The first two look up a card of the demo customer by its id in the sandbox, then hold the screen
 * or the server against that record; the third goes by the screen alone.
 */
import { cardsOf } from '../sandbox/areas/cards/records';
import { journey } from './journey';
import type { Phone } from './Phone';

const TOTALS = '/velk-service-user/customer/card/collect/queryCustomerTotalInfo';

async function openList(phone: Phone): Promise<void> {
  await phone.open('/credit');
  await phone.logIn();
  await phone.seeText('My Credit Card');
}

journey('Details are those of the card opened last, whatever comes late', async (phone) => {
  const everydayCard = cardsOf(phone.customer()).find(({ id }) => id === 5002);
  await openList(phone);
  phone.orderFault({ path: TOTALS, delay: 2500 });
  // Set up before the tap, because it notices only answers that come after it is called. It is
  // awaited further down, once the second card is open.
  const lateTotals = phone.page.waitForResponse((response) => response.url().endsWith(TOTALS));
  await phone.tapText('Solvane Card');
  await phone.seeText('Card Details');
  await phone.goBack();
  await phone.tapText('Velk Everyday Card');
  await phone.seeText('Card Details');
  await lateTotals;
  // An answer that has reached the browser is not yet on the screen. The pause gives a late one
  // the time to replace the details, if it is going to.
  await phone.page.waitForTimeout(300);

  await phone.tapButton('**** 7316');
  await phone.tapButton('Continue');
  await phone.enterSmsCode();
  await phone.seeText(everydayCard?.number ?? 'The demo customer has no such card.');
});

journey('A virtual card is activated from the list of its currency', async (phone) => {
  const card = cardsOf(phone.customer()).find(({ id }) => id === 5004);
  await openList(phone);
  await phone.tapText('USD');
  await phone.tapText('Pirel Card');
  await phone.seeText('Please activate card first');
  await phone.tapButton('Activate Virtual Card');
  // The anchors leave out "Activate Virtual Card", which holds the same word.
  await phone.tapButton(/^Activate$/);
  await phone.enterSmsCode();
  // The record found before the login is read again here; were there none, the comparison would
  // stay false and the wait would end with its message.
  await phone.waitForServer(() => card?.virtualActivateFlag === 2, 'The card was not activated.');
  await phone.page
    .getByRole('button', { name: 'Activate Virtual Card' })
    .waitFor({ state: 'detached' });
});

journey("The premium card opens its partner's page", async (phone) => {
  await phone.signIn();
  await phone.seeText('Solvane Card (1848)');
  await phone.page.getByLabel('More about your Velk SOLVANE Mastercard').click();
  await phone.tapText('Airport lounges');
  await phone.page.frameLocator('iframe').getByText('Welcome to our lounges').waitFor();
});
