/*
 * Sends money from a credit card to a payee, and checks what becomes of the order when answers are
 * lost or pages fail. A transfer takes `beginTransfer`, `askFor` and `confirm` in this order, then
 * the code from the text message. Faults are ordered on the sandbox just before the step that they
 * are to hit. Afterwards the orders in the sandbox's world tell whether money was sent once,
 * whatever the screen says.
 */
import { printedOn } from '../sandbox/areas/cards/detailsCalls';
import { cardsOf } from '../sandbox/areas/cards/records';
import { ordersOf } from '../sandbox/areas/transfers/records';
import { uploadsOf } from '../sandbox/areas/uploads/Uploads';
import { letTimePass } from '../sandbox/letTimePass';
import { daysFrom } from '../sandbox/world/dates';
import { journey } from './journey';
import type { Phone } from './Phone';

/**
 * Has to be the card that `beginTransfer` chooses by its name, because `confirm` looks up the
 * expiry and the security code by this id.
 */
const CARD = 5001;
const PAYMENT = '/velk-service-user/customer/remitto/payment/orderPayment/v2';

/** Those that she has had before were paid on other days. */
const paidOrders = (phone: Phone) =>
  ordersOf(phone.customer()).filter(
    ({ payment, createdAt }) => payment?.status === 'S' && createdAt >= daysFrom(new Date(), 0),
  );

/** Opens the application and fills in everything but the amount. */
async function beginTransfer(phone: Phone, isFirstStart = true): Promise<void> {
  await phone.open('/remitto');
  await (isFirstStart ? phone.logIn() : phone.enterLogin());
  await phone.tapText('Wei Ming Lim');
  await phone.tapText('Choose a credit card');
  await phone.tapText(/^Solvane Card/);
  await phone.tapText('Transfer Purpose');
  await phone.tapText('Renovations');
  // `all()` takes the checkboxes that are there at this moment and waits for none, so the steps
  // before must have brought them up.
  for (const consent of await phone.page.getByRole('checkbox').filter({ visible: true }).all()) {
    await consent.click();
  }
}

async function askFor(phone: Phone, amount: string): Promise<void> {
  // A dialog that is just closing would take the focus back.
  await phone.findClear(phone.page.getByLabel('Transfer Amount').last());
  await phone.fillLabel('Transfer Amount', amount);
  await phone.tapButton('Next');
}

/**
 * Stops before the code from the text message, so that a journey can order a fault for the payment
 * in between.
 */
async function confirm(phone: Phone): Promise<void> {
  const card = cardsOf(phone.customer()).find(({ id }) => id === CARD);
  if (!card) throw new Error(`The demo customer has no card ${CARD}.`);
  const { expiry, securityCode } = printedOn(card);
  // The expiry has a separator in third place: 09/31 gives 09 for the month and, from index 3, 31
  // for the year.
  await phone.fillLabel('MM', expiry.slice(0, 2));
  await phone.fillLabel('YY', expiry.slice(3));
  await phone.fillLabel('CVV', securityCode);
  await phone.tapButton('Confirm Payment');
}

journey('Money is sent with the document that its amount needs, and arrives', async (phone) => {
  await beginTransfer(phone);
  await askFor(phone, '999999');
  await phone.seeText('The amount exceeds the available limit of this card.');
  await phone.tapButton('Confirm');

  await askFor(phone, '2500.50');
  await phone.seeText(/needs a supporting document/);
  await phone.tapButton('Continue');
  // The amount with a surcharge of 3%: 2,500.50 × 1.03 = 2,575.515, rounded to the cent.
  await phone.seeText('2,575.52');
  // Tried without a file first, to see that the payment is held back until one is chosen.
  await phone.tapButton('Confirm Payment');
  await phone.seeText('*Please upload the file(s) required.');

  await phone.tapText(/10MB Max/);
  // Both start together: waiting only after the tap could miss the chooser, and waiting before it
  // would never end.
  const [chooser] = await Promise.all([
    phone.page.waitForEvent('filechooser'),
    phone.tapText('Upload PDF'),
  ]);
  const invoice = { name: 'invoice.pdf', mimeType: 'application/pdf', buffer: Buffer.from('%PDF') };
  await chooser.setFiles(invoice);
  await phone.fillLabel('Please state the purpose for your payment.', 'New kitchen');
  await confirm(phone);
  await phone.enterSmsCode();

  await phone.seeText('Successful Payment');
  await phone.seeText('Transfer To Do');
  if (uploadsOf(phone.sandbox.world()).received.size !== 1) throw new Error('No file has arrived.');
  letTimePass(phone.sandbox.world(), 12);
  await phone.tapButton('Back');
  await phone.seeText('My Payee List');
  await phone.tapButton('Transactions');
  await phone.tapText('2,500.50');
  await phone.tapButton('Confirm Received');
  await phone.seeText('Operate Successfully');
  await phone.page.getByRole('button', { name: 'Confirm Received' }).waitFor({ state: 'detached' });
});

