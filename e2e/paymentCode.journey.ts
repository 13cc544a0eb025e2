/*
 * Drives the phone's page and a merchant's till, a second page of the same browser context,
 * through payments by payment code. The journeys start with showCode, which signs in, opens the
 * code and hands back the till; charge then acts on the till, and the phone answers where it is
 * asked to. Where money is counted, spent is read before the first payment and again at the end,
 * so a check does not depend on what the card owed already.
 */
import type { Page } from 'playwright-core';
import { findCardById, usedOn } from '../sandbox/areas/cards/records';
import { paymentPasswordOf } from '../sandbox/areas/payment-password/PaymentPasswords';
import { buy } from './buyInShop';
import { journey } from './journey';
import type { Phone } from './Phone';
import { charge, enterPaymentPassword, openTill } from './payAtTill';
import { takeSmallPhone } from './takeSmallPhone';

/**
 * Must differ from the 111111 that a journey below enters as the wrong password.
 */
const PASSWORD = '135790';
/**
 * Has to be the id of the card that CARD names on the till, or spent would watch another card than
 * the one charged.
 */
const PAYING_CARD = 5002;
const CARD = 'Velk Everyday Card (7316)';

/** Opens the payment code as the scanner does, and a till beside the phone. */
async function showCode(phone: Phone): Promise<Page> {
  // Written straight into the sandbox's record, so that no journey has to set a password through
  // the screens first.
  paymentPasswordOf(phone.customer()).pin = PASSWORD;
  await phone.signIn();
  await phone.seeText('Solvane Card (1848)');
  // The page posts the message to itself, as if a notification had been opened. It comes after the
  // card is seen, so the application is signed in by then.
  await phone.page.evaluate(() => postMessage({ push: 'opened', data: { screen: 'PaymentCode' } }));
  await phone.seeText('UnionPay Payment Code');
  await phone.page.getByTestId('qr-code').waitFor();
  return openTill(phone);
}

const spent = (phone: Phone) => {
  return usedOn(phone.customer(), findCardById(phone.customer(), PAYING_CARD));
};

journey('A cashier scans a payment code, and the payment shows its details', async (phone) => {
  const till = await showCode(phone);
  const before = spent(phone);
  await charge(till, CARD, '12.50');
  await till.getByText('Paid. Thank you!').waitFor();
  await phone.page.bringToFront();
  await phone.seeText('Payment Successfully');
  // In cents: 12.50 at the till has to add exactly 1250, and a second charge would make it 2500.
  if (spent(phone) - before !== 12_50) throw new Error('The card was not charged once.');
  await phone.tapButton('Cancel');
  await phone.tapButton('View Transactions');
  await phone.seeText('Harbour Kopi');
  await phone.seeText('Successful Payment');
});

journey('A payment code is paid with the password, after a wrong one', async (phone) => {
  const till = await showCode(phone);
  const before = spent(phone);
  await charge(till, CARD, '88', true);
  await till.getByText('Waiting for the cardholder').waitFor();
  await phone.page.bringToFront();
  await takeSmallPhone(phone);
  await enterPaymentPassword(phone, '111111');
  // Waiting for this text keeps the digits of the right password from being typed while the wrong
  // one is still being answered.
  await phone.seeText(/You have 2 more attempts/);
  await enterPaymentPassword(phone, PASSWORD);
  await phone.seeText('Payment Successfully');
  await till.getByText('Paid. Thank you!').waitFor();
  if (spent(phone) - before !== 88_00) throw new Error('The card was not charged once.');
});

journey('A payment code that was paid without an answer is not paid again', async (phone) => {
  const till = await showCode(phone);
  const before = spent(phone);
  await charge(till, CARD, '30', true);
  await phone.page.bringToFront();
  const path = '/velk-service-transaction/unionpay/password/confirm';
  // Ordered before the password is entered, since entering it is what sends the call that shall
  // get no answer.
  phone.orderFault({ path, unanswered: true });
  await enterPaymentPassword(phone, PASSWORD);
  await phone.seeText('Payment Successfully');
  await till.getByText('Paid. Thank you!').waitFor();
  if (spent(phone) - before !== 30_00) throw new Error('The card was not charged once.');
});

journey('A cardholder calls a payment off, and shows the next code', async (phone) => {
  const till = await showCode(phone);
  await charge(till, CARD, '30', true);
  await phone.page.bringToFront();
  await phone.seeText('Please enter your payment password');
  await phone.tapButton('Close');
  await phone.tapButton('Cancel');
  await till.getByText('The payment was cancelled.').waitFor();
  await till.getByRole('button', { name: 'Next customer' }).click();
  // Without asksForProof, charge unticks the box rather than leaving it as the cancelled payment
  // had it, so this payment needs no password.
  await charge(till, CARD, '5');
  await phone.seeText('Payment Successfully');
});

journey('A payment code is scanned while another payment waits for approval', async (phone) => {
  const till = await showCode(phone);
  const before = spent(phone);
  await buy(phone);
  await phone.seeText('Pay to Merchant');
  await charge(till, CARD, '88', true);
  await till.getByText('Waiting for the cardholder').waitFor();
  await phone.page.bringToFront();
  await phone.tapText(/^Reject$/);
  await phone.tapButton('Reject');
  await phone.seeText('Transaction Rejected');
  await phone.tapButton('OK');

  // The payment from the till has waited behind the approval. The rejected purchase must leave no
  // trace in spent, so the difference is 8800 cents alone.
  await enterPaymentPassword(phone, PASSWORD);
  await phone.seeText('Payment Successfully');
  await till.getByText('Paid. Thank you!').waitFor();
  if (spent(phone) - before !== 88_00) throw new Error('The card was not charged once.');
});
