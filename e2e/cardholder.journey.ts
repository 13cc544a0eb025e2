/*
 * Follows one new customer from sign-up through a first card, its activation, a purchase online
 * and one at a till, to the statement, the repayment and the logout. The steps run in a fixed
 * order, since each begins on the screen and with the sandbox records that the one before left
 * behind. The amounts run through them too: 48.00 online and 12.50 at the till make the 60.50 on
 * which the statement, the credit and the rebate are checked.
 */
import { applicationsOf } from '../sandbox/areas/applications/records';
import { cardsOf } from '../sandbox/areas/cards/records';
import { letTimePass } from '../sandbox/letTimePass';
import type { PhoneNumber } from '../sandbox/world/findCustomer';
import { fillIncome, submit } from './applyBySignOn';
import { approveByCode, buy, enableBiometricApproval } from './buyInShop';
import { decideAsIssuer } from './decideAsIssuer';
import { journey } from './journey';
import { answerSignOn, signOnAfter } from './nationalSignOn';
import type { Phone } from './Phone';
import { payAtBank } from './payAtBank';
import { charge, enterPaymentPassword, openTill } from './payAtTill';
import { beginSignUp, setFirstPassword } from './signUp';

const wei: PhoneNumber = { areaCode: '+65', phoneNumber: '91112222' };
const PAYMENT_PASSWORD = '135790';

/**
 * Looked up at each call by the number that signs up; without a number it would be the default
 * demo customer.
 */
const customer = (phone: Phone) => phone.customer(wei.phoneNumber);

async function signUp(phone: Phone): Promise<void> {
  await beginSignUp(phone, wei);
  await phone.enterSmsCode();
  await setFirstPassword(phone, 'Brand-New#2027');
  await phone.tapButton(/^Notifications/);
  await phone.tapButton('Allow');
  await phone.goBack();
}

/** Taps the newest notification of the phone. */
async function openPush({ page, sandbox }: Phone, title: string): Promise<void> {
  const push = sandbox.world().pushes.at(-1);
  // Only the last push counts, so a later one with another title fails here by name. With no push
  // at all the message says "undefined".
  if (push?.title !== title) throw new Error(`The newest notification is "${push?.title}".`);
  // Plays the tap by a message to the page, the way `buy` announces a push with "received".
  await page.evaluate((data) => postMessage({ push: 'opened', data }), push.data);
}

/**
 * Starts on the home and ends on the page that the approval's notification opens, where `activate`
 * goes on. In between it takes the issuer's part as well, since nothing else here decides the
 * application.
 */
async function getFirstCard(phone: Phone): Promise<void> {
  await phone.tapText('Apply for Cards');
  await phone.tapButton('Log in with Singpass');
  await phone.tapText('Velk Everyday Card');
  const product = phone.page.frameLocator('iframe');
  await product.getByRole('button', { name: 'Apply for this card' }).click();
  await phone.seeText('Add More Cards');
  // The tap is handed over unperformed, so that `signOnAfter` can make it and give back the
  // sign-on that it opens.
  await answerSignOn(await signOnAfter(phone, () => phone.tapButton('Confirm')), 'Agree');
  await phone.fillLabel('Email Address', 'wei@example.sg');
  await phone.tapButton('Next');
  await phone.seeText('Residence Details');
  await phone.tapButton('Next');
  await fillIncome(phone);
  await phone.fillLabel('Embossed Name on Card', 'Tan Wei');
  await phone.tapButton('Next');
  await phone.seeText('Consumer Advisory');
  await submit(phone, customer(phone));
  await phone.tapButton('Back to Home');

  await phone.tapText('Application Status');
  await phone.seeText('Processing');
  const [application] = applicationsOf(customer(phone));
  // The decision has to come before the push is opened, as `openPush` accepts no other title. The
  // desk is a tab of its own, and the phone is in front again afterwards.
  await decideAsIssuer(phone, application?.number ?? '', 'Approve');
  await openPush(phone, 'Your application is approved');
}

async function activate(phone: Phone): Promise<void> {
  for (const card of ['Virtual Card', 'Physical Card']) {
    await phone.tapButton(`Activate ${card}`);
    await phone.tapButton(/^Activate$/);
    await phone.enterSmsCode();
    // The next round waits until this button is gone, so that it does not tap into an activation
    // still under way.
    await phone.page.getByRole('button', { name: `Activate ${card}` }).waitFor({ state: 'hidden' });
  }
  await phone.goBack();
  await phone.seeText('Approved');
  await phone.goBack();
  await phone.seeText('Tan Wei');
}

