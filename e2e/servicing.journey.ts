/*
 * Plays through what a customer can do with a card: block it, order or replace it, limit its use,
 * set its PIN, link it or add it to a wallet. Most journeys open the application at a link, sign
 * in and work through the screens. Many then compare the result with the sandbox's records, and
 * some also try a payment in the demo shop. The card objects they hold are the sandbox's own, so a
 * change on the server shows in them without fetching them again.
 */
import { unlinkedCardsOf } from '../sandbox/areas/card-binding/records';
import { cardOrdersOf, cardSettingsOf } from '../sandbox/areas/card-servicing/records';
import { printedOn } from '../sandbox/areas/cards/detailsCalls';
import { cardsOf } from '../sandbox/areas/cards/records';
import { letTimePass } from '../sandbox/letTimePass';
import { journey } from './journey';
import type { Phone } from './Phone';

/**
 * Throws when the customer has no such card, so callers need no check of their own. The linking
 * journey uses it for that alone, as proof that the card has arrived.
 */
function cardOf(phone: Phone, id: number) {
  const card = cardsOf(phone.customer()).find((own) => own.id === id);
  if (!card) throw new Error(`The demo customer has no card ${id}.`);
  return card;
}

/** Tries to pay with a card in the demo shop, and reads what comes of it. */
async function buyWith(phone: Phone, cardId: number, outcome: string): Promise<void> {
  // The shop opens as a second page of the same context, which leaves the application's page where
  // it is. It is closed at the end so that later steps find one page again.
  const shop = await phone.page.context().newPage();
  await shop.goto(phone.siteAddress('localhost', '/shop'));
  await shop.getByRole('combobox').selectOption(String(cardId));
  await shop.getByRole('button', { name: 'Pay' }).click();
  await shop.getByText(outcome).waitFor();
  await shop.close();
}

async function openServices(phone: Phone, cardId: number): Promise<void> {
  await phone.open(`/carddetail?customerCardInfoId=${cardId}`);
  await phone.logIn();
  await phone.tapText('Card Management');
}

journey('A locked card pays nowhere until it is unlocked', async (phone) => {
  const card = cardOf(phone, 5001);
  await openServices(phone, card.id);
  await phone.tapButton('Block/Unblock Card');
  await phone.tapButton('Confirm');
  await phone.seeText('Your card has been blocked.');
  // Anchored at both ends, so the message "Your card has been blocked." can't pass for the mark on
  // the card.
  await phone.seeText(/^Blocked$/);
  // In the record 2 stands for a blocked card and 1 for one that can be used, as the check after
  // unblocking shows.
  if (card.blockFlag !== 2) throw new Error('The server has not blocked the card.');
  await buyWith(phone, card.id, 'Your card was declined.');

  await phone.tapButton('Block/Unblock Card');
  await phone.tapButton('Confirm');
  await phone.enterSmsCode();
  await phone.seeText('Your card has been unblocked.');
  await phone.waitForServer(() => card.blockFlag === 1, 'The card is still blocked.');
  // Being asked for approval is proof enough: the payment got past the block that declined it
  // before. It isn't carried through.
  await buyWith(phone, card.id, 'Please approve the payment');
});

journey('A card that is blocked shows so wherever it stands', async (phone) => {
  const { page } = phone;
  // Screens that lie beneath the one in front can stay in the document, so only the marks that are
  // visible count.
  const marks = () => page.getByRole('img', { name: 'Blocked' }).filter({ visible: true });
  await phone.signIn();
  await phone.tapText('Solvane Card (1848)');
  await phone.tapText('Card Management');
  await phone.tapButton('Block/Unblock Card');
  await phone.tapButton('Confirm');
  await marks().waitFor();
  await phone.goBack();
  await phone.seeText('Unblock');
  await phone.goBack();
  await page.getByRole('link', { name: /Solvane Card \(1848\) *Blocked/ }).waitFor();
  await phone.tapText('Card Management');
  // Two others were blocked before.
  await phone.seeText('My Credit Card');
  // Counting starts at 0, so nth(2) waits for a third mark: the two from before and the one set
  // here.
  await marks().nth(2).waitFor();
});

