/*
 * Applies for cards in four ways: from the list, from a card's own page, with an add-on card, and
 * from a scanned code. Each follows the same path: a tap opens the sign-on, the sign-on is
 * answered or closed, and the outcome is read from the application's analytics calls, not from the
 * screen. The names of the cards in those calls show that the right choice was carried through.
 */
import { join } from 'node:path';
import { cardsOf } from '../sandbox/areas/cards/records';
import { journey } from './journey';
import { answerSignOn, signOnAfter } from './nationalSignOn';
import type { Phone } from './Phone';

const codes = join(__dirname, '..', 'sandbox', 'public', 'codes');

/** The page inside the web view. */
const pageOf = ({ page }: Phone) => page.frameLocator('iframe');

const tapOnPage = (phone: Phone, name: string) =>
  pageOf(phone).getByRole('button', { name }).click();

/** How the application takes the end of a sign-on, and for which cards it goes on. */
async function waitForEnd({ page }: Phone, end: { event: string; cards: string; reason?: string }) {
  // The function runs inside the page, where the variables of this file do not exist; `end` is
  // therefore passed as an argument.
  await page.waitForFunction(
    ({ event, cards, reason }) =>
      Object(globalThis).analyticsCalls.some(
        ({ values: [name, params] }: { values: unknown[] }) => {
          // Calls without parameters are in the list too. `Object` turns a missing value into an
          // empty object, which can be taken apart without an error.
          const { card_name, error_code } = Object(params);
          // Without a `reason` the call must carry no error code either, so a failed sign-on never
          // passes for a completed one.
          return name === event && card_name === cards && error_code === reason;
        },
      ),
    end,
  );
}

/**
 * Several cards are written as one text, joined by commas in the order reported, such as "Kestra
 * Card,Pirel Mastercard".
 */
const waitForForm = (phone: Phone, cards: string) =>
  waitForEnd(phone, { event: 'singpass_complete', cards });

journey(
  'A card is applied for from the list, by a sign-on that may be tried again',
  async (phone) => {
    await phone.signIn();
    await phone.tapText('Apply for Cards');
    await phone.tapButton('Log in with Singpass');
    await phone.seeText('Featured');
    await phone.tapButton('Card Type');
    await phone.page.getByRole('radio', { name: 'Charge Card' }).click();
    await phone.tapButton('Confirm');
    // The filter must have taken effect first, since the button below is picked by its position in
    // the list.
    await phone.page.getByText('Velk Travel Card').waitFor({ state: 'detached' });

    // Below the Kestra card.
    const applyForPirel = () =>
      phone.page.getByRole('button', { name: 'Apply Now' }).nth(1).click();
    const cards = 'Pirel Card';
    // The same card is tried three times: refused, closed and agreed to. Earlier calls still count
    // in `waitForEnd`, so the differing reasons keep one attempt from being taken for another.
    const refused = await signOnAfter(phone, applyForPirel);
    await answerSignOn(refused, 'Refuse');
    await waitForEnd(phone, { event: 'auth_complete', cards, reason: 'access_denied' });

    const closed = await signOnAfter(phone, applyForPirel);
    await closed.close();
    await waitForEnd(phone, { event: 'auth_complete', cards, reason: 'webview_dismiss' });

    const agreed = await signOnAfter(phone, applyForPirel);
    await answerSignOn(agreed, 'Agree');
    await waitForForm(phone, cards);
  },
);

journey('A card is applied for on its own page, together with another', async (phone) => {
  await phone.signIn();
  await phone.tapText('Apply for Cards');
  await phone.tapButton('Log in with Singpass');
  await phone.tapText('Kestra Card');
  await pageOf(phone).getByLabel('I ride').check();
  await tapOnPage(phone, 'Apply for this card');

  const choose = (name: string) => phone.page.getByRole('checkbox', { name }).click();
  await choose('Pirel Card');
  await choose('Pirel Mastercard');
  await phone.seeText('Only one Pirel card can be selected.');
  // A second tap takes the Pirel Card out again, which leaves the Pirel Mastercard beside the
  // Kestra Card, as the end expects.
  await choose('Pirel Card');
  const signOn = await signOnAfter(phone, () => phone.tapButton('Confirm'));
  await answerSignOn(signOn, 'Agree');
  await waitForForm(phone, 'Kestra Card,Pirel Mastercard');
});

journey('The face of an add-on card is chosen before the application begins', async (phone) => {
  await phone.signIn();
  await phone.tapText('Apply for Cards');
  await phone.tapButton('Log in with Singpass');
  await phone.seeText('Featured');
  await phone.tapButton('Apply Now');
  await phone.page.getByRole('checkbox', { name: 'Velk Corvel Card' }).click();
  await phone.tapButton('Confirm');
  // The face is chosen while the product's page is still open; the next tap already begins the
  // sign-on.
  await pageOf(phone).getByRole('radio').last().check();
  const signOn = await signOnAfter(phone, () => tapOnPage(phone, 'Apply for this card'));
  await answerSignOn(signOn, 'Agree');
  await waitForForm(phone, 'Velk Travel Card,Velk Corvel Card');
});

journey("A salesman's code leads somebody without a card to its product", async (phone) => {
  // Emptied in place, so the sandbox's own list changes, and before the sign-in, so the home is
  // drawn for somebody without a card.
  cardsOf(phone.customer()).length = 0;
  await phone.signIn();
  await phone.tapText('Scan to Apply');
  // Listening starts together with the tap; if it started afterwards, the chooser could open
  // unnoticed.
  const [chooser] = await Promise.all([
    phone.page.waitForEvent('filechooser'),
    phone.tapButton('Album'),
  ]);
  await chooser.setFiles(join(codes, 'salesman.png'));
  await phone.tapButton('Log in with Singpass');
  await tapOnPage(phone, 'Apply for this card');
  await phone.seeText('Add More Cards');
  const signOn = await signOnAfter(phone, () => phone.tapButton('Confirm'));
  await answerSignOn(signOn, 'Agree');
  // Nobody chose this card by name: it comes from the scanned picture alone.
  await waitForForm(phone, 'Velk Everyday Card');
});
