/*
 * Walks through sign-in, a payment, an approval and a repayment with the keyboard alone. Each
 * press or entry goes through reach, which tabs until the wanted element has the focus and fails
 * if the focus lands in a hidden part. Money is checked against the sandbox's records: debt is
 * read before and after a step, and the two are compared.
 */
import type { Locator } from 'playwright-core';
import { toBuffer } from 'qrcode';
import { findCardById, usedOn } from '../sandbox/areas/cards/records';
import { DEMO_PASSWORD } from '../sandbox/world/demoCustomers';
import { buy } from './buyInShop';
import { journey } from './journey';
import type { Phone } from './Phone';

type Role = Parameters<Phone['page']['getByRole']>[0];

/**
 * Bounds the search, so that a focus going round in circles ends in an error that names the
 * target.
 */
const MOST_STOPS = 150;

/** By the Tab key alone, which must lead to nothing that is covered. */
async function reach({ page, findClear }: Phone, target: Locator): Promise<void> {
  await findClear(target);
  // Matches a focused element inside anything marked aria-hidden, such as a page that lies beneath
  // an open sheet.
  const covered = page.locator('[aria-hidden=true] :focus');
  for (let stop = 0; stop < MOST_STOPS; stop += 1) {
    // Looked at before the first Tab, so an element that has the focus already costs no key.
    if (await target.and(page.locator(':focus')).count()) return;
    await page.keyboard.press('Tab');
    if (await covered.count()) throw new Error(`On the way to ${target} a key leads beneath it.`);
  }
  throw new Error(`No key leads to ${target}.`);
}

/**
 * Of several visible matches the last counts, since what opens on top comes later in the page.
 * Exact applies to plain names: "Pay" doesn't find "Pay Due Amount". Regular expressions ignore
 * it.
 */
const front = ({ page }: Phone, role: Role, name: string | RegExp) =>
  page.getByRole(role, { name, exact: true }).filter({ visible: true }).last();

async function press(phone: Phone, name: string | RegExp, role: Role = 'button'): Promise<void> {
  await reach(phone, front(phone, role, name));
  // Choices are made by the space bar.
  await phone.page.keyboard.press(role === 'radio' ? 'Space' : 'Enter');
}

async function type(phone: Phone, name: string, text: string): Promise<void> {
  await reach(phone, front(phone, 'textbox', name));
  await phone.page.keyboard.type(text);
}

async function typeOnKeypad(phone: Phone, keys: string): Promise<void> {
  for (const key of keys) await press(phone, key);
}

journey('Keys alone are enough to sign in, pay, approve and repay', async (phone) => {
  const { page } = phone;
  // A function, because the debt has to be read anew from the records each time.
  const debt = () => usedOn(phone.customer(), findCardById(phone.customer(), 5001));
  await phone.open();
  await press(phone, 'Continue');
  await type(phone, 'Mobile Phone No.', '81234567');
  await type(phone, 'Password', DEMO_PASSWORD);
  await press(phone, 'Login');
  await phone.seeText(/\(1848\)/);

  const before = debt();
  await press(phone, 'Pay', 'tab');
  // Waited for before the press that opens it, or the event could pass unseen.
  const chooser = page.waitForEvent('filechooser');
  await press(phone, 'Album');
  const buffer = await toBuffer('VELK-PERSON-100003', { width: 320, margin: 3 });
  await (await chooser).setFiles({ name: 'code.png', mimeType: 'image/png', buffer });
  await typeOnKeypad(phone, '50');
  await press(phone, 'Confirm');
  await press(phone, /^Solvane Card/, 'radio');
  await phone.seeText('51.50');
  await press(phone, 'Pay');
  // The cells take the focus by themselves.
  const code = front(phone, 'textbox', 'Please enter the OTP below.');
  await code.and(page.locator(':focus')).waitFor();
  await page.keyboard.type(await phone.readSmsCode());
  await phone.seeText('Payment Successfully');
  // In cents: 50.00 typed and 1.50 on top, as the sheet showed with 51.50.
  if (debt() - before !== 51_50) throw new Error('The card has not paid.');
  await press(phone, 'Back');

  const shop = await buy(phone);
  await press(phone, 'Confirm');
  await typeOnKeypad(phone, await phone.readSmsCode());
  await shop.getByText('Your order is paid').waitFor();
  await press(phone, 'Cancel');
  await press(phone, 'Done');

  const owed = debt();
  await press(phone, /^Solvane Card/, 'link');
  await press(phone, 'Repayment');
  await press(phone, /^Pay Due Amount/, 'radio');
  await press(phone, 'Pay');
  await press(phone, /Use your Velk Tessary/);
  await press(phone, 'Pay');
  await phone.seeText('Payment Successful');
  // The due amount isn't known here, so any drop in the debt will do.
  if (debt() >= owed) throw new Error('The card was not repaid.');
});
