/*
 * Answers a signed-in customer's requests to set, check, change or replace by biometrics the
 * payment password. A password arrives encrypted together with the id of a key from `issueKey`,
 * and `readPassword` spends that key while decrypting. The handlers that store a pin read the new
 * one first, then ask for a proof, and write to the customer's record last, so a Refusal on the
 * way leaves the record as it was.
 */
import { randomUUID } from 'node:crypto';
import { Refusal } from '../../wire/answerCodes';
import type { Area, SignedInCall } from '../Area';
import { paymentPasswordOf, paymentPasswordsOf } from './PaymentPasswords';
import { provePassword, proveToken, readPassword } from './proofs';

/** The payment password, and the biometrics that may stand in for it. */
export const paymentPassword: Area = {
  signedIn: {
    '/velk-service-transaction/setting/pay/query': ({ customer }) => ({
      passwordFlag: paymentPasswordOf(customer).pin !== null,
    }),
    '/velk-service-transaction/setting/pay/passwordPubkey': ({ world }) =>
      paymentPasswordsOf(world).issueKey(),
    '/velk-service-transaction/publics/send/otp': ({ world, customer }) =>
      paymentPasswordsOf(world).sendCode(customer),
    '/velk-service-transaction/setting/pay/password': (call) => {
      // This path only sets a first password. Once a pin exists, it changes through the update
      // path, which asks for a proof of its own.
      if (paymentPasswordOf(call.customer).pin) {
        throw new Refusal(16060410, {
          en: 'You already have a payment password.',
          zh: '您已设置支付密码。',
        });
      }
      // The key is spent here, so when the text code below is wrong, the phone needs a fresh key
      // before it tries again.
      const password = readPassword(call, 'payPasswordV2', 'keyId');
      checkCode(call);
      paymentPasswordOf(call.customer).pin = password;
    },
    '/velk-service-transaction/setting/pay/password/check': (call) => {
      provePassword(call, 'payPasswordV2', 'keyId');
    },
    '/velk-service-transaction/setting/pay/password/update': (call) => {
      const password = readPassword(call, 'newPayPasswordV2', 'newKeyId');
      // `warrants` is declared further down, which works because this handler reads it when a call
      // comes in, after the module has loaded.
      const proveWarrant = warrants.get(call.fields.text('updateType'));
      if (!proveWarrant) {
        throw new Refusal(16060440, {
          en: 'Please verify your identity before you change the password.',
          zh: '请先验证身份，再更改密码。',
        });
      }
      proveWarrant(call);
      paymentPasswordOf(call.customer).pin = password;
    },
    '/velk-service-transaction/biology/noPassword/pay': (call) => {
      provePassword(call, 'payPasswordV2', 'keyId');
      // A new token overwrites the earlier one, so a phone that still holds the old token is
      // refused by `proveToken`.
      const token = randomUUID();
      paymentPasswordOf(call.customer).token = token;
      return { token };
    },
    '/velk-service-transaction/biology/noPassword/unPay': ({ customer }) => {
      paymentPasswordOf(customer).token = null;
    },
    '/velk-service-transaction/publics/certificate/check': checkIdentity,
  },
};

/** What allows a new password, by the way in which it was asked for. */
const warrants = new Map<string, (call: SignedInCall) => void>([
  ['PASSWORD', (call) => provePassword(call, 'oldPayPasswordV2', 'oldKeyId')],
  [
    'CERTIFICATE',
    (call) => {
      // Wrong details throw before the text code is looked at.
      checkIdentity(call);
      checkCode(call);
    },
  ],
  ['BIOLOGY', proveToken],
]);

function checkCode({ world, customer, fields }: SignedInCall): void {
  paymentPasswordsOf(world).checkCode(customer, fields.text('otpPrefix'), fields.text('otp'));
}

function checkIdentity({ customer, fields }: SignedInCall): void {
  // All three fields must match, and one shared refusal keeps back which of them didn't.
  const isRight =
    fields.text('idType') === 'I' &&
    fields.text('idNumber') === customer.idNumber &&
    fields.text('birthDate') === customer.birthDate;
  if (isRight) return;
  throw new Refusal(16060450, {
    en: 'These details do not match our records.',
    zh: '所填信息与我们的记录不符。',
  });
}
