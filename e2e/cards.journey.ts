/*
 * Two journeys read a card's page: one goes through its details, full number, payments and
 * statements, the other through a thousand payments made behind the screen's back. Both rely on
 * `scrollTo` to reach what the lists have not drawn yet. It only moves downwards, so texts must be
 * sought in the order in which they stand on the page.
 */
import { payMerchant } from '../sandbox/areas/cards/payments';
import { cardsOf } from '../sandbox/areas/cards/records';
import { journey } from './journey';
import type { Phone } from './Phone';

/** The page in front: those below it stay as they were. */
const seeTitle = ({ page }: Phone, name: string) =>
  page.getByRole('heading', { name, exact: true }).filter({ visible: true }).last().waitFor();

/** Less than a screen: a list drops the rows that are far off, and what was jumped over never shows. */
const SCROLL_STEP = 600;

/** Scrolls down until the text is there, however many pages it takes. */
async function scrollTo({ page }: Phone, text: string): Promise<void> {
  // The locator is looked up afresh at each use, so rows drawn later are found as well.
  const sought = page.getByText(text, { exact: true }).filter({ visible: true }).last();
  // The wheel scrolls what lies under the pointer, so the pointer is put over the page first.
  await page.mouse.move(180, 500);
  const deadline = Date.now() + 60_000;
  while (Date.now() < deadline) {
    // Counting does not wait: no match gives 0 at once, and the loop scrolls on.
    if (await sought.count()) return sought.scrollIntoViewIfNeeded();
    await page.mouse.wheel(0, SCROLL_STEP);
    // Lists draw further rows when the browser has nothing else to do.
    await page.evaluate(() => new Promise((resolve) => requestIdleCallback(resolve)));
  }
  throw new Error(`There is no "${text}" down the page.`);
}

journey('A card shows its details, its payments and its statements', async (phone) => {
  const [card] = cardsOf(phone.customer());
  if (!card) throw new Error('The demo customer has no card.');
  await phone.signIn();
  await phone.tapText('Solvane Card (1848)');
  await seeTitle(phone, 'Card Details');
  await phone.seeText('Amount Used');
  await phone.seeText('3,590.75');

  await phone.tapButton('**** 1848');
  await phone.tapButton('Continue');
  await phone.enterSmsCode();
  await phone.seeText(card.number);
  await phone.tapText('Cancel');

  await scrollTo(phone, 'No more');
  await phone.tapButton('Bill Download');
  await phone.tapText('1,846.15');
  await seeTitle(phone, 'Previous Detail');
  await scrollTo(phone, 'PayNow Repayment');
  await phone.tapText('PayNow Repayment');
  await phone.seeText('Payment Received');
  await phone.goBack();
  // The card's page below has a button of the same name, tapped earlier; the last one belongs to
  // the page in front.
  await phone.page.getByRole('button', { name: 'Bill Download' }).last().click();
  await phone.page.locator('iframe').waitFor();
  // Once back from the bill itself, once from the statement's details.
  await phone.goBack();
  await phone.goBack();
  await seeTitle(phone, 'Previous Statements');
  await phone.goBack();
  await phone.seeText('No more');
});

journey('A card without payments shows the next thousand', async (phone) => {
  const customer = phone.customer();
  const card = cardsOf(customer).find(({ id }) => id === 5005);
  if (!card) throw new Error('The demo customer has no unused card.');
  await phone.open('/carddetail?customerCardInfoId=5005');
  await phone.logIn();
  await scrollTo(phone, 'No records at the moment.');

  for (let shop = 1; shop <= 1000; shop += 1) {
    // Amounts are in cents: 1_05 is S$ 1.05, and a thousand of them make the 1,050.00 seen below.
    // They go straight into the sandbox, so the page knows nothing of them until it is pulled
    // down.
    payMerchant(phone.sandbox.world(), customer, card, { merchant: `Shop ${shop}`, amount: 1_05 });
  }
  // The search above ended far down, and pulling down needs the top of the page.
  await phone.page.mouse.wheel(0, -5000);
  await phone.pullDown();
  await phone.seeText('1,050.00');
  // The newest payment comes first. Shop 960 lies forty payments below it, so the list has to go
  // on from there.
  await scrollTo(phone, 'Shop 1000');
  await scrollTo(phone, 'Shop 960');
});
