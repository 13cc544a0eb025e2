/*
 * Walks through the screens of a sign-up in pieces that journeys put together: `beginSignUp` ends
 * where the code is due, the caller types that code, and `setFirstPassword` goes on to the tabs.
 * `answerCaptcha` also serves where a password is replaced.
 */
import { phoneProofsOf } from '../sandbox/areas/phone-proof/PhoneProofs';
import type { PhoneNumber } from '../sandbox/world/findCustomer';
import type { Phone } from './Phone';

export async function answerCaptcha(phone: Phone, number: PhoneNumber): Promise<void> {
  await phone.fillLabel('Enter your mobile phone no.', number.phoneNumber);
  await phone.tapButton('Get captcha');
  await phone.page.getByRole('button', { name: 'Get captcha' }).locator('img').waitFor();
  // The answer is looked up in the sandbox by phone number, as the page has it only as a picture.
  // The wait for that picture comes first, so that there is an answer to look up.
  const answer = phoneProofsOf(phone.sandbox.world()).captchaAnswer(number) ?? '';
  await phone.fillLabel('Please enter the answer', answer);
}

/** From the first start to the agreement, after which a code arrives by text message. */
export async function beginSignUp(phone: Phone, number: PhoneNumber): Promise<void> {
  await phone.open();
  await phone.tapButton('Continue');
  await phone.tapButton('Sign up now');
  await answerCaptcha(phone, number);
  await phone.tapButton('Next');
  await phone.page.getByRole('checkbox').click({ position: { x: 8, y: 8 } });
  await phone.tapButton('Next');
}

export async function setFirstPassword(phone: Phone, password: string): Promise<void> {
  await phone.fillLabel('Please set your password', password);
  await phone.fillLabel('Please enter your password', password);
  await phone.tapButton('Confirm');
  await phone.page.getByRole('tab', { name: 'Receive' }).waitFor();
}