journey('A physical card is ordered once, with its fee', async (phone) => {
  const card = cardOf(phone, 5005);
  await phone.open(`/carddetail?customerCardInfoId=${card.id}`);
  await phone.logIn();
  await phone.tapText('Issue Physical Card');
  await phone.seeText(/18 Lorong Kismis/);
  await phone.tapButton('Confirm of issue');
  await phone.seeText('Submitted successfully');
  await phone.seeText('Physical Card');
  await phone.seeText('Card Fee');
  const orders = cardOrdersOf(phone.customer());
  // Exactly one: this catches an order that never reached the server as well as one that was
  // placed twice.
  if (orders.length !== 1) throw new Error(`There are ${orders.length} orders.`);
});

journey('Payments on the web are switched off, and on again until a day', async (phone) => {
  const card = cardOf(phone, 5001);
  await openServices(phone, card.id);
  await phone.tapText('Transaction Controls');
  // The name may fit more than one switch. The first is the one whose state is checked at the end
  // as localOnline. The locator looks it up anew at each use, so it still works after the screen
  // has been left and reopened.
  const online = phone.page.getByRole('switch', { name: 'Online (E-Commerce)' }).first();
  await online.click();
  await phone.seeText('Successfully disabled');
  await buyWith(phone, card.id, 'Your card was declined.');

  // The day that is offered then is one that is still to come.
  letTimePass(phone.sandbox.world(), 31 * 24);
  // Leaving the controls and opening them again makes the screen start afresh, after the sandbox's
  // time has moved on.
  await phone.goBack();
  await phone.tapText('Transaction Controls');
  await online.click();
  await phone.tapButton('OK');
  await phone.seeText('Active till');
  const { localOnline } = cardSettingsOf(phone.customer(), card).controls;
  if (!localOnline.isOn || !localOnline.until) throw new Error('There is no day for its end.');
});

journey('The magnetic stripe works abroad for as long as it was set', async (phone) => {
  const { page } = phone;
  const card = cardOf(phone, 5001);
  await phone.open(`/carddetail?customerCardInfoId=${card.id}`);
  await phone.logIn();
  await phone.seeText('Card Management');
  // Opens the screen by a message posted to the page, not by a tap. The text awaited before it
  // shows that the application is up and signed in.
  await page.evaluate(() => postMessage({ push: 'opened', data: { screen: 'MagneticStripe' } }));
  // A function, so that each use reads the record as it is at that moment.
  const stripe = () => cardSettingsOf(phone.customer(), card).stripe;
  await phone.seeText('Deactivated');
  await page.getByRole('switch').click();
  await phone.seeText('Activated');
  // A copy, because the record may be changed in place. Without it the new end would be compared
  // with itself.
  const opened = { ...stripe() };

  await phone.tapButton('End time');
  await phone.seeText('Custom date');
  const year = page.getByLabel('Year');
  // The wheel turns whatever lies under the mouse, so the pointer has to be over the years first.
  await year.hover();
  await page.mouse.wheel(0, 40);
  // Gives the scrolling time to come to rest, so that the year it stops at is the one taken.
  await page.waitForTimeout(900);
  await phone.tapButton('Completed');
  // Only the year is compared: an end in 2026 has to become one in 2027. If there was no end
  // before, the sum is NaN, which no year equals, so the wait fails.
  await phone.waitForServer(
    () => stripe().end?.slice(0, 4) === String(Number(opened.end?.slice(0, 4)) + 1),
    'The window has its old end.',
  );
  if (!stripe().isOpen || stripe().start !== opened.start) throw new Error('The start has moved.');
});