async function buyOnline(phone: Phone): Promise<void> {
  const [card] = cardsOf(customer(phone));
  // Both are needed: the id picks the card in the shop, the number tells `buy` whose approvals to
  // search.
  const shop = await buy(phone, { phoneNumber: wei.phoneNumber, cardId: card?.id });
  await approveByCode(phone);
  await shop.getByText('Your order is paid').waitFor();
  await enableBiometricApproval(phone);
}

/** The first payment code asks for a payment password. */
async function payByCode(phone: Phone): Promise<void> {
  // Setting the password comes first: it is typed twice, and the two must agree, before a code
  // confirms it. Only then is there a payment code for the till to charge.
  await phone.tapText(/^Pay$/);
  await phone.tapButton('Payment Code');
  await phone.seeText('Please set your payment password');
  await phone.tapButton('Confirm');
  await phone.tapText('Not Enabled');
  await enterPaymentPassword(phone, PAYMENT_PASSWORD);
  await phone.seeText('Please enter your payment password again.');
  await enterPaymentPassword(phone, PAYMENT_PASSWORD);
  await phone.enterSmsCode();
  await phone.tapButton('Cancel');
  await phone.seeText('Change Password');
  await phone.goBack();

  const till = await openTill(phone);
  await charge(till, 'Tan Wei', '12.50');
  await till.getByText('Paid. Thank you!').waitFor();
  // The till was in front while it charged; the phone has to return before its own message of the
  // payment is looked for.
  await phone.page.bringToFront();
  await phone.seeText('Payment Successfully');
  await phone.tapButton('Cancel');
  await phone.tapButton(/^Back$/);
}

/**
 * Begins on the list of notifications and returns to it, so that several calls can follow one
 * another.
 */
async function readMessage(phone: Phone, title: string, text: string | RegExp): Promise<void> {
  await phone.tapText(title);
  // The list shows the beginning of the text too.
  await phone.page
    .getByRole('tab', { name: 'Transaction Verification' })
    .waitFor({ state: 'hidden' });
  await phone.seeText(text);
  await phone.goBack();
}

async function repay(phone: Phone): Promise<void> {
  await phone.tapButton('Repayment');
  await phone.tapText('Pay Due Amount');
  await phone.tapButton(/^Pay$/);
  await phone.tapText(/^Scan the QR code using/);
  await phone.seeText('Download QR');
  await payAtBank(phone, 'Pay');
  await phone.seeText('Payment Successful');
  await phone.tapButton('Confirm');
}

journey('A new customer becomes a cardholder, who pays, repays and is rewarded', async (phone) => {
  await signUp(phone);
  await getFirstCard(phone);
  await activate(phone);
  await buyOnline(phone);
  await payByCode(phone);

  // Of 60.50 spent, one in a hundred comes back when the statement closes.
  letTimePass(phone.sandbox.world(), 31 * 24);
  // One in a hundred of 60.50 is 0.605, rounded to 0.61, and 60.50 less 0.61 leaves 59.89 to pay.
  // The screen is pulled down because it was drawn before the time passed.
  await phone.pullDownFor('59.89');
  await phone.tapButton(/^Notifications/);
  await readMessage(phone, 'Payment of S$ 48.00', /^Harbour Home/);
  await readMessage(phone, 'Payment of S$ 12.50', /^Harbour Kopi/);
  await readMessage(phone, 'Statement ready', /S\$ 59\.89/);
  await phone.goBack();

  await phone.tapText(/^Velk Everyday Card/);
  // The credit still free: 5,000.00 less the 59.89 owed. The repayment below brings it back to
  // 5,000.00.
  await phone.seeText('4,940.11');
  await phone.tapText('Spend & Rewards');
  await phone.tapText('Benefit History');
  await phone.seeText('Cash Rebate Earned');
  await phone.seeText('S$ 0.61');
  // Two steps back, from the history and from the rewards, reach the card's page, where `repay`
  // finds its button.
  await phone.goBack();
  await phone.goBack();
  await repay(phone);
  await phone.seeText('5,000.00');

  await phone.page.getByRole('tab', { name: 'Profile' }).click();
  await phone.tapButton('Log out');
  await phone.tapButton('Confirm');
  await phone.page.getByRole('button', { name: 'Login', exact: true }).waitFor();
});
