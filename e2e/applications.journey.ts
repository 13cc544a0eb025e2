/*
 * Fills in card applications on the screens and compares what the sandbox has saved and received
 * with what was typed. The helpers above the journeys each serve one kind of field or one whole
 * step; the step helpers expect their page to be in front, and those for particulars and addresses
 * also tap "Next" to leave it. An application is first found in `savedApplicationsOf` while it is
 * being filled in, and in `applicationsOf` once it is handed in. Journeys differ in how they
 * begin, by hand or by identity check, and in what goes wrong on the way.
 */
import { deepEqual, equal, fail, ok } from 'node:assert/strict';
import { savedApplicationsOf } from '../sandbox/areas/application-forms/records';
import { applicationsOf } from '../sandbox/areas/applications/records';
import { beginWithoutCards, chooseTravelCard } from './chooseTravelCard';
import { journey } from './journey';
import type { Phone } from './Phone';

/** A picture that is large enough to be a document. */
const paper = {
  name: 'paper.png',
  mimeType: 'image/png',
  buffer: Buffer.alloc(20 * 1024, 7),
};

/**
 * One mebibyte without a name: each upload spreads it and adds its own, by which the page's
 * "Remove payslip.pdf" is then found.
 */
const pdf = { mimeType: 'application/pdf', buffer: Buffer.alloc(1024 * 1024, 7) };

/** Picks an option in the sheet that a field opens. */
async function choose({ page }: Phone, field: string, option: string): Promise<void> {
  // The last match is taken here and below, because a page or sheet that lies further back may
  // still hold a button or an option of the same name.
  await page.getByRole('button', { name: field }).last().click();
  await page.getByRole('radio', { name: option, exact: true }).last().click();
}

/**
 * As `choose`, but the sheet is searched first: the field's name serves both for the button and
 * for the placeholder of the search.
 */
async function chooseCountry({ page }: Phone, field: string, country: string): Promise<void> {
  await page.getByRole('button', { name: field }).last().click();
  await page.getByPlaceholder(`Please enter ${field}`).last().fill(country);
  await page.getByRole('radio', { name: country, exact: true }).last().click();
}

/** Fields that take several picks say no more than "Please select". */
async function chooseSeveral({ page }: Phone, index: number, options: string[]): Promise<void> {
  // `index` counts the fields that show this text at the moment of the tap. A field that was
  // filled drops out, so `fillInOccupation` passes 0 twice and reaches two different fields.
  await page.getByText('Please select', { exact: true }).nth(index).click();
  for (const name of options) await page.getByRole('checkbox', { name }).last().click();
  await page.getByRole('button', { name: 'Confirm' }).last().click();
}

/**
 * Opens the upload by its button, or by its text where no button bears the name, and then picks
 * the way named by `method`.
 */
async function upload(
  { page }: Phone,
  button: string | RegExp,
  method: string,
  file = paper,
): Promise<void> {
  await page.getByRole('button', { name: button }).or(page.getByText(button)).first().click();
  // The wait for the file chooser starts before the tap that opens it; started afterwards, it
  // could miss the event and run out.
  const [chooser] = await Promise.all([
    page.waitForEvent('filechooser'),
    page.getByRole('button', { name: method }).click(),
  ]);
  await chooser.setFiles(file);
}

