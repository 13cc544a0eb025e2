/*
 * Repays cards by PayNow, from the customer's account and through orders of two gateways, and
 * holds the screens against the sandbox's records. chooseAmount leads from the home to the ways to
 * pay, repayFromAccount goes on to the paid page, and openOrder makes a gateway order and opens it
 * as a tapped notification would. debt is read once before the first attempt, and expectRepaid
 * wants the exact difference, so attempts that fail must add nothing to it.
 */
import { accountsOf, bookOnAccount } from '../sandbox/areas/account/records';
import { cardsOf, findCardById, referenceOf, usedOn } from '../sandbox/areas/cards/records';
import { type Gateway, openGatewayOrder } from '../sandbox/areas/gateways/records';
import { payOutside } from '../sandbox/world/outside';
import { journey } from './journey';
import type { Phone } from './Phone';
import { payAtBank } from './payAtBank';
import { repayFromAccount } from './repayFromAccount';

const SOLVANE = 5001;
const NOOR = '83456789';

const solvane = (phone: Phone) => findCardById(phone.customer(), SOLVANE);
/** In cents. */
const debt = (phone: Phone) => usedOn(phone.customer(), solvane(phone));

/**
 * The debt falls when a card is repaid, so the result is positive. An expected 0 proves that a
 * failed payment booked nothing.
 */
function expectRepaid(phone: Phone, debtBefore: number, expected: number): void {
  const repaid = debtBefore - debt(phone);
  if (repaid !== expected) throw new Error(`${repaid} cents were repaid, not ${expected}.`);
}

/** By the home's shortcut to the sheet with the ways to pay. */
async function chooseAmount(phone: Phone, amount: string): Promise<void> {
  await phone.tapText('Repay Card');
  await phone.tapText('**** 1848');
  await phone.tapText('Enter SGD amount');
  await phone.fillLabel('You can also enter other amount', amount);
  await phone.tapButton(/^Pay$/);
  await phone.seeText('Choose Payment Method');
}

journey('A card is repaid by PayNow from any bank', async (phone) => {
  await phone.signIn();
  const before = debt(phone);
  const payByCode = async (button: string) => {
    await chooseAmount(phone, '1000');
    await phone.tapText(/^Scan the QR code using/);
    await phone.seeText('Download QR');
    await payAtBank(phone, button);
  };

  await payByCode('Let the payment fail');
  await phone.seeText('Payment failed');
  // Has to lead home again, since payByCode starts from the shortcut there.
  await phone.tapButton('Back');
  expectRepaid(phone, before, 0);

  await payByCode('Pay');
  await phone.seeText('Payment Successful');
  await phone.tapButton('Confirm');
  // What is left of the amount due: 1290.80 less the 1000.00 just paid.
  await phone.seeText('290.80');
  expectRepaid(phone, before, 1000_00);
});

journey('A card is repaid from the account, and its page shows it', async (phone) => {
  await phone.signIn();
  const before = debt(phone);
  const { SGD } = accountsOf(phone.customer());
  // The number is taken out now, because SGD is the record itself and its balance is read again
  // after the payment.
  const balance = SGD?.balance ?? 0;
  await phone.tapText('Solvane Card (1848)');
  await phone.seeText('3,590.75');
  await phone.tapButton('Repayment');
  await repayFromAccount(phone, 'Pay Due Amount');
  expectRepaid(phone, before, 1290_80);
  if (balance - (SGD?.balance ?? 0) !== 1290_80) throw new Error('The account has not paid.');

  await phone.tapButton('Confirm');
  await phone.seeText('S$ 0.00');
  await phone.tapText(/\(1848\)/);
  // The 3,590.75 seen before, less the 1,290.80 repaid. The card's page must show it without a new
  // sign-in.
  await phone.seeText('2,299.95');
  await phone.seeText('Tessary');
});

journey('A bill in US dollars is repaid from the account that it takes', async (phone) => {
  await phone.signIn(NOOR);
  const noor = phone.customer(NOOR);
  await phone.seeText('Velk Travel Card (7718)');
  await phone.tapText('Repay Card');
  await phone.tapText('**** 7718');
  await phone.tapButton(/^Pay$/);
  await phone.tapText('Enable');
  await phone.page.getByRole('checkbox').click({ position: { x: 4, y: 8 } });
  await phone.tapButton('Confirm');
  await phone.tapButton(/^Pay$/);
  await phone.tapButton('Top-Up');
  await phone.seeText('Link a Card');
  // Puts the money on the account directly while the top-up page is open. The line after it books
  // the same 40000 cents against another bank, so that the two entries cancel out in the sandbox's
  // world.
  bookOnAccount(phone.sandbox.world(), noor, 'USD', 400_00, { channel: '2' });
  payOutside(phone.sandbox.world(), 'Another bank', -400_00, 'USD');
  await phone.goBack();
  // The repayment page was opened before the money came, and has to notice it on return.
  await repayFromAccount(phone, 'Pay Due Amount');
});

