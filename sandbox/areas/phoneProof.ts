/*
 * Handles registration and password resets for callers who have no login yet. `world.phoneProofs`
 * holds the state between calls: a captcha answer leads to a text code, the code to credentials,
 * and the credentials to a single change. The helpers at the end read the phone number from the
 * fields anew on every call, so each step is tied to the number it was sent with.
 */
import type { Customer } from '../data/Customer';
import { createNewCustomer } from '../data/customers';
import { Refusal } from '../wire/answerCodes';
import type { Area, Call } from './Area';
import { findByPhone, readPhone } from './customerPhone';
import { startLogin } from './signIn';

/** Signing up and setting a new password: what needs a proven phone number and no login. */
export const phoneProof: Area = {
  open: {
    '/velk-service-auth/register/captcha/img': drawCaptcha,
    '/velk-service-auth/register/verificationCode/phone': (call) => {
      // Comes first so that a registered number is refused without using up its captcha.
      refuseKnownPhone(call);
      return sendCode(call, 'sign up');
    },
    '/velk-service-auth/register/verificationCode/phone/check': checkCode,
    '/velk-service-auth/register': (call) => {
      const { world, fields } = call;
      const phone = readPhone(fields);
      refuseKnownPhone(call);
      // Throws unless the credentials were given for this very number, so no customer is created
      // before the proof holds.
      world.phoneProofs.use(phone, fields.text('checkCredentials'));
      // Takes the highest id and adds one, so ids 3 and 8 lead to 9, and gaps are not filled.
      const customer = createNewCustomer({
        userId: Math.max(...world.data.customers.map(({ userId }) => userId)) + 1,
        ...phone,
        password: fields.text('password'),
      });
      world.data.customers.push(customer);
      return startLogin(call, customer);
    },
    '/velk-service-auth/password/captcha/img': drawCaptcha,
    '/velk-service-auth/password/verificationCode/phone': (call) => {
      findKnownPhone(call);
      return sendCode(call, 'reset the password');
    },
    '/velk-service-auth/password/verificationCode/phone/check': checkCode,
    '/velk-service-auth/password/reset': (call) => {
      const customer = findKnownPhone(call);
      // Works with the customer in place of a phone, because it has the same area code and number
      // fields. The password changes only after this returns.
      call.world.phoneProofs.use(customer, call.fields.text('checkCredentials'));
      customer.password = call.fields.text('newPassword');
    },
  },
};

function drawCaptcha({ world, fields }: Call): string {
  return world.phoneProofs.drawCaptcha(readPhone(fields));
}

function sendCode({ world, fields }: Call, purpose: string) {
  return world.phoneProofs.sendCode(readPhone(fields), fields.text('captcha'), purpose);
}

function checkCode({ world, fields }: Call): string {
  const [sessionId, code] = [fields.text('sessionId'), fields.text('registerCode')];
  return world.phoneProofs.checkCode(readPhone(fields), sessionId, code);
}

function findKnownPhone({ world, fields }: Call): Customer {
  const customer = findByPhone(world, readPhone(fields));
  if (!customer) throw new Refusal(11030140, 'This phone number is not registered.');
  return customer;
}

function refuseKnownPhone({ world, fields }: Call): void {
  if (!findByPhone(world, readPhone(fields))) return;
  throw new Refusal(11030150, 'This phone number is already registered. Please sign in.');
}
