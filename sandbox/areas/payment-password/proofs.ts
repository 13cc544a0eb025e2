/*
 * Turns the fields of a call into proofs of who is paying, by password or by token. A proof that
 * holds returns nothing and one that fails throws a Refusal, so callers just carry on after it.
 */
import { Refusal } from '../../wire/answerCodes';
import type { SignedInCall } from '../Area';
import { paymentPasswordOf, paymentPasswordsOf } from './PaymentPasswords';

export function readPassword(
  { world, fields }: SignedInCall,
  name: string,
  keyName: string,
): string {
  return paymentPasswordsOf(world).read(fields.text(keyName), fields.text(name));
}

/**
 * The field names are parameters because an update carries two passwords, each with its own key.
 * The key is spent even when the password is wrong.
 */
export function provePassword(call: SignedInCall, name: string, keyName: string): void {
  if (readPassword(call, name, keyName) === paymentPasswordOf(call.customer).pin) return;
  throw new Refusal(16060420, {
    en: 'The payment password is not correct.',
    zh: '支付密码不正确。',
  });
}

export function proveToken({ customer, fields }: SignedInCall): void {
  if (fields.text('token') === paymentPasswordOf(customer).token) return;
  throw new Refusal(16060430, {
    en: 'Biometric payment is no longer enabled.',
    zh: '生物识别支付已停用。',
  });
}

/** A payment is proven with the password, or with the token that biometrics give. */
export function provePayment(call: SignedInCall): void {
  if (call.fields.optionalText('authType') === 'BIOLOGY_ID') proveToken(call);
  else provePassword(call, 'payPasswordV2', 'keyId');
}
