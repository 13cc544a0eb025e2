/*
 * Lets money reach the customer by a PayNow code paid at another bank, onto the account or a card,
 * and by a personal code that another cardholder pays. balance and debt read the sandbox's records
 * in cents, and expectReceived wants the exact difference between before and after, so a payment
 * that is missing or booked twice fails alike. One journey moves no money and only chooses a
 * receiver from a long list.
 */
import { readFile } from 'node:fs/promises';
import { accountsOf, transactionsOf } from '../sandbox/areas/account/records';
import { cardsOf, findCardById, usedOn } from '../sandbox/areas/cards/records';
import { journey } from './journey';
import type { Phone } from './Phone';
import { payAtBank } from './payAtBank';
import { takeSmallPhone } from './takeSmallPhone';

const SOLVANE = 5001;
const MEI = '82345678';

/** In cents. */
const balance = (phone: Phone) => accountsOf(phone.customer()).SGD?.balance ?? 0;
/**
 * Money received on a card lowers this figure, so what arrived is the earlier debt minus the later
 * one.
 */
const debt = (phone: Phone) => usedOn(phone.customer(), findCardById(phone.customer(), SOLVANE));

function expectReceived(what: string, cents: number, expected: number): void {
  if (cents !== expected) throw new Error(`${what} has received ${cents} cents, not ${expected}.`);
}

async function openReceive(phone: Phone): Promise<void> {
  await phone.page.getByRole('tab', { name: 'Receive' }).click();
  await phone.seeText('Set Amount');
}

journey('A payment by PayNow arrives while its code is shown', async (phone) => {
  await phone.signIn();
  const before = balance(phone);
  await openReceive(phone);
  await phone.tapText('PayNow');
  await phone.tapText('S$ 100');
  await phone.seeText('Download QR');
  await payAtBank(phone, 'Pay');
  await phone.seeText('Payment Successful');
  await phone.tapButton('Confirm');
  await phone.seeText('Grace Tan');
  expectReceived('The account', balance(phone) - before, 100_00);
  // The entry at index 0 has to be the new one, so the history must be kept newest first.
  expectReceived('The history', transactionsOf(phone.customer())[0]?.amount ?? 0, 100_00);
});

journey('Another receiver never shows the code of the one before', async (phone) => {
  await phone.signIn();
  const [before, owed] = [balance(phone), debt(phone)];
  await openReceive(phone);
  await phone.tapText('PayNow');
  await phone.tapText('S$ 50');
  await phone.seeText('Download QR');
  await phone.tapText('Receiving Account');
  await phone.tapText('Solvane Card(1848)');
  // The amounts are offered again, which means that the code made for the account is no longer on
  // the screen.
  await phone.seeText('Quick Amount');

  // Somebody has saved the code of the account, and pays it after all.
  await payAtBank(phone, 'Pay');
  await phone.tapText('S$ 500');
  await phone.seeText('Download QR');
  await payAtBank(phone, 'Pay');
  await phone.seeText('Payment Successful');
  // The two amounts differ so that a mix-up shows: were both payments booked on the account, it
  // would have 55000 cents instead of 5000.
  expectReceived('The account', balance(phone) - before, 50_00);
  expectReceived('The card', owed - debt(phone), 500_00);
});

journey('The last of many cards can be chosen to receive on', async (phone) => {
  const cards = cardsOf(phone.customer());
  const [first] = cards;
  // Adds twelve copies of the first card, whose numbers end in their ids, so the last is listed as
  // 9012. They are added before signing in, so the application finds them when it loads. Without a
  // first card nothing is added.
  for (let id = 9001; first && id <= 9012; id += 1) {
    cards.push({ ...first, id, number: `401288888888${id}` });
  }
  await phone.signIn();
  await openReceive(phone);
  await takeSmallPhone(phone);
  await phone.tapText('Receiving Account');
  await phone.tapText('Solvane Card(9012)');
  await phone.seeText('Quick Amount');
});

journey('Another cardholder pays the fixed amount of a personal code', async (phone) => {
  await phone.signIn();
  const before = balance(phone);
  await openReceive(phone);
  await phone.tapText('Set Amount');
  await phone.seeText('Receiving Amount');
  await phone.tapText('S$ 50');
  await phone.seeText('Clear Amount');
  await phone.page.getByTestId('qr-code').waitFor();
  // The wait for the download begins before the tap that starts it, or the event could pass
  // unseen; the file chooser below is treated alike.
  const saving = phone.page.waitForEvent('download');
  await phone.tapText('Download QR');
  const buffer = await readFile(await (await saving).path());

  await phone.open();
  await phone.enterLogin(MEI);
  await phone.seeText('Mei Lim');
  await phone.page.getByRole('tab', { name: 'Pay' }).click();
  const chooser = phone.page.waitForEvent('filechooser');
  await phone.tapButton('Album');
  await (await chooser).setFiles({ name: 'code.jpg', mimeType: 'image/jpeg', buffer });
  await phone.seeText('Grace Tan');
  await phone.tapButton(/^Pay$/);
  await phone.seeText('Available Payment Accounts');
  // The button that opened this sheet bears the same name, so the last one is taken.
  await phone.page.getByRole('button', { name: /^Pay$/ }).last().click();
  await phone.enterSmsCode();
  await phone.seeText('Payment Successfully');
  // Mei is signed in by now, but balance asks for the customer without a number, which still has
  // to be the receiver.
  expectReceived('The account', balance(phone) - before, 50_00);
});
