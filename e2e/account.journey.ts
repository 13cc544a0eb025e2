/*
 * Walks a customer through the account's pages, from topping up to linking a card, and checks what
 * the screens say and, for a payment, what the sandbox holds. Each journey signs in through
 * `openAccount`, which ends once the account's number is shown, and goes on from there. Records
 * are read and changed directly through `accountsOf(phone.customer())`, so a state that the
 * screens are to start from has to be set before `openAccount`.
 */
import { accountsOf } from '../sandbox/areas/account/records';
import { journey } from './journey';
import type { Phone } from './Phone';
import { payAtBank } from './payAtBank';
import { takeSmallPhone } from './takeSmallPhone';

async function openAccount(phone: Phone): Promise<void> {
  await phone.signIn();
  await phone.page.getByRole('tab', { name: 'Tessary' }).click();
  await phone.tapText('Enter');
  await phone.seeText('8850010000231');
}

journey('The account is topped up by PayNow, and its history tells of it', async (phone) => {
  await openAccount(phone);
  // Read before the payment, since the check below compares the difference and not a fixed
  // balance; without an SGD account it counts from 0.
  const balance = accountsOf(phone.customer()).SGD?.balance ?? 0;
  await phone.tapText('Bank Top-Up');
  await phone.seeText('Top-Up Amount');
  await phone.tapButton('Close');
  await phone.tapText('S$ 50');
  await phone.seeText('Download QR');
  await payAtBank(phone, 'Pay');
  await phone.seeText('Payment Successfully');
  const paid = (accountsOf(phone.customer()).SGD?.balance ?? 0) - balance;
  // Balances are in cents: 50_00 is the S$ 50 picked above, so 5_000 more than before passes.
  if (paid !== 50_00) throw new Error(`The account got ${paid} cents.`);

  await phone.tapButton('Confirm');
  await phone.seeText('5,270.75');
  await phone.seeText('+50.00');
  await phone.tapText('View all');
  await phone.tapText('Pending');
  await phone.seeText('All Available Transactions Loaded');
  await phone.tapText('Pending');
  await phone.tapText('+50.00');
  await phone.seeText('Transaction Details');
});

journey(
  'The smallest phone shows the amount above the keypad that it is typed on',
  async (phone) => {
    const { page } = phone;
    await openAccount(phone);
    await takeSmallPhone(phone, { width: 320, height: 568 });
    await phone.tapText('Bank Top-Up');
    await page.getByText('Security Keypad').waitFor();
    await phone.tapDigits('25');
    const amount = page.getByRole('button', { name: /^S\$ 25$/ });
    // Asks again until the amount ends above the keypad's title, because the page may still be
    // moving after the digits are typed.
    await page.waitForFunction(
      ([field, keypad]) =>
        field &&
        keypad &&
        field.getBoundingClientRect().bottom < keypad.getBoundingClientRect().top,
      await Promise.all([
        amount.elementHandle(),
        page.getByText('Security Keypad').elementHandle(),
      ]),
    );
    const clear = await page.getByRole('button', { name: 'Clear text' }).boundingBox();
    // The right edge may lie at 288 at most, 32 pixels inside the 320 wide page: a button at 270
    // that is 24 wide ends at 294 and fails.
    if (!clear || clear.x + clear.width > 320 - 32)
      throw new Error('"Clear text" leaves the card.');
  },
);

journey('Terms are accepted before tokens top the account up', async (phone) => {
  await openAccount(phone);
  await phone.tapText('Digital Asset Top-Up');
  await phone.seeText(/^The Ormint agreement has been changed/);
  await phone.tapButton('Confirm');
  // Beside the label, which is a link.
  await phone.page.getByRole('checkbox').click({ position: { x: 4, y: 8 } });
  await phone.tapButton('Confirm');
  await phone.seeText('Choose Top-Up Method');
  await phone.tapText(/^Stavel$/);
  await phone.seeText(/^Address/);
});

journey('A card is linked to the account', async (phone) => {
  await openAccount(phone);
  await phone.tapText('Link a Card');
  await phone.seeText('Solvane Card');
  await phone.tapButton('Link');
  await phone.seeText('Link this card to your Tessary?');
  await phone.tapButton('Confirm');
  await phone.seeText('Tessary linked successfully!');
  await phone.seeText('Linked (1848)');
});

journey('An account over its limit takes no more money', async (phone) => {
  const { SGD } = accountsOf(phone.customer());
  // Set before the sign-in, so that the pages load an account that is over its limit already.
  if (SGD) SGD.isOverLimit = true;
  await openAccount(phone);
  await phone.tapText('Bank Top-Up');
  await phone.seeText('Limit Exceeded');
  await phone.tapButton('Got It');
  await phone.tapButton('Back');
  await phone.page.getByRole('tab', { name: 'Receive' }).click();
  await phone.seeText(/^Your Tessary is over its limit/);
});
