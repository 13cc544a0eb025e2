/*
 * Three journeys deal with payees and loans: adding and deleting a payee, taking up a loan, and
 * linking a card that a loan requires. They work on both sides, tapping through the screens while
 * the sandbox's clock is moved on and its records supply a card number or confirm the outcome. The
 * loan's form sits in an iframe, but its code is asked for by the application around it.
 */
import { unlinkedCardsOf } from '../sandbox/areas/card-binding/records';
import { loansOf } from '../sandbox/areas/loans/records';
import { payeesOf } from '../sandbox/areas/transfers/records';
import { letTimePass } from '../sandbox/letTimePass';
import { addPayee } from './addPayee';
import { journey } from './journey';
import type { Phone } from './Phone';

/**
 * Pages below the one in front may hold a row of the same name, hence the last visible one.
 */
const row = ({ page }: Phone, name: string) =>
  page.getByRole('button').filter({ hasText: name }).filter({ visible: true }).last();

journey('A payee is added, cools off for 12 hours, and is deleted by a swipe', async (phone) => {
  const { page } = phone;
  await phone.signIn();
  await phone.tapText(/^Remitto$/);
  await phone.tapText('Do not show this guide next time');
  await addPayee(phone);
  await row(phone, 'Priya Nair').getByText('Unavailable').waitFor();
  await row(phone, 'Priya Nair').click();
  await phone.seeText(/New payee will be subject to a 12-hours cooling off period/);

  // Exactly the cooling-off period. The list drawn before still says "Unavailable", so it is left
  // and opened again.
  letTimePass(phone.sandbox.world(), 12);
  await phone.tapButton('Back');
  await phone.tapText(/^Remitto$/);
  await row(phone, 'Priya Nair').waitFor();
  await page.getByText('Unavailable').waitFor({ state: 'detached' });

  const box = await row(phone, 'Priya Nair').boundingBox();
  // A row that is not visible has no box, and the swipe would have no place to start.
  if (!box) throw new Error('The payee has no place on the screen.');
  const y = box.y + box.height / 2;
  // The swipe runs leftwards, from 40 pixels inside the right edge to 60 inside the left one: on a
  // row 360 wide at 0, from 320 to 60. The ten steps make it a movement under way instead of one
  // jump.
  await page.mouse.move(box.x + box.width - 40, y);
  await page.mouse.down();
  await page.mouse.move(box.x + 60, y, { steps: 10 });
  await page.mouse.up();
  await phone.tapButton('Delete Priya Nair');
  // Exact, because "Delete Priya Nair" contains the word too.
  await page.getByRole('button', { name: 'Delete', exact: true }).click();
  await page.getByText('Priya Nair').waitFor({ state: 'detached' });
  const known = payeesOf(phone.customer());
  // A row gone from the screen does not prove the deletion, so the server's list is asked as well.
  if (known.some(({ accountName }) => accountName === 'Priya Nair')) {
    throw new Error('The server still has the payee.');
  }
});

journey('A loan goes from its offer to its record', async (phone) => {
  // Nothing is looked up yet; the frame is sought at each use, after the offer has opened it.
  const loanPage = phone.page.frameLocator('iframe').last();
  await phone.signIn();
  await phone.tapText('Cash Hub');
  await phone.seeText('Max loan up to: S$12,656.85');
  await phone.tapButton('Apply for Fundra');
  await loanPage.getByLabel('Amount in S$').fill('4800');
  await loanPage.getByRole('button', { name: 'Submit application' }).click();
  await phone.seeText('Mobile Phone Number Verification');
  const cells = phone.page.getByRole('textbox', { name: 'Please enter the OTP below.' });
  await cells.fill(await phone.readSmsCode());
  await loanPage.getByRole('button', { name: 'Back to the Cash Hub' }).click();

  await phone.tapButton('Records');
  await phone.tapText('Submitted');
  await phone.seeText('4,800.00');
  await phone.seeText(/We are reviewing your application/);
  letTimePass(phone.sandbox.world(), 12);
  // The record was drawn before the twelve hours passed, so the way leads back to the Cash Hub and
  // into the records anew.
  await phone.tapButton('Back');
  await phone.tapButton('Back');
  await phone.tapButton('Records');
  await phone.tapText('4,800.00');
  await phone.tapButton('Installments');
  await phone.seeText('**** 1848');
  const [loan] = loansOf(phone.customer());
  // The sandbox counts in cents: the 4800 dollars typed into the form are 4_800_00.
  if (loan?.amount !== 4_800_00) throw new Error('The loan is not the one applied for.');
});

journey('A customer without a card links one on the way to a loan', async (phone) => {
  phone.customer('87654321').signsInWithCode = false;
  // Read before anything is linked, while the card is still among the unlinked ones; its number is
  // typed in below.
  const [unlinked] = unlinkedCardsOf(phone.customer('87654321'));
  if (!unlinked) throw new Error('The demo customer has linked all cards.');
  await phone.open('/cashcentre');
  await phone.logIn('87654321');
  await phone.tapButton('Apply for Fundra');
  await phone.seeText('Velk Credit Card Required');
  await phone.tapText('Add it');
  await phone.fillLabel('Credit card number', unlinked.number);
  await phone.page.getByRole('checkbox').click();
  await phone.tapButton('Confirm');
  await phone.enterSmsCode();
  await phone.tapButton('Activate card');
  // The second code belongs to the activation, the first to the linking.
  await phone.enterSmsCode();
  await phone.page.frameLocator('iframe').getByLabel('Amount in S$').waitFor();
  await phone.tapButton('Back');
  await phone.seeText('Max loan up to: S$5,000.00');
});
