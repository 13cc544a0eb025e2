/*
 * Redeems miles, changes a card's reward, offsets carbon and counts the bars of the footprint,
 * mostly against what the sandbox holds. rewardsOn gives access to a card's membership and its
 * balance of miles, and openRewards brings the phone to the same card's rewards. Journeys about
 * redeeming note the balance or the number of bookings first, because their point is that a
 * redemption happens exactly once, even when its answer is late or never comes.
 */
import { fail, ok } from 'node:assert/strict';
import { payMerchant } from '../sandbox/areas/cards/payments';
import { cardsOf, findCardById } from '../sandbox/areas/cards/records';
import { balanceOf } from '../sandbox/areas/rewards/programmes';
import { requireMembership } from '../sandbox/areas/rewards/records';
import { daysFrom } from '../sandbox/world/dates';
import { journey } from './journey';
import type { Phone } from './Phone';

const MILES_CARD = 5001;
const exchangeCall = '/velk-apply-online/loyalty/miles/exchange';

async function openRewards(phone: Phone, cardId: number): Promise<void> {
  // The address names the card, so logging in has to lead on to that card's page and not to the
  // home.
  await phone.open(`/carddetail?customerCardInfoId=${cardId}`);
  await phone.logIn();
  await phone.tapText('Spend & Rewards');
}

/** What the server holds of a card's rewards. */
function rewardsOn(phone: Phone, cardId: number) {
  const customer = phone.customer();
  const card = findCardById(customer, cardId);
  const membership = requireMembership(customer, card);
  // A function, so that each call works out the balance anew from the current records; a plain
  // number would stay at its first value.
  const miles = () => balanceOf('MILES', customer, card, membership, new Date());
  return { membership, miles };
}

journey('Miles are redeemed once, and everything tells of it', async (phone) => {
  const { membership, miles } = rewardsOn(phone, MILES_CARD);
  const before = miles();
  await openRewards(phone, MILES_CARD);
  await phone.seeText('Estimated miles for this billing period');
  await phone.seeText('Utilities & Household Services');
  await phone.seeText(`Available Miles: ${before}`);

  await phone.tapText('Redeem');
  await phone.tapText('10000');
  await phone.tapButton('Confirm');
  await phone.seeText('Submitted Successfully');
  await phone.seeText(`Available Miles: ${before - 10_000}`);
  await phone.tapText('Benefit History');
  await phone.seeText(String(before - 10_000));
  await phone.tapText('Miles Redeemed');
  await phone.seeText('Conversion Fee');
  // Redeemed miles are booked as a negative amount. Counting those bookings finds a second
  // redemption even if the screens look right.
  const redeemed = membership.bookings.filter(({ amount }) => amount === -10_000);
  if (redeemed.length !== 1) throw new Error(`It was redeemed ${redeemed.length} times.`);
});

journey('Names and amounts are typed to their end, also when the page moves', async (phone) => {
  const { page } = phone;
  const { miles } = rewardsOn(phone, MILES_CARD);
  const before = miles();
  await openRewards(phone, MILES_CARD);
  await phone.tapText('Redeem');
  await phone.tapText('Change');
  // What the keyboard leaves of a small phone.
  await page.setViewportSize({ width: 360, height: 340 });
  await phone.tap(page.getByPlaceholder(/given name/));
  await page.keyboard.type('LI');
  const confirm = page.getByRole('button', { name: 'Confirm' }).last();
  // Both the heading at the top of the form and the button at its end must lie wholly within the
  // 340 pixels that are left.
  for (const edge of [page.getByText('Amend KrisFlyer Account Details'), confirm]) {
    // An element that is not drawn has no box, and fail then throws instead of letting the check
    // pass.
    const { y, height } = (await edge.boundingBox()) ?? fail('Not drawn');
    ok(y >= 0 && y + height <= 340);
  }
  await phone.tap(confirm);
  await phone.seeText('GRACELI');
  await phone.tapText(/^Custom/);
  await page.setViewportSize({ width: 360, height: 480 });
  const amount = page.getByPlaceholder(/multiples of 5000/);
  await amount.click();
  await page.keyboard.type('5');
  // Moves the page between two keystrokes and goes on at the first scroll event. It listens in the
  // capture phase because the scroll event of an inner element does not bubble, and before
  // scrolling so that the event is not missed.
  await amount.evaluate(
    (field) =>
      new Promise((resolve) => {
        addEventListener('scroll', resolve, { capture: true, once: true });
        field.scrollIntoView();
      }),
  );
  // Typed without another click, so the field must have kept its focus and its 5 while the page
  // moved: together they make 5000.
  await page.keyboard.type('000');
  await phone.tapButton('Confirm');
  await phone.seeText('Submitted Successfully');
  if (miles() !== before - 5000) throw new Error(`Of ${before} miles, ${miles()} are left.`);
});

