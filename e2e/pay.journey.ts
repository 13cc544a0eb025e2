/*
 * Pays shops, a cardholder and the card network by scanned code, and tries the limits, wrong
 * passwords and lost answers. A journey picks a code's picture in the scanner, types an amount
 * where the code has none, chooses what to pay from and confirms in the way the payment asks for.
 * Balances are read from the sandbox before and after, and expectPaid compares them with what the
 * payees received. Payees and payer are checked apart, because a fee can make the two sums differ.
 */
import { toBuffer } from 'qrcode';
import { accountsOf } from '../sandbox/areas/account/records';
import { findCardById, usedOn } from '../sandbox/areas/cards/records';
import { receivedPaymentsOf } from '../sandbox/areas/pay/records';
import { paymentPasswordOf } from '../sandbox/areas/payment-password/PaymentPasswords';
import { journey } from './journey';
import type { Phone } from './Phone';

const MERCHANT = 'VELK-SHOP-2001';
const PRICED_MERCHANT = 'VELK-SHOP-2002';
const MEI = 'VELK-PERSON-100003';
const NETWORK = 'NETWORK-3001';
const NETWORK_PAGE = 'NETWORK-4001';
const ORDER = 'VELK-ORDER-5001';
/**
 * Given to the sandbox as the customer's pin and typed on the keypad, so the two agree.
 */
const PASSWORD = '482913';
/**
 * Ids of the two cards whose debts are compared. The journeys that pay the network without
 * choosing a card expect the debt on the second.
 */
const SOLVANE = 5001;
const EVERYDAY = 5002;

/** Opens the scanner and chooses the picture of a code in it. */
async function scan(phone: Phone, code: string): Promise<void> {
  // The card's number shows that the home is there. Without this wait, the tap on Pay could come
  // while another page is still leaving.
  await phone.seeText(/\(1848\)/);
  await phone.page.getByText(/^Pay$/).filter({ visible: true }).last().click();
  await choosePicture(phone, code);
}

async function choosePicture(phone: Phone, code: string): Promise<void> {
  // Listening starts before the tap, because the chooser's event isn't repeated for those who come
  // late.
  const chooser = phone.page.waitForEvent('filechooser');
  await phone.tapButton('Album');
  const buffer = await toBuffer(code, { width: 320, margin: 3 });
  await (await chooser).setFiles({ name: `${code}.png`, mimeType: 'image/png', buffer });
}

async function typeKeys(phone: Phone, keys: string): Promise<void> {
  // One tap for each character, so "12.5" needs a button for the point as well. The last match is
  // the keypad on top.
  for (const key of keys) {
    await phone.page.getByRole('button', { name: key, exact: true }).last().click();
  }
}

async function enterAmount(phone: Phone, amount: string): Promise<void> {
  await typeKeys(phone, amount);
  await phone.tapButton('Confirm');
  // Callers choose an account next, so the sheet must be open when this returns.
  await phone.seeText('Available Payment Accounts');
}

/** The button of the sheet, which lies above that of the amount. */
async function pay(phone: Phone): Promise<void> {
  await phone.page.getByRole('button', { name: /^Pay$/ }).last().click();
}

async function goHome(phone: Phone): Promise<void> {
  await phone.seeText('Payment Successfully');
  await phone.tapButton('Back');
}

/** In cents. */
const debtOn = (phone: Phone, cardId: number) =>
  usedOn(phone.customer(), findCardById(phone.customer(), cardId));
/**
 * A customer without an SGD account counts as having 0.
 */
const balance = (phone: Phone) => accountsOf(phone.customer()).SGD?.balance ?? 0;

/** What the payees have got, the newest first, and what it took from the payer. */
function expectPaid(phone: Phone, received: number[], taken: number, expected: number): void {
  const found = receivedPaymentsOf(phone.sandbox.world()).map(({ amount }) => amount);
  if (found.join() !== received.join()) {
    throw new Error(`The payees have got ${found.join() || 'nothing'}, not ${received}.`);
  }
  if (taken !== expected) throw new Error(`The payer is ${taken} cents poorer, not ${expected}.`);
}

journey('A merchant is paid by card', async (phone) => {
  await phone.signIn();
  // Read before the scan, since the records change as soon as the payment is booked.
  const debt = debtOn(phone, SOLVANE);
  await scan(phone, PRICED_MERCHANT);
  await phone.seeText('Orchard Books');
  // Opens the sheet with the shop's own price; no amount is typed for this code.
  await phone.tapButton(/^Pay$/);
  await phone.seeText('Tessary payments are not supported for this transaction type.');
  await pay(phone);
  await phone.seeText('You are paying Orchard Books');
  await phone.tapButton('Confirm');
  await phone.seeText('Payment Successfully');
  expectPaid(phone, [48_50], debtOn(phone, SOLVANE) - debt, 48_50);
});