/** By camera, as a PDF, and from the album after the connection was lost. */
async function uploadDocuments(phone: Phone): Promise<void> {
  const { page } = phone;
  await phone.seeText('Proof of Income');
  await page.getByLabel('Choose How to Upload').first().click();
  await phone.tapButton('Take Photo');
  // A video has a width of 0 until the camera's picture is there, and a photo taken earlier would
  // have nothing to show.
  await page.waitForFunction(() => document.querySelector('video')?.videoWidth);
  await page.getByLabel('Take Photo').last().click();
  await phone.seeText('Upload again');

  const payslip = { ...pdf, name: 'payslip.pdf' };
  await upload(phone, /Support\s+PNG/, 'Upload PDF', payslip);
  await page.getByLabel('Remove payslip.pdf').waitFor();

  // Uploads fail from here until the route is taken off again, which must happen before the next
  // attempt or that one would be lost too.
  await page.route(/\/uploads\//, (route) => route.abort());
  await upload(phone, /Support\s+PNG/, 'Choose from Album');
  await phone.seeText('Request error, try again');
  await page.unroute(/\/uploads\//);
  // The failed upload must not have cost the document that was there before it.
  await page.getByLabel('Remove payslip.pdf').waitFor();
  // "Next" waits for the one that is still on its way.
  await upload(phone, /Support\s+PNG/, 'Choose from Album');
}

/**
 * A date input takes its value as year-month-day, such as 2030-01-31, whatever way the page
 * displays it.
 */
async function chooseDate({ page }: Phone, field: string, date: string): Promise<void> {
  await page.getByText(`Please choose ${field}`).click();
  await page.locator('input[type=date]').fill(date);
  await page.getByRole('button', { name: 'Confirm' }).click();
}

/** Has an address found by its postal code: 0 is the residential one, 1 the one for letters. */
async function findAddress({ page }: Phone, index: number): Promise<void> {
  // Both addresses use the same placeholders, so each field and the "Get address" button are told
  // apart by their position alone.
  const field = (name: string) => page.getByPlaceholder(`Please enter ${name}`).nth(index);
  await field('Postal Code').fill('598012');
  await page.getByRole('button', { name: 'Get address' }).nth(index).click();
  await field('Floor Number').fill('4');
  await field('Unit Number').fill('11');
}

async function fillInAddresses(phone: Phone): Promise<void> {
  await phone.seeText('Address Information');
  await chooseCountry(phone, 'Country', 'SINGAPORE');
  await upload(phone, 'Upload proof of address', 'Album');
  // Both addresses have to be on the page before `findAddress` counts them.
  await phone.page.getByPlaceholder('Please enter Postal Code').nth(1).waitFor();
  await findAddress(phone, 0);
  await findAddress(phone, 1);
  await phone.tapButton('Next');
}

/**
 * Stays on the page, unlike the other steps: the journeys tap "Next" themselves. The income is
 * typed key by key, and 84000.50 reaches the server as '8400050', in cents.
 */
async function fillInOccupation(phone: Phone): Promise<void> {
  await phone.fillLabel('Employer', 'Sample Works');
  await choose(phone, 'Please choose your industry', 'Professional');
  await choose(phone, 'Please choose your occupation', 'CIVIL SERVANT');
  await choose(phone, 'Job Seniority', 'Experienced');
  await choose(phone, 'Please select Years', '3');
  await choose(phone, 'Please select Months', '6');
  // The sheet of the last choice is still on its way out.
  await phone.page.getByLabel('Gross Annual Income').pressSequentially('84000.50', { delay: 50 });
  await choose(phone, 'Purpose of Account', 'Travel');
  await chooseSeveral(phone, 0, ['Salary']);
  await choose(phone, 'Country of Funding Source', 'Singapore');
  await chooseSeveral(phone, 0, ['Employment']);
  await chooseDate(phone, 'Employment Pass Expiry Date', '2030-01-31');
}

/** The button that goes on leads to the first choice that is missing, however far above it is. */
async function seeMissing({ page }: Phone, field: string): Promise<void> {
  // Looks for the focus within the group, so that a message elsewhere on the page isn't enough.
  const missing = page.getByRole('radiogroup', { name: field }).locator(':focus');
  await missing.waitFor();
  // The top is measured from the window's upper edge: a choice at -300 has focus but is still
  // scrolled out of sight, and fails.
  ok(await missing.evaluate((choice) => choice.getBoundingClientRect().top > 0));
}

/**
 * Leaves the gender out at first, so that the first "Next" is held back and leads to it; only the
 * second one leaves the page.
 */
async function fillInParticulars(phone: Phone): Promise<void> {
  await phone.fillLabel('Full Name', 'Grace Tan');
  await chooseDate(phone, 'Date of Birth', '1990-05-17');
  await choose(phone, 'Marital Status', 'Single');
  await chooseCountry(phone, 'Nationality', 'MALAYSIA');
  await phone.fillLabel('Passport Number', 'A1234567');
  await chooseDate(phone, 'Passport Expiry Date', '2031-02-28');
  await choose(phone, 'Home Country ID Type', 'National ID');
  await phone.fillLabel('Home Country ID Number', '900517-14-5000');
  await phone.fillLabel('Email Address', 'grace@example.com');
  await phone.tapButton('Next');
  await seeMissing(phone, 'Gender');
  await phone.tapText('Female');
  await phone.tapButton('Next');
}

/** What the steps above and their answers below leave with the server. */
const typed = {
  custName: 'GRACE TAN',
  gender: 'F',
  birthDate: '1990-05-17',
  maritalStatus: 'S',
  residentialStatus: 'A',
  nationality: 'MY',
  passport: 'A1234567',
  passportExpiryDate: '2031-02-28',
  homeCountryIdNumber: '900517-14-5000',
  email: 'GRACE@EXAMPLE.COM',
  mobile: '+65 81234567',
  selfEmployment: 'N',
  companyName: 'SAMPLE WORKS',
  serviceYears: '3',
  serviceMonths: '6',
  incomeYear: '8400050',
  empPassExpiryDate: '2030-01-31',
  determineLimitFlag: 'Y',
  preCreditLimit: 0,
  preNameOnCard: 'GRACE TAN',
};

/** A finger that scrolls the page may start on the slider, which then stays as it is. */
async function scrollOverLimit(phone: Phone): Promise<void> {
  await phone.tapText('Set my preferred limit');
  const slider = phone.page.getByRole('slider');
  // The swipe goes straight to the browser's touch input, which hits whatever lies on top, so the
  // slider has to be free first.
  await phone.findClear(slider);
  const { x, y, width, height } = (await slider.boundingBox()) ?? fail('No slider');
  // Starts at 70% of the slider's width and half its height: for one at x 20 that is 300 wide, x
  // is 230. A tap there could set another limit; the finger moves 100 pixels up instead.
  await phone.swipe({ x: x + width * 0.7, y: y + height / 2 }, -100);
  equal(await slider.getAttribute('aria-valuetext'), 'S$1,000.00');
  // The page must have moved with the finger, so the slider now lies higher. A slider that is gone
  // falls back to `y`, and `y < y` fails.
  ok(((await slider.boundingBox())?.y ?? y) < y);
}

/** On the summary: without the box for taxes, a tax number would be asked for. */
async function agreeAndSubmit({ page }: Phone, button: string): Promise<void> {
  // Ticks both statements before the button is tapped. The button's name is matched in full, since
  // it differs between the journeys: "Submit" or "Next".
  await page.getByRole('checkbox', { name: /I confirm I have read/ }).click();
  await page.getByRole('checkbox', { name: /NOT a US tax resident/ }).click();
  await page.getByRole('button', { name: button, exact: true }).click();
}

journey('A card is applied for by hand, though the last answer is lost', async (phone) => {
  const customer = phone.customer();
  await beginWithoutCards(phone, 'Apply Manually');
  await fillInParticulars(phone);
  await fillInAddresses(phone);

  await fillInOccupation(phone);
  await phone.tapButton('Next');

  await phone.seeText('Proof of Income');
  await phone.tapButton('Back');
  // What comes back is in capitals, though 'Sample Works' was typed.
  equal(await phone.page.getByPlaceholder(/employer/i).inputValue(), 'SAMPLE WORKS');
  await phone.tapButton('Next');
  await uploadDocuments(phone);
  await phone.tapButton('Next');

  await phone.seeText('Preferred Credit Limit');
  await scrollOverLimit(phone);
  // Gives up the preferred limit that was just opened, which is why `typed` expects the flag 'Y'
  // and a limit of 0.
  await phone.tapText('Let Velk determine');
  await phone.tapButton('Next');

  await phone.seeText('Agreement');
  for (const name of ['payslip.pdf', 'paper.png']) await phone.seeText(name);
  // Taken before it is handed in, to compare its number with that of the application which
  // arrives.
  const [saved] = savedApplicationsOf(customer);
  // Only the keys of `typed` are compared; other values that the server keeps with the application
  // don't matter here.
  deepEqual(pick(saved?.values, Object.keys(typed)), typed);
  const submission = '/velk-apply-online/card/apply/login/sumbitApplication/v5';
  // Ordered just before the tap, so that it meets this submission: the request goes unanswered,
  // yet the customer has to learn that the application went through.
  phone.orderFault({ path: submission, unanswered: true });
  await agreeAndSubmit(phone, 'Submit');
  await phone.seeText('Your application has been submitted');
  // The application that arrived bears the number of the saved one, so it is the same and not
  // another begun after the lost answer.
  equal(applicationsOf(customer)[0]?.number, saved?.number);
});

journey('A passport is checked, and only the rest is asked for', async (phone) => {
  const customer = phone.customer();
  await beginWithoutCards(phone, 'Apply Now');
  await phone.tapButton('Proceed with ID Verification');
  await phone.tapButton('Verify');
  await phone.fillLabel('Home Country ID Number', 'E900517');
  await phone.fillLabel('Email Address', 'grace@example.com');
  await phone.tapButton('Next');
  await phone.seeText('Address Information');
  // Name, passport and nationality were never typed in this journey; they come from the identity
  // check.
  deepEqual(
    pick(savedApplicationsOf(customer)[0]?.values, ['custName', 'passport', 'nationality']),
    {
      custName: 'TAN JIA HUI',
      passport: 'E12345678',
      nationality: 'CHN',
    },
  );
  await fillInAddresses(phone);
  await fillInOccupation(phone);
  await phone.tapButton('Next');
  await phone.seeText('Proof of Income');
  // Goes on without any proof of income, unlike the journey above.
  await phone.tapButton('Next');
  await phone.seeText('Preferred Credit Limit');
  await phone.tapText('Let Velk determine');
  await phone.tapButton('Next');
  await agreeAndSubmit(phone, 'Submit');
  await phone.tapButton('Add to My Application');
  await phone.seeText('Application has been successfully submitted');
  // The second card is the one added after the submission; it joins the same application and is
  // marked as a spare.
  deepEqual(applicationsOf(customer)[0]?.cards, [
    { productCode: 'MST001' },
    { productCode: 'PIR001', isSpare: true },
  ]);
});

journey('What was saved of an application is there after a restart, once', async (phone) => {
  const customer = phone.customer();
  await beginWithoutCards(phone, 'Apply Manually');
  await fillInParticulars(phone);
  await fillInAddresses(phone);
  await fillInOccupation(phone);
  await phone.tapButton('Next');
  await upload(phone, /Support\s+PNG/, 'Upload PDF', { ...pdf, name: 'payslip.pdf' });
  await phone.page.getByLabel('Remove payslip.pdf').waitFor();
  await phone.tapButton('Next');
  await phone.seeText('Preferred Credit Limit');
  // Number and documents are kept from before the restart, to be compared with what is there after
  // it.
  const [saved] = savedApplicationsOf(customer);
  const documents = saved?.values.incomeProofFiles;

  // Loads the application anew. The guide of a first start doesn't come again, so the login is
  // entered directly and not through `signIn`.
  await phone.open();
  await phone.enterLogin();
  await chooseTravelCard(phone, 'Apply Manually');
  await phone.seeText('Personal Particulars');
  equal(await phone.page.getByLabel('Passport Number').inputValue(), 'A1234567');
  await phone.tapButton('Next');
  // The proof of address is uploaded a second time, while the payslip below is only waited for and
  // has to come back by itself.
  await upload(phone, 'Upload proof of address', 'Album');
  await phone.page.getByPlaceholder('Please enter Postal Code').nth(1).waitFor();
  await phone.tapButton('Next');
  await phone.seeText('Employer');
  await phone.tapButton('Next');
  await phone.page.getByLabel('Remove payslip.pdf').waitFor();
  await phone.tapButton('Next');
  await phone.seeText('Preferred Credit Limit');
  // Compares the whole list, so a second saved application fails as much as a changed number or
  // other documents.
  deepEqual(
    savedApplicationsOf(customer).map(({ number, values }) => [number, values.incomeProofFiles]),
    [[saved?.number, documents]],
  );
});

journey(
  'After a failed identity check the form still follows, without made-up ids',
  async (phone) => {
    const customer = phone.customer();
    await beginWithoutCards(phone, 'Apply Now');
    await phone.tapButton('Proceed with ID Verification');
    await phone.tapButton('Cancel');
    await phone.seeText('The identity check was cancelled.');
    await phone.fillLabel('Home Country ID Number', 'E900517');
    await phone.fillLabel('Email Address', 'grace@example.com');
    await phone.tapButton('Next');
    await phone.seeText('Address Information');
    const values = savedApplicationsOf(customer)[0]?.values;
    // Cancelling must leave name and passport empty and set no account id, while the number typed
    // by hand is kept. `pick` gives an absent value as undefined, which the strict comparison
    // expects here.
    deepEqual(pick(values, ['custName', 'passport', 'jumioAccountId', 'homeCountryIdNumber']), {
      custName: '',
      passport: '',
      jumioAccountId: undefined,
      homeCountryIdNumber: 'E900517',
    });
  },
);

journey('A cardholder applies for another card, and changes the e-mail for it', async (phone) => {
  const customer = phone.customer();
  await phone.signIn();
  await phone.tapText('Scan to Apply');
  await phone.tapText('Apply for cards without a QR code');
  await phone.seeText('Featured');
  await phone.tapText('Velk Corvel Card');
  // The product's page lies in a frame of its own, which locators of the outer page don't look
  // into.
  const product = phone.page.frameLocator('iframe');
  await product.getByRole('button', { name: 'Apply for this card' }).click();
  await phone.tapButton('Confirm');
  // Matched in full, so that a longer text with "Edit" in it isn't tapped.
  await phone.tapText(/^Edit$/);
  await phone.fillLabel('Email Address', 'new@example.com');
  await phone.tapButton('Next');
  // Waits for the changed address in capitals, which shows that the edit was taken over before
  // going on.
  await phone.seeText('NEW@EXAMPLE.COM');
  await phone.tapButton('Next');
  await agreeAndSubmit(phone, 'Next');
  await phone.seeText('Application has been successfully submitted');
  equal(applicationsOf(customer)[0]?.cards[0]?.productCode, 'COR001');
  await phone.tapButton('Back to Dashboard');
});

/**
 * Keeps only the named values. A name that is missing stays as a key with undefined: `pick({ a: 1
 * }, ['a', 'b'])` gives `{ a: 1, b: undefined }`, and no values at all count as an empty object.
 */
const pick = (values: Record<string, unknown> = {}, names: string[]) =>
  Object.fromEntries(names.map((name) => [name, values[name]]));
