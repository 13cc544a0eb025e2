import { consentsOf } from '../sandbox/areas/agreements/records';
import { journey } from './journey';
import type { Phone } from './Phone';

const servicesOf = (phone: Phone, host: string) => phone.siteAddress(host, '/site/services');
/**
 * Encoded, so that characters such as & or ? in the address stay part of this one parameter.
 */
const linkTo = (url: string) => `/webviewpage?url=${encodeURIComponent(url)}`;

/** The page inside the web view that opened last. */
const pageOf = ({ page }: Phone) => page.frameLocator('iframe').last();

const tapOnPage = (phone: Phone, name: string) =>
  pageOf(phone).getByRole('button', { name }).click();

const seeOnPage = (phone: Phone, text: string | RegExp) =>
  pageOf(phone).getByText(text).first().waitFor();

const TERMS = 'terms-2026';

const hasConsent = ({ sandbox }: Phone) =>
  consentsOf(sandbox.world()).some(({ agreementId }) => agreementId === TERMS);

journey('A trusted page applies for a loan with a code by SMS', async (phone) => {
  await phone.open(linkTo(servicesOf(phone, 'www.localhost')));
  await phone.logIn();
  await seeOnPage(phone, 'Offered: track, request');
  await tapOnPage(phone, 'Show my payees');
  // The page numbers its requests, and a code follows: 0 for success, -600 for a cancelled one
  // below. Another request in between would shift the later numbers.
  await seeOnPage(phone, /request-1: 0 .*Wei Ming Lim/);

  await tapOnPage(phone, 'Apply for a cash loan');
  await phone.seeText('Mobile Phone Number Verification');
  const cells = phone.page.getByRole('textbox', { name: 'Please enter the OTP below.' });
  await cells.fill(await phone.readSmsCode());
  await seeOnPage(phone, 'request-2: 0 success {"applied":true}');

  await tapOnPage(phone, 'Apply for a cash loan');
  await phone.seeText('Mobile Phone Number Verification');
  await phone.page.getByRole('button', { name: 'Close' }).last().click();
  await seeOnPage(phone, 'request-3: -600 user cancelled null');
});

journey('A trusted page moves the screens around it', async (phone) => {
  await phone.open(linkTo(servicesOf(phone, 'www.localhost')));
  await phone.logIn();
  await phone.seeText('Services for cardholders');
  await tapOnPage(phone, 'Rename this page');
  await phone.seeText('My services');

  await tapOnPage(phone, 'Open the privacy policy');
  await seeOnPage(phone, 'What we collect');
  await phone.tapButton('Back');
  await phone.page.getByRole('tab', { name: 'Receive' }).waitFor();
});

journey('The same page on another host gets nothing', async (phone) => {
  await phone.open(linkTo(servicesOf(phone, 'shop.localhost')));
  await phone.logIn();
  // The end of the pattern matters: the trusted page's "Offered: track, request" wouldn't match.
  await seeOnPage(phone, /Offered: track$/);
  for (const name of [
    'Show my payees',
    'Agree to the terms',
    'Count this visit',
    'Leave this page',
  ]) {
    await tapOnPage(phone, name);
  }
  // There is no sign to wait for when nothing happens, so a second is left for any effect to show.
  // The text must then be unchanged, and the page still open.
  await phone.page.waitForTimeout(1000);
  await seeOnPage(phone, /Offered: track$/);
  if (hasConsent(phone)) throw new Error('A stranger has agreed.');
});

journey('A notification waits for the sign-in and cannot say what is agreed to', async (phone) => {
  await phone.open();
  await phone.page.getByRole('button', { name: 'Continue' }).waitFor();
  // Sent before the sign-in, and with claims that must not count: a stranger's address for the
  // text, and that it is signed already. The real statement has to appear, with its button still
  // to be pressed.
  await phone.tapNotification({
    screen: 'AGREEMENTDETAIL',
    params: JSON.stringify({
      agreementId: TERMS,
      agreementType: 'OTHER',
      agreementVersion: '1',
      policyUrl: encodeURIComponent(servicesOf(phone, 'shop.localhost')),
      signed: 'true',
    }),
  });
  await phone.logIn();
  await seeOnPage(phone, 'Your statement');
  await phone.tapButton('I Agree');
  await phone.page.getByRole('button', { name: 'Agreed', disabled: true }).waitFor();
  if (!hasConsent(phone)) throw new Error('The consent was not recorded.');
});
