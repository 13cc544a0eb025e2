/*
 * Runs three customers through the questions and guides that the home puts up after sign-in.
 * answerAll takes an ordered list, waits for each text, taps its answer, waits until the text is
 * gone, and fails if a dialog is still open at the end. The first two journeys then open the
 * application again on the same phone and pass a shorter list, so that a guide coming back would
 * fail them. The last one breaks off a guide with a payment request and expects it to start again.
 */
import { invitationsOf } from '../sandbox/areas/invitations/records';
import { buy } from './buyInShop';
import { journey } from './journey';
import type { Phone } from './Phone';

/**
 * The text is looked for on the page, the answer is the name of the button to tap. A regular
 * expression pins texts that must match in a certain place, such as a whole title.
 */
type Question = readonly [text: string | RegExp, answer: string | RegExp];

/** Answers what the home asks, each as soon as it shows, and sees that nothing more is asked. */
async function answerAll(phone: Phone, questions: readonly Question[]): Promise<void> {
  for (const [text, answer] of questions) {
    await phone.seeText(text);
    await phone.tapButton(answer);
    await phone.page.getByText(text).waitFor({ state: 'hidden' });
  }
  // A further dialog may come late, so its absence means something only after a pause. Without it
  // the count would run before the home had a chance to ask again.
  await phone.page.waitForTimeout(1500);
  const more = phone.page.locator('[aria-modal=true]').filter({ visible: true });
  if ((await more.count()) > 0) throw new Error(`There is more: ${await more.first().innerText()}`);
}

const newPolicy: Question = [/^Privacy Policy Update$/, 'I Agree'];
const notifications: Question = ['Enable notification permissions', 'Close'];
const cashHub: Question = ['Introducing Cash Hub', 'Got it'];
const biometricLogin: Question = ['Would you like to enable login by Touch', 'Cancel'];
const otherCard: Question = [/^\*T&Cs apply/, 'Close'];

journey(
  'A new customer without cards is shown around once',
  async (phone) => {
    // Signing in as this customer otherwise ends with a code to enter, which answerAll knows
    // nothing of.
    phone.customer('87654321').signsInWithCode = false;
    await phone.signIn('87654321');
    await answerAll(phone, [
      newPolicy,
      notifications,
      ['Begin your credit card journey with Velk', 'Next(1/3)'],
      ['This is a summary of all your', 'Next(2/3)'],
      ['This is a summary of your', 'Got it'],
      cashHub,
      biometricLogin,
    ]);

    // The same phone again, so what it remembers still holds: of the seven questions just
    // answered, the login by touch alone is asked once more.
    await phone.open();
    await phone.enterLogin('87654321');
    await phone.seeText('Welcome to Velk Rovuv App');
    await answerAll(phone, [biometricLogin]);
  },
  { meetsInvitations: true },
);

journey(
  'A customer with cards is shown around once',
  async (phone) => {
    // Set before sign-in, because this customer otherwise meets the Kestra invitation, which isn't
    // in the list below.
    invitationsOf(phone.customer('82345678')).toKestra = null;
    await phone.signIn('82345678');
    await answerAll(phone, [
      newPolicy,
      notifications,
      ["What's New?", 'Next'],
      ['“Card Management”', 'Next'],
      cashHub,
      biometricLogin,
      otherCard,
    ]);

    await phone.open();
    await phone.enterLogin('82345678');
    await phone.seeText('Velk Everyday Card (2765)');
    await answerAll(phone, [biometricLogin, otherCard]);
  },
  { meetsInvitations: true },
);

journey(
  'Whoever approves a payment in the middle of a guide finds it again',
  async (phone) => {
    await phone.signIn();
    await phone.seeText(notifications[0]);
    await phone.tapButton(notifications[1]);
    await phone.seeText("What's New?");

    // The guide is still open and unanswered here. The shop's request has to cover it, and the
    // wait for the hidden text proves that it did.
    const shop = await buy(phone);
    await phone.seeText('Pay to Merchant');
    await phone.page.getByText("What's New?").waitFor({ state: 'hidden' });
    await phone.tapText(/^Reject$/);
    await phone.tapButton('Reject');
    await phone.seeText('Transaction Rejected');
    await shop.close();
    await phone.tapText('Return to Merchant');

    // The guide begins at its first step again, while the notifications, answered before the
    // purchase, are not asked a second time.
    await answerAll(phone, [
      ["What's New?", 'Next'],
      ['“Card Management”', 'Next'],
      ['You can switch between SGD and USD here.', 'Next'],
      cashHub,
      biometricLogin,
    ]);
  },
  { meetsInvitations: true },
);