journey('A cardholder is paid by card, and from the account', async (phone) => {
  await phone.signIn();
  const debt = debtOn(phone, SOLVANE);
  await scan(phone, MEI);
  await enterAmount(phone, '50');
  await phone.tapText(/^Solvane Card/);
  await phone.seeText('51.50');
  await pay(phone);
  await phone.enterSmsCode();
  await goHome(phone);
  // The card is charged 1.50 on top of the 50.00, so the payee gets 5000 cents and the payer owes
  // 5150 more.
  expectPaid(phone, [50_00], debtOn(phone, SOLVANE) - debt, 51_50);

  const before = balance(phone);
  await scan(phone, MEI);
  await enterAmount(phone, '12.5');
  await phone.tapText('- SGD');
  await pay(phone);
  await phone.tapButton('Confirm');
  await goHome(phone);
  // Payments of the whole journey are listed, so the 50.00 from before is still there. From the
  // account there is no fee: both sides are 1250.
  expectPaid(phone, [12_50, 50_00], before - balance(phone), 12_50);
});

journey('Limits are told before anything is paid', async (phone) => {
  await phone.signIn();
  await scan(phone, MEI);
  // Below the minimum of 30 for a card. The refusal comes after Pay is tapped, not while typing.
  await enterAmount(phone, '10');
  await phone.tapText(/^Solvane Card/);
  await pay(phone);
  await phone.seeText(/minimum\s+amount is 30/);
  await phone.page.getByRole('button', { name: 'Close' }).last().click();
  await phone.tapButton('Cancel');
  // The old amount is cleared first, or the new digits would follow the 10.
  await phone.tapButton('Clear text');
  await phone.tapButton('Please enter the amount');
  await enterAmount(phone, '5001');
  await phone.tapText(/^Solvane Card/);
  await pay(phone);
  await phone.seeText(/maximum\s+amount is 5,000/i);
  // No debt was read here, so the zeros say nothing of the payer; the empty list is what proves
  // that no payee got anything.
  expectPaid(phone, [], 0, 0);
});

/** Scans a code of the card network, which wants a payment password and the phone's position. */
async function scanNetwork(phone: Phone, code: string): Promise<void> {
  // Set before the scan, as the position has to be known and allowed by the time the payment asks
  // for it.
  const context = phone.page.context();
  await context.grantPermissions(['geolocation', 'camera']);
  await context.setGeolocation({ latitude: 1.29, longitude: 103.85 });
  paymentPasswordOf(phone.customer()).pin = PASSWORD;
  await scan(phone, code);
}

async function payNetwork(phone: Phone, amount: string): Promise<void> {
  await scanNetwork(phone, NETWORK);
  await enterAmount(phone, amount);
  await pay(phone);
}

journey('The card network is paid with the password, small amounts without', async (phone) => {
  await phone.signIn();
  const debt = debtOn(phone, EVERYDAY);
  await payNetwork(phone, '100');
  await phone.seeText('Would you like to enable biometric payments?');
  await phone.tapButton('Cancel');
  await goHome(phone);
  // One cent more than before: 100.00 went through without the password, 100.01 asks for it.
  await payNetwork(phone, '100.01');
  await phone.seeText('Please enter your payment password');
  await typeKeys(phone, PASSWORD);
  await phone.seeText('Payment Successfully');
  // Together 10001 and 10000 cents make 20001 on the card.
  expectPaid(phone, [100_01, 100_00], debtOn(phone, EVERYDAY) - debt, 200_01);
});

journey("An order of the card network's page is paid, and shows its details", async (phone) => {
  await phone.signIn();
  const debt = debtOn(phone, EVERYDAY);
  await scanNetwork(phone, NETWORK_PAGE);
  // The application tells the network who pays, and the page comes again with the answer.
  const frame = phone.page.frameLocator('iframe');
  await frame.getByRole('button', { name: 'Continue' }).click();
  // Both pages have a Continue button. Waiting for the address with the answer keeps the second
  // tap off the first page.
  await phone.page.locator('iframe[src*="userAuthCode"]').waitFor();
  await frame.getByRole('button', { name: 'Continue' }).click();

  await phone.seeText('Lantern Tickets');
  await phone.tapButton(/^Pay$/);
  await phone.seeText('Available Payment Accounts');
  await pay(phone);
  await phone.seeText('Would you like to enable biometric payments?');
  await phone.tapButton('Cancel');
  await phone.tapButton('View Transactions');
  await phone.seeText('Successful Payment');
  expectPaid(phone, [36_00], debtOn(phone, EVERYDAY) - debt, 36_00);
});