journey('A repayment in doubt is remembered when the application starts again', async (phone) => {
  await phone.signIn();
  const before = debt(phone);
  // Stops at the confirmation, one tap short of paying, because it is used both before the fault
  // is ordered and after the restart.
  const choose = async () => {
    await chooseAmount(phone, '1000');
    await phone.tapText('Use your Velk Tessary to repay');
    await phone.seeText(/^Confirm to repay/);
  };
  await choose();
  phone.orderFault({
    path: '/velk-virtual-account/v3/virtualAccount/manualRepayment',
    unanswered: true,
  });
  await phone.tapButton(/^Pay$/);
  await phone.seeText(/couldn't confirm whether your last repayment went through/);

  // The application is loaded anew, so the doubt must be kept somewhere that outlives the page.
  await phone.open();
  await phone.enterLogin();
  await choose();
  await phone.seeText(/couldn't confirm whether your last repayment went through/);
  await phone.tapButton('Refresh');
  await phone.seeText('Available Amount');
  // Nothing was confirmed after the restart, so the 100000 cents come from the one call that got
  // no answer.
  expectRepaid(phone, before, 1000_00);
});

/** Taps a notification that names an order for a card, and says anything else of it. */
async function openOrder(
  phone: Phone,
  gateway: Gateway,
  screen: string,
  card = solvane(phone),
): Promise<void> {
  const order = { gateway, amount: 100_00, receiver: referenceOf(card) };
  const { orderNo } = openGatewayOrder(phone.sandbox.world(), phone.customer(), order);
  // Amounts that contradict the order. The pages must show what the server holds for the order
  // number, so the journeys look for figures based on 100.00 and not 5.
  const lies = { totalAmount: 5, repaymentAmount: 5, sourceAmount: 5 };
  const data = { screen, params: JSON.stringify({ orderNo, ...lies }) };
  // The data is handed over as an argument because the function runs in the browser, where the
  // variables of the test do not exist.
  await phone.page.evaluate((content) => postMessage({ push: 'opened', data: content }), data);
}

/** Beside the label, which is a link. */
const agree = ({ page }: Phone) => page.getByRole('checkbox').click({ position: { x: 4, y: 8 } });

async function openCard(phone: Phone): Promise<void> {
  await phone.signIn();
  await phone.tapText('Solvane Card (1848)');
  await phone.seeText('Card Management');
}

const tapOnPage = ({ page }: Phone, name: string) =>
  page.frameLocator('iframe').getByRole('button', { name, exact: true }).click();

journey('An order of the card gateway repays a card', async (phone) => {
  await openCard(phone);
  const before = debt(phone);
  const open = async () => {
    await openOrder(phone, 'fomopay', 'FOMOPay');
    // The gateway asks for 3.00 more than the order of 100.00, yet the card is credited with 10000
    // cents only, as the check at the end shows.
    await phone.seeText('103.00');
    await agree(phone);
    await phone.tapButton('Proceed to Payment');
  };

  await open();
  await tapOnPage(phone, "Don't pay");
  await phone.seeText('Card Management');
  // Each attempt opens an order of its own. A declined card leads back to the card's page, from
  // which the next order is opened; only the last attempt is paid.
  for (const name of ['Have the card declined', 'Pay']) {
    await open();
    await tapOnPage(phone, 'Continue');
    await tapOnPage(phone, name);
    if (name !== 'Pay') await phone.seeText('Card Management');
  }
  await phone.seeText('Payment Successful');
  expectRepaid(phone, before, 100_00);
  await phone.tapButton('Back');
  await phone.seeText('Grace Tan');
});

journey('An order of the crypto gateway repays a card', async (phone) => {
  await openCard(phone);
  const before = debt(phone);
  // Sending too little must end like not paying at all: back on the card's page, with nothing
  // repaid.
  for (const name of ["Don't pay", 'Send too little', 'Pay']) {
    await openOrder(phone, 'triplea', 'TrapleA');
    await phone.seeText('100.00');
    await agree(phone);
    await phone.tapButton('Pay with Triple-A');
    await phone.tapButton('Ok');
    await tapOnPage(phone, name);
    if (name !== 'Pay') await phone.seeText('Card Management');
  }
  await phone.seeText('Payment Successfully');
  expectRepaid(phone, before, 100_00);
  await phone.tapButton('Completed');
  // The 1,290.80 that was due, less the 100.00 of the one order that was paid.
  await phone.seeText('1,190.80');
});

journey("No notification opens an order for another card, or somebody else's", async (phone) => {
  await openCard(phone);
  // Another card of the same customer, so the order itself is valid but does not belong to the
  // card whose page is open.
  const [other] = cardsOf(phone.customer()).filter(({ id }) => id !== SOLVANE);
  for (const [gateway, screen] of [
    ['fomopay', 'FOMOPay'],
    ['triplea', 'TrapleA'],
  ] as const) {
    await openOrder(phone, gateway, screen, other);
    // This button is on the card's page, so being able to use it shows that the order has not
    // taken the screen. Going back at the end restores the page for the second gateway.
    await phone.tapButton('Repayment');
    await phone.seeText('Pay Minimum');
    await phone.goBack();
  }
});