journey('A new PIN takes the card and a code, and is set as it was entered', async (phone) => {
  const card = cardOf(phone, 5001);
  const { expiry, securityCode } = printedOn(card);
  // An expiry of "09/27" gives "09" and "27", which go into separate fields.
  const [month = '', year = ''] = expiry.split('/');
  await openServices(phone, card.id);
  await phone.tapText('Request/Reset CARD PIN');
  await phone.fillLabel('MM', month);
  await phone.fillLabel('YY', year);
  await phone.fillLabel('CVV', securityCode);
  await phone.tapButton('Confirm');
  await phone.enterSmsCode();

  await phone.fillLabel('New Card PIN', '135790');
  await phone.tapButton('Next');
  await phone.fillLabel('Confirm New Card PIN', '135790');
  await phone.tapButton('Confirm');
  await phone.seeText('Your PIN has been reset!');
  const { pin } = cardSettingsOf(phone.customer(), card);
  if (pin !== '135790') throw new Error(`The server has set ${pin}.`);
  // Back to where the services were opened, not to the services.
  await phone.tapButton('Confirm');
  await phone.seeText('Card Management');
});

journey('A card is linked by its number, and stands among the others', async (phone) => {
  const [unlinked] = unlinkedCardsOf(phone.customer());
  if (!unlinked) throw new Error('The demo customer has linked all cards.');
  await phone.open('/entercardinfo');
  await phone.logIn();
  await phone.fillLabel('Credit card number', unlinked.number);
  await phone.page.getByRole('checkbox').click();
  await phone.tapButton('Confirm');
  await phone.enterSmsCode();
  await phone.seeText("You're all set!");
  // Called only for its error: the card must now be among the customer's own.
  cardOf(phone, unlinked.id);
  await phone.open('/credit');
  // Opening an address starts the application anew, and here it asks for the login again.
  await phone.enterLogin();
  await phone.seeText(new RegExp(unlinked.number.slice(-4)));
});

journey('A first card is linked, and approves payments by biometrics', async (phone) => {
  phone.customer('87654321').signsInWithCode = false;
  // This journey is played by another customer than the default one, so the number is passed at
  // each step that needs it.
  const [unlinked] = unlinkedCardsOf(phone.customer('87654321'));
  if (!unlinked) throw new Error('The demo customer has linked all cards.');
  await phone.open('/entercardinfo?from=threeds');
  await phone.logIn('87654321');
  await phone.fillLabel('Credit card number', unlinked.number);
  await phone.page.getByRole('checkbox').click();
  await phone.tapButton('Confirm');
  await phone.tapDigits(await phone.readSmsCode());
  await phone.tapButton('Touch the sensor');
  await phone.seeText('Biometric Authentication Enabled');
  await phone.tapButton('Done');
  await phone.seeText(new RegExp(unlinked.number.slice(-4)));
});

journey('A card that was lost is replaced, and its number pays no more', async (phone) => {
  const card = cardOf(phone, 5001);
  // Kept apart because the card object itself gets the new number, and the old one would be gone.
  const { number } = card;
  await openServices(phone, card.id);
  await phone.tapText('Request Card Replacement');
  await phone.tapText('Lost/Stolen');
  await phone.seeText(/20$/);
  await phone.tapButton('Next');
  await phone.seeText(/18 Lorong Kismis/);
  await phone.tapButton('Card Replacement');
  await phone.tapButton('Confirm');
  await phone.enterSmsCode();
  await phone.waitForServer(() => card.number !== number, 'The card has its old number.');
  // Built only after the wait, so it looks for the last four digits of the new number.
  await phone.seeText(new RegExp(card.number.slice(-4)));
  const [order] = cardOrdersOf(phone.customer());
  // The reason has to match the choice of "Lost/Stolen" above. With no order at all it is
  // undefined, and this fails too.
  if (order?.reason !== 'L') throw new Error(`The card was ordered for ${order?.reason}.`);
  await phone.goBack();
  await phone.seeText('Card Fee');
});

journey("A card is added to the phone's wallet", async (phone) => {
  await phone.open('/quickpass');
  await phone.logIn();
  await phone.tapText('Velk Travel Card');
  await phone.page.waitForTimeout(500);
  await phone.tapButton('Add to');
  await phone.tapButton('Add card');
  await phone.seeText('Added successful');
  await phone.tapButton('Ok');
  await phone.seeText('Added to Google Pay');
});