journey('A payment whose answer gets lost is found, and not made again', async (phone) => {
  await beginTransfer(phone);
  await askFor(phone, '100');
  await confirm(phone);
  // The payment is made, but its answer never comes. The application has to find out by itself,
  // and the count below shows that it didn't pay again.
  phone.orderFault({ path: PAYMENT, unanswered: true });
  await phone.enterSmsCode();
  await phone.seeText('Successful Payment');
  if (paidOrders(phone).length !== 1) throw new Error('There is not one order.');
});

journey(
  'Whoever begins anew while the first payment is still open pays that order',
  async (phone) => {
    // The customer has orders from before, so only the difference tells how many this journey
    // made.
    const ordersBefore = ordersOf(phone.customer()).length;
    await beginTransfer(phone);
    await askFor(phone, '100');
    await confirm(phone);
    // Unlike an unanswered payment, this one isn't made, and its order stays open. The second
    // round has to pay that order: one order more than before, and one paid.
    phone.orderFault({ path: PAYMENT, status: 504 });
    await phone.enterSmsCode();
    await phone.seeText(/couldn't confirm whether this payment went through/);

    await beginTransfer(phone, false);
    await askFor(phone, '100');
    await confirm(phone);
    await phone.enterSmsCode();
    await phone.seeText('Successful Payment');
    const made = ordersOf(phone.customer()).length - ordersBefore;
    if (made !== 1 || paidOrders(phone).length !== 1) throw new Error(`${made} orders were made.`);
  },
);

journey('Whoever begins anew after a lost payment is shown that it was made', async (phone) => {
  const lookUp = '/velk-service-user/customer/remitto/query/uniteOrder/detail4App';
  await beginTransfer(phone);
  await askFor(phone, '100');
  await confirm(phone);
  phone.orderFault({ path: PAYMENT, unanswered: true });
  // With the look-up lost as well, the application can't learn that the payment was made, as it
  // does when only the first answer is lost.
  phone.orderFault({ path: lookUp, unanswered: true });
  await phone.enterSmsCode();
  await phone.seeText(/couldn't confirm whether this payment went through/);

  await beginTransfer(phone, false);
  // Another amount than the first 100, so the earlier transfer has to be noticed even when the new
  // one differs from it.
  await askFor(phone, '250');
  await confirm(phone);
  await phone.seeText(/^We did receive your last transfer/);
  // The number includes the demo customer's earlier orders and the one made here, so it has to
  // change when her history does.
  if (ordersOf(phone.customer()).filter(({ createdAt }) => createdAt).length !== 25) {
    throw new Error('Another order was made.');
  }
  if (paidOrders(phone).length !== 1) throw new Error('There is not one order.');
});

journey('A tablet shows more transfers than come with the first answer', async (phone) => {
  // Index 10 is the eleventh order, the first that an answer of ten leaves out. The journey never
  // scrolls: on so tall a screen the list has to fetch more by itself.
  const [eleventh] = ordersOf(phone.customer()).slice(10);
  if (!eleventh) throw new Error('The demo customer has made ten transfers at most.');
  await phone.page.setViewportSize({ width: 820, height: 1180 });
  await phone.signIn();
  await phone.tapNotification({ screen: 'RemittoTransaction', params: '{}' });
  await phone.seeText(`No. ${eleventh.id}`);
});

journey(
  'A page of transfers that fails is asked for again only when somebody wants it',
  async (phone) => {
    const path = '/velk-service-user/customer/remitto/query/uniteOrder/pageQuery4app';
    const [eleventh] = ordersOf(phone.customer()).slice(10);
    await phone.signIn();
    await phone.tapNotification({ screen: 'RemittoTransaction', params: '{}' });
    await phone.seeText(/^No\. /);
    const { faults } = phone.sandbox.world();
    // Ordered once the first transfers are on the screen, so that only what is loaded later fails.
    // It lasts until `clear`, so requests repeated by themselves would fail too and be counted.
    faults.order({ path, code: 5, msg: 'Not now.', times: Number.POSITIVE_INFINITY });
    let requests = 0;
    phone.page.on('request', (request) => {
      if (request.url().endsWith(path)) requests += 1;
    });
    // The wheel turns what lies under the pointer, which therefore has to be over the list.
    await phone.page.mouse.move(190, 500);
    await phone.page.mouse.wheel(0, 5000);
    await phone.page.getByRole('button', { name: 'Retry' }).waitFor();
    // Leaves time for requests that nobody asked for. Up to two are accepted, while a list that
    // keeps trying would soon exceed that.
    await phone.page.waitForTimeout(2000);
    if (requests > 2) throw new Error(`The page was asked for ${requests} times.`);
    faults.clear();
    await phone.tapButton('Retry');
    await phone.seeText(`No. ${eleventh?.id}`);
  },
);