journey('A redemption that got no answer is not made again', async (phone) => {
  const { miles } = rewardsOn(phone, MILES_CARD);
  const before = miles();
  await openRewards(phone, MILES_CARD);
  // Ordered first, so that the only tap on Confirm meets it. The application still has to end with
  // a success, and with 5000 miles taken once and not twice.
  phone.orderFault({ path: exchangeCall, unanswered: true });
  await phone.tapText('Redeem');
  await phone.tapText('5000');
  await phone.tapButton('Confirm');
  await phone.seeText('Submitted Successfully');
  await phone.seeText(`Available Miles: ${before - 5000}`);
  if (miles() !== before - 5000) throw new Error(`Of ${before} miles, ${miles()} are left.`);
});

journey('Whoever leaves a redemption that runs, and comes back, makes no other', async (phone) => {
  const { membership, miles } = rewardsOn(phone, MILES_CARD);
  const before = miles();
  const bookings = membership.bookings.length;
  await openRewards(phone, MILES_CARD);
  // Three seconds keep the first redemption running while the phone leaves the page, returns and
  // confirms again.
  phone.orderFault({ path: exchangeCall, delay: 3000 });
  await phone.tapText('Redeem');
  await phone.tapText('5000');
  await phone.tapButton('Confirm');
  await phone.goBack();
  await phone.tapText('Redeem');
  await phone.tapText('5000');
  const confirm = phone.page.getByRole('button', { name: 'Confirm' }).filter({ visible: true });
  // Forced, because an ordinary click would wait until the button can be used, and by then the
  // first redemption might be over.
  await confirm.last().click({ force: true });
  await phone.seeText('Submitted Successfully');
  await phone.seeText(`Available Miles: ${before - 5000}`);
  // Counts new bookings of any amount, so a second redemption is found however it was booked.
  const made = membership.bookings.length - bookings;
  if (made !== 1) throw new Error(`It was redeemed ${made} times.`);
});

journey('The reward of a card is changed from the next billing cycle on', async (phone) => {
  const { membership } = rewardsOn(phone, MILES_CARD);
  await openRewards(phone, MILES_CARD);
  await phone.tapText('Change Benefits');
  await phone.tapText('Investment Credits');
  await phone.fillLabel('Last / Family Name', 'Tan');
  await phone.fillLabel('First / Given Name', 'Grace');
  await phone.fillLabel('iFast Account Number', 'if2204');
  await phone.page.getByRole('checkbox').click({ position: { x: 8, y: 8 } });
  await phone.tapButton('Proceed');
  await phone.seeText("change your selected reward to 'Investment Credits'");
  await phone.tapButton('Confirm');
  await phone.seeText(/^Effective from/);
  // The new choice must be the last in the list. The account number was typed as if2204 and has to
  // be stored in capitals.
  const [choice, account] = [membership.choices.at(-1), membership.accounts.INVESTMENT];
  if (choice?.programme !== 'INVESTMENT' || account?.accountNumber !== 'IF2204') {
    throw new Error(`The server has ${JSON.stringify([choice, account])}.`);
  }
  await phone.tapButton('Proceed');
  await phone.seeText(/You have already submitted your request/);
  await phone.goBack();
  // The change holds only from the next billing cycle, so the page still speaks of miles.
  await phone.seeText('Estimated miles for this billing period');
});

journey('Carbon credits are used up by an offset', async (phone) => {
  await openRewards(phone, 5003);
  await phone.tapText('View Carbon Footprint');
  await phone.tapText('Make an Offset');
  await phone.tapButton('Confirm');
  await phone.seeText('Carbon offset successful');
  await phone.seeText('Awaiting Conversion');
  await phone.goBack();
  // The offset has used up the credits, which is why the next attempt is met with the minimum and
  // not with a confirmation.
  await phone.seeText('0.00');
  await phone.tapText('Make an Offset');
  await phone.seeText(/Minimum carbon credits/);
});

// Makes one journey for each row. The number is how many months must have a bar, and 0 stands for
// a card without any.
for (const [name, cardId, months] of [
  ['none', 5005, 0],
  ['one month', 5004, 1],
  ['six months', MILES_CARD, 6],
] as const) {
  journey(`The footprint has bars for ${name}`, async (phone) => {
    const customer = phone.customer();
    const card = cardsOf(customer).find(({ id }) => id === cardId);
    if (!card) throw new Error('There is no such card.');
    card.rewards = 'CARBON';
    // Replaces all earlier choices by one that begins long before the months shown, so no other
    // reward covers part of them. It is set before the page opens, as is the card's own field.
    requireMembership(customer, card).choices = [{ programme: 'CARBON', from: '2000-01-01' }];
    // Only this case needs a payment added: one posted today gives the single month its bar, while
    // the other two rely on the records as they are.
    if (months === 1) {
      const postedOn = daysFrom(new Date(), 0);
      payMerchant(phone.sandbox.world(), customer, card, {
        merchant: 'Northern Light Petrol',
        amount: 70_00,
        postedOn,
      });
    }
    await openRewards(phone, cardId);
    await phone.tapText('View Carbon Footprint');
    await phone.seeText('Last 6 months, in kg');
    const bars = phone.page.getByRole('radio', { name: /^[A-Z][a-z]{2}$/ });
    // Counting does not wait, so the first bar is awaited before it. With no bars expected there
    // is nothing to wait for but the heading above.
    if (months > 0) await bars.first().waitFor();
    if ((await bars.count()) !== months) throw new Error(`${await bars.count()} months have bars.`);
  });
}
