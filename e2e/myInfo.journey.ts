/*
 * Applies for cards with the facts that the national sign-on hands over. applyBySignOn leads up to
 * the filled form; the journeys then check that the register's facts are locked, fill in the rest,
 * and compare what submit returns with what was typed and what was known. A citizen changes the
 * mailing address and corrects the email at the end, while a foreigner confirms a new phone number
 * by code.
 */
import { deepStrictEqual } from 'node:assert/strict';
import { fillIncome, submit } from './applyBySignOn';
import { journey } from './journey';
import { answerSignOn, signOnAfter } from './nationalSignOn';
import type { Phone } from './Phone';

const ARUN = '87654321';
const CODE = 'Please enter the OTP below.';

/** Chooses the card that stands first, perhaps with another one, and agrees at the national sign-on. */
async function applyBySignOn(phone: Phone, addOn?: string): Promise<void> {
  await phone.tapText('Apply for Cards');
  await phone.tapButton('Log in with Singpass');
  await phone.seeText('Featured');
  await phone.tapButton('Apply Now');
  await phone.seeText('Add More Cards');
  if (addOn) await phone.page.getByRole('checkbox', { name: addOn }).click();
  // signOnAfter listens for the window while the tap is made, and answerSignOn returns when that
  // window has closed. The form is therefore looked for after the answer has been given.
  await answerSignOn(await signOnAfter(phone, () => phone.tapButton('Confirm')), 'Agree');
  await phone.seeText('Personal Information');
}

/**
 * A label may also name something that isn't an input, or a field on a page beneath, so both are
 * filtered out.
 */
const fieldOf = ({ page }: Phone, label: string) =>
  page.getByLabel(label, { exact: true }).and(page.locator('input')).filter({ visible: true });

async function seeLocked(phone: Phone, facts: Record<string, string>): Promise<void> {
  for (const [label, value] of Object.entries(facts)) {
    const field = fieldOf(phone, label);
    // The label is compared along with the value, so that a failure says which field was wrong.
    deepStrictEqual([label, await field.inputValue()], [label, value]);
    deepStrictEqual([label, await field.isEditable()], [label, false]);
  }
}

journey(
  'A citizen applies with what the register knows, and changes only the rest',
  async (phone) => {
    await phone.signIn();
    await applyBySignOn(phone, 'Pirel Mastercard');
    await seeLocked(phone, { 'Mobile Number': '81234567' });
    await phone.fillLabel('Email Address', 'grace@example.sg');
    await phone.tapButton('Next');
    // The extra card chosen above makes the application stop here and ask, and the customer goes
    // on all the same.
    await phone.seeText('You hold this card already.');
    await phone.tapText('Continue to apply');

    await phone.seeText('Residence Details');
    await seeLocked(phone, { 'Postal Code': '598012', 'Street Name': 'LORONG KISMIS' });
    await phone.tapText('Another Mailing Address');
    // Asked for too early on purpose: without a postal code the page has to refuse and stay.
    await phone.tapButton('Next');
    await phone.seeText('Please fill in the 6-digit zip code first');
    // Two postal codes are on the page now. The first is the locked one of the home, so the last
    // is that of the mailing address.
    await phone.page.getByLabel('Postal Code').last().fill('238801');
    // Brings the street for the code. ORCHARD ROAD, expected below, is typed nowhere.
    await phone.tapButton('Get address');
    await phone.seeText('Acquire success');
    await phone.tapButton('Next');

    await fillIncome(phone);
    await phone.fillLabel('Embossed Name on Card', 'Grace Tan');
    await phone.tapButton('Next');

    await phone.seeText('Consumer Advisory');
    // Goes back from the summary to the first page and returns with one Next, so the pages between
    // keep what they hold. The new email comes out in capitals.
    await phone.tapText(/^Edit$/);
    await phone.fillLabel('Email Address', 'tan@example.sg');
    await phone.tapButton('Next');
    await phone.seeText('TAN@EXAMPLE.SG');
    await phone.seeText(/ORCHARD ROAD/);

    const {
      email,
      residentAddress,
      billingAddress,
      jobIndustry,
      preNameOnCard,
      cardAndProductList,
    } = await submit(phone, phone.customer());
    // The fields are of unknown type. Object turns a missing one into an empty object, so the
    // comparison fails with both sides shown instead of an error on reading the street.
    deepStrictEqual(
      {
        email,
        home: Object(residentAddress).street,
        mail: Object(billingAddress).street,
        jobIndustry,
        preNameOnCard,
        cards: Object(cardAndProductList).length,
      },
      {
        email: 'TAN@EXAMPLE.SG',
        home: 'LORONG KISMIS',
        mail: 'ORCHARD ROAD',
        jobIndustry: 'CONSTRUCTION',
        preNameOnCard: 'GRACE TAN',
        cards: 1,
      },
    );
  },
);

journey(
  'A foreigner applies with a passport on record, and confirms a phone number',
  async (phone) => {
    await phone.signIn(ARUN);
    // Signing in as this customer is finished by a code.
    await phone.fillLabel(CODE, await phone.readSmsCode());
    await applyBySignOn(phone);
    await seeLocked(phone, { 'Passport Number': 'Z4471902' });
    await phone.fillLabel('Mobile Number', '91112222');
    await phone.fillLabel('Email Address', 'arun@example.sg');
    await phone.tapButton('Next');
    const code = await phone.readSmsCode();
    // Must be wrong for certain, so it gives way to 111111 in the rare case that the real code is
    // 000000.
    await phone.fillLabel(CODE, code === '000000' ? '111111' : '000000');
    await phone.seeText('Incorrect or expired OTP. Please try again.');
    // A wrong try doesn't use up the code: the one read before still works.
    await phone.fillLabel(CODE, code);

    await phone.seeText('Residence Details');
    // Nothing is changed here, so the postal code 319387 expected below comes from the register.
    await phone.tapButton('Next');
    await fillIncome(phone);
    await phone.tapText('Set my preferred limit');
    await phone.fillLabel('Embossed Name on Card', 'Arun Pillai');
    await phone.tapButton('Next');
    await phone.seeText('Consumer Advisory');
    await phone.seeText('EMPLOYMENT PASS');
    await phone.seeText('Z4471902');

    const { mobile, passport, preCreditLimit, billingAddress } = await submit(
      phone,
      phone.customer(ARUN),
    );
    // The phone number typed as 91112222 is sent with the country's +65 before it. The limit is
    // the one the form offers, since no figure is entered.
    deepStrictEqual(
      { mobile, passport, preCreditLimit, mail: Object(billingAddress).postal },
      { mobile: '+65 91112222', passport: 'Z4471902', preCreditLimit: 1_000_00, mail: '319387' },
    );
  },
);
