/*
 * Links an outside wallet and tops up the account, both of which lead through pages that aren't
 * the application's own. The wallet opens as a separate page in the same browser context, and the
 * payment gateways appear in a frame. Each journey goes back and forth between the two sides and
 * finally checks the customer's records in the sandbox.
 */
import type { Page } from 'playwright-core';
import { accountsOf } from '../sandbox/areas/account/records';
import { walletOf } from '../sandbox/areas/wallets/records';
import { journey } from './journey';
import type { Phone } from './Phone';

/** Follows the offer of a connection to the wallet, which is a page of its own here. */
async function openWallet(phone: Phone): Promise<Page> {
  // Waiting begins before the tap, as the page may open at once. It is awaited only afterwards,
  // since nothing opens without the tap.
  const opened = phone.page.context().waitForEvent('page');
  await phone.tapButton('Open imToken');
  return opened;
}

const choose = (wallet: Page, name: string) =>
  wallet.getByRole('button', { name, exact: true }).click();

journey('An outside wallet is linked by its signature, and gets the card', async (phone) => {
  await phone.signIn();
  // As the wallet's page tells visitors.
  await phone.tapText(/^Receive$/);
  await phone.tap(phone.page.getByRole('tab', { name: 'Ormint' }));
  await phone.tapText('Stavel (Ethereum)');
  await phone.tapText('Link Now');
  await phone.tapButton('Confirm');
  const refusing = await openWallet(phone);
  await choose(refusing, 'Refuse');
  await phone.seeText('The wallet was not connected. Please try again.');
  await phone.tapButton('Retry');

  const wallet = await openWallet(phone);
  await wallet.getByLabel(/^Travel/).click();
  await choose(wallet, 'Connect');
  // This time the connection is granted and only the signature refused. The application then knows
  // an address, but must not record it without proof.
  await choose(wallet, 'Refuse');
  await phone.seeText('The QR code appears once an address is registered.');
  if (walletOf(phone.customer()).address) throw new Error('An address was linked unsigned.');

  await phone.tapText('Link Now');
  await phone.tapButton('Confirm');
  const signing = await openWallet(phone);
  await choose(signing, 'Connect');
  await choose(signing, 'Sign');
  await phone.seeText('set success');
  await choose(signing, 'Add card');
  await signing.getByText(/^Your card is here for/).waitFor();
  await phone.seeText('Receiving address');
  await phone.page.getByTestId('qr-code').waitFor();
  if (!walletOf(phone.customer()).isProven) throw new Error('The address is not linked.');
});

const tapOnPage = ({ page }: Phone, name: string) =>
  page.frameLocator('iframe').getByRole('button', { name, exact: true }).click();

async function typeAmount(phone: Phone, digits: string): Promise<void> {
  await phone.tapDigits(digits);
  await phone.tapButton('Confirm');
}

// The gateways differ in their steps: the card's asks for Continue and Pay, the other only for
// Pay, but there the application wants an OK beforehand.
for (const { gateway, channelNo, steps } of [
  { gateway: 'card', channelNo: 3, steps: ['Continue', 'Pay'] },
  { gateway: 'crypto', channelNo: 7, steps: ['Pay'] },
]) {
  journey(`The account is topped up through the ${gateway} gateway`, async (phone) => {
    await phone.open(`/tessarydigitalassets?channelNo=${channelNo}`);
    await phone.logIn();
    // Taken after the sign-in and before the payment, so that the difference is the top-up alone:
    // 50 typed has to arrive as 5,000 cents.
    const balance = accountsOf(phone.customer()).SGD?.balance ?? 0;
    await typeAmount(phone, '50');
    // Beside the label, which is a link.
    await phone.page.getByRole('checkbox').click({ position: { x: 4, y: 8 } });
    await phone.tapButton('Confirm');
    if (channelNo === 7) await phone.tapButton('OK');
    for (const step of steps) await tapOnPage(phone, step);
    await phone.seeText(/Payment Success/);
    const received = (accountsOf(phone.customer()).SGD?.balance ?? 0) - balance;
    if (received !== 50_00) throw new Error(`The account received ${received} cents.`);
  });
}
