import type { PhoneNumber } from '../sandbox/world/findCustomer';
import { fillIncome, submit } from './applyBySignOn';
import { decideAsIssuer } from './decideAsIssuer';
import { journey } from './journey';
import { answerSignOn, signOnAfter } from './nationalSignOn';
import type { Phone } from './Phone';
import { beginSignUp, setFirstPassword } from './signUp';

const wei: PhoneNumber = { areaCode: '+65', phoneNumber: '91112222' };

const customer = (phone: Phone) => phone.customer(wei.phoneNumber);

async function signUp(phone: Phone): Promise<void> {
  await beginSignUp(phone, wei);
  await phone.fillLabel('Please enter the OTP below.', await phone.readSmsCode());
  await setFirstPassword(phone, 'Brand-New#2027');
}

async function applyForFirstCard(phone: Phone): Promise<void> {
  await phone.tapText('Apply for Cards');
  await phone.tapButton('Log in with Singpass');
  await phone.tapText('Velk Everyday Card');
  const page = phone.page.frameLocator('iframe');
  await page.getByRole('button', { name: 'Apply for this card' }).click();
  await phone.seeText('Add More Cards');
  await answerSignOn(await signOnAfter(phone, () => phone.tapButton('Confirm')), 'Agree');
  await phone.fillLabel('Email Address', 'wei@example.sg');
  await phone.tapButton('Next');
  await phone.seeText('Residence Details');
  await phone.tapButton('Next');
  await fillIncome(phone);
  await phone.fillLabel('Embossed Name on Card', 'Tan Wei');
  await phone.tapButton('Next');
  await phone.seeText('Consumer Advisory');
  await submit(phone, customer(phone));
  await phone.tapButton('Back to Home');
}

journey('A new customer becomes a cardholder', async (phone) => {
  await signUp(phone);
  await applyForFirstCard(phone);
  await phone.tapText('Application Status');
  await phone.seeText('Processing');
  await decideAsIssuer(phone, 'TAN WEI', 'Approve');
  await phone.tapButton('Back');
  await phone.seeText('Tan Wei');
  await phone.seeText(/^Velk Everyday Card/);
});
