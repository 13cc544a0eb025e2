/*
 * Serves the payment password paths for a signed-in customer, with the pin and the biometric token
 * kept on the customer object itself. `world.paymentPasswords` hands out keys, decrypts what comes
 * back under them and handles the text codes. The helpers here take the field names of a call,
 * pass the values on and throw a Refusal when a proof fails. A new password is stored only after
 * its proof, as the last step.
 */
import { randomUUID } from 'node:crypto';
import { Refusal } from '../wire/answerCodes';
import type { Area, SignedInCall } from './Area';

/** The payment password, and the biometrics that may stand in for it. */
export const paymentPassword: Area = {
  signedIn: {
    '/velk-service-transaction/setting/pay/query': ({ customer }) => ({
      passwordFlag: customer.paymentPassword !== null,
    }),
    '/velk-service-transaction/setting/pay/passwordPubkey': ({ world }) =>
      world.paymentPasswords.issueKey(),
    '/velk-service-transaction/publics/send/otp': ({ world, customer }) =>
      world.paymentPasswords.sendCode(customer),
    '/velk-service-transaction/setting/pay/password': (call) => {
      if (call.customer.paymentPassword) {
        throw new Refusal(16060410, 'You already have a payment password.');
      }
      // Reading comes before the text code, so a password that can't be read is refused without
      // the code being checked.
      const password = readPassword(call, 'payPasswordV2', 'keyId');
      checkCode(call);
      call.customer.paymentPassword = password;
    },
    '/velk-service-transaction/setting/pay/password/check': (call) => {
      provePassword(call, 'payPasswordV2', 'keyId');
    },
    '/velk-service-transaction/setting/pay/password/update': (call) => {
      const password = readPassword(call, 'newPayPasswordV2', 'newKeyId');
      // The map's keys are the accepted values of updateType: PASSWORD, CERTIFICATE and BIOLOGY.
      // Another value finds no function and is refused before anything changes.
      const proveWarrant = warrants.get(call.fields.text('updateType'));
      if (!proveWarrant) throw new Refusal(16060440, 'The password can not be changed like this.');
      proveWarrant(call);
      // Reached only if the proof returned without throwing. The biometric token isn't touched by
      // a change of password.
      call.customer.paymentPassword = password;
    },
    '/velk-service-transaction/biology/noPassword/pay': (call) => {
      // Biometrics are switched on with the password, and the token made next can later stand as
      // the proof for an update of type BIOLOGY.
      provePassword(call, 'payPasswordV2', 'keyId');
      call.customer.paymentToken = randomUUID();
      return { token: call.customer.paymentToken };
    },
    '/velk-service-transaction/biology/noPassword/unPay': ({ customer }) => {
      customer.paymentToken = undefined;
    },
    '/velk-service-transaction/publics/certificate/check': checkIdentity,
  },
};

function readPassword({ world, fields }: SignedInCall, name: string, keyName: string): string {
  return world.paymentPasswords.read(fields.text(keyName), fields.text(name));
}

/**
 * Decrypts through `readPassword` and compares with the stored password. Success is a plain
 * return, so the result must not be tested by callers.
 */
function provePassword(call: SignedInCall, name: string, keyName: string): void {
  if (readPassword(call, name, keyName) === call.customer.paymentPassword) return;
  throw new Refusal(16060420, 'The payment password is not correct.');
}

/** What allows a new password, by the way in which it was asked for. */
const warrants = new Map<string, (call: SignedInCall) => void>([
  ['PASSWORD', (call) => provePassword(call, 'oldPayPasswordV2', 'oldKeyId')],
  [
    'CERTIFICATE',
    (call) => {
      // This way needs both the identity details and a text code; either one alone throws.
      checkIdentity(call);
      checkCode(call);
    },
  ],
  [
    'BIOLOGY',
    ({ customer, fields }) => {
      if (fields.text('token') === customer.paymentToken) return;
      throw new Refusal(16060430, 'Biometric payment is no longer enabled.');
    },
  ],
]);

function checkCode({ world, customer, fields }: SignedInCall): void {
  world.paymentPasswords.checkCode(customer, fields.text('otpPrefix'), fields.text('otp'));
}

function checkIdentity({ customer, fields }: SignedInCall): void {
  const isRight =
    fields.text('idType') === 'I' &&
    fields.text('idNumber') === customer.idNumber &&
    fields.text('birthDate') === customer.birthDate;
  if (!isRight) throw new Refusal(16060450, 'These details do not match our records.');
}
