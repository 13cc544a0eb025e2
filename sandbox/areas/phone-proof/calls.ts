/*
 * Lets somebody without a login register or set a new password, in steps that must follow one
 * another. The picture's answer buys a text message, the code in that message buys credentials,
 * and the credentials allow one change for the same number. `phoneProofsOf` keeps the state
 * between these calls. Signing up demands a number that is unknown and a reset one that is known,
 * and both check this before the message goes out and again at the end.
 */
import { Refusal } from '../../wire/answerCodes';
import type { Customer } from '../../world/Customer';
import { createNewCustomer } from '../../world/demoCustomers';
import { findByPhone } from '../../world/findCustomer';
import type { Area, Call } from '../Area';
import { setPassword } from '../sign-in/setPassword';
import { startLogin } from '../sign-in/startLogin';
import { phoneProofsOf } from './PhoneProofs';

/** Signing up and setting a new password: what needs a proven phone number and no login. */
export const phoneProof: Area = {
  open: {
    '/velk-service-auth/register/captcha/img': drawCaptcha,
    '/velk-service-auth/register/verificationCode/phone': (call) => {
      // Checked before `sendCode`, which uses up the captcha answer even when it is wrong.
      refuseKnownPhone(call);
      return sendCode(call, 'sign up');
    },
    '/velk-service-auth/register/verificationCode/phone/check': checkCode,
    '/velk-service-auth/register': (call) => {
      const { world, fields } = call;
      const phone = fields.phone();
      // The number may have been registered since the message was sent, so it is checked again,
      // before the credentials are spent.
      refuseKnownPhone(call);
      phoneProofsOf(world).use(phone, fields.text('checkCredentials'));
      // The new id is one above the highest: 7 and 12 give 13. This needs at least one customer,
      // as `Math.max` of nothing is -Infinity.
      const customer = createNewCustomer({
        userId: Math.max(...world.customers.map(({ userId }) => userId)) + 1,
        ...phone,
        password: fields.text('password'),
      });
      world.customers.push(customer);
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
      // The customer carries the area code and phone number that `use` compares, so credentials
      // earned with another number are refused.
      phoneProofsOf(call.world).use(customer, call.fields.text('checkCredentials'));
      setPassword(call.world, customer, call.fields.text('newPassword'));
    },
  },
};

function drawCaptcha({ world, fields }: Call): string {
  return phoneProofsOf(world).drawCaptcha(fields.phone());
}

function sendCode({ world, fields }: Call, purpose: string) {
  return phoneProofsOf(world).sendCode(fields.phone(), fields.text('captcha'), purpose);
}

function checkCode({ world, fields }: Call): string {
  const [sessionId, code] = [fields.text('sessionId'), fields.text('registerCode')];
  return phoneProofsOf(world).checkCode(fields.phone(), sessionId, code);
}

function findKnownPhone({ world, fields }: Call): Customer {
  const customer = findByPhone(world, fields.phone());
  if (customer) return customer;
  throw new Refusal(11030140, {
    en: 'This phone number is not registered.',
    zh: '该手机号尚未注册。',
  });
}

function refuseKnownPhone({ world, fields }: Call): void {
  if (!findByPhone(world, fields.phone())) return;
  throw new Refusal(11030150, {
    en: 'This phone number is already registered. Please log in.',
    zh: '该手机号已注册，请登录。',
  });
}