journey('Three wrong payment passwords lead to a new one', async (phone) => {
  await phone.signIn();
  await payNetwork(phone, '150');
  await phone.seeText('Please enter your payment password');
  await typeKeys(phone, '111111');
  // The count goes down by one with each wrong password, from 2 to 1, and the third leaves only
  // the way to a new one.
  await phone.seeText(/You have 2 more attempts/);
  await typeKeys(phone, '222222');
  await phone.seeText(/You have 1 more attempts/);
  await typeKeys(phone, '333333');
  await phone.tapButton('Forgot');
  await phone.seeText('Forgot Password');
  expectPaid(phone, [], 0, 0);
});

journey('An order is paid in instalments, by biometrics', async (phone) => {
  // Has to exist before the settings open, because switching on biometrics asks for it.
  paymentPasswordOf(phone.customer()).pin = PASSWORD;
  await phone.open('/paysetting');
  await phone.logIn();
  await phone.page.getByRole('switch').click();
  await phone.seeText('You are enabling biometric payments');
  await typeKeys(phone, PASSWORD);
  await phone.tapButton('Touch the sensor');
  // Biometrics are on when the switch says so; leaving sooner could interrupt that.
  await phone.page.getByRole('switch', { checked: true }).waitFor();
  await phone.tapButton('Back');

  const debt = debtOn(phone, SOLVANE);
  await scanNetwork(phone, ORDER);
  // So small that the sheet can't show all of it.
  await phone.page.setViewportSize({ width: 360, height: 640 });
  await phone.tapButton(/^Pay$/);
  // Five times 200.00 remain of 1,200.00, so the first 200.00 falls due now. The card is
  // nevertheless charged the whole 1,200.00, as the last line checks.
  await phone.seeText('Remaining S$200.00 x 5 Months');
  await phone.tapText(/^Solvane Card/);
  await pay(phone);
  await phone.tapButton('Touch the sensor');
  await phone.seeText('VELK QR');
  expectPaid(phone, [1_200_00], debtOn(phone, SOLVANE) - debt, 1_200_00);
});

journey(
  'A payment to the card network without an answer leads back to the scanner',
  async (phone) => {
    await phone.signIn();
    const debt = debtOn(phone, EVERYDAY);
    // The sandbox books the payment but withholds its answer. The customer is therefore left in
    // doubt, while the records below show 150.00 paid once.
    phone.orderFault({ path: '/velk-service-transaction/unionpay/pay', unanswered: true });
    await payNetwork(phone, '150');
    await phone.seeText('Please enter your payment password');
    await typeKeys(phone, PASSWORD);
    await phone.seeText(/couldn't confirm whether this payment went through/);
    await phone.tapButton('Understood');
    await phone.seeText('Scan QR Code');
    expectPaid(phone, [150_00], debtOn(phone, EVERYDAY) - debt, 150_00);
  },
);

journey('A payment without an answer is not offered again unsaid', async (phone) => {
  await phone.signIn();
  const debt = debtOn(phone, SOLVANE);
  phone.orderFault({ path: '/velk-service-user/receipt/qrcode/pay', unanswered: true });
  await scan(phone, MERCHANT);
  await enterAmount(phone, '20');
  await phone.tapText(/^Solvane Card/);
  await pay(phone);
  await phone.tapButton('Confirm');
  await phone.seeText(/couldn't confirm whether this payment went through/);
  await phone.tapButton('Understood');

  // Started afresh, to see that the doubt about the last payment outlives the application being
  // closed.
  await phone.open();
  await phone.enterLogin();
  await scan(phone, MERCHANT);
  await enterAmount(phone, '20');
  await pay(phone);
  // The same shop and amount again: the doubt is told before anything more is charged.
  await phone.seeText(/couldn't confirm whether your last payment went through/);
  await phone.tapButton('Understood');
  // A single 20.00 on both sides, so the second try paid nothing.
  expectPaid(phone, [20_00], debtOn(phone, SOLVANE) - debt, 20_00);
});
