import { constants, createPrivateKey, privateDecrypt, randomUUID } from 'node:crypto';
import type { SandboxSettings } from '../../settings';
import { Refusal } from '../../wire/answerCodes';
import { maskNumber } from '../../wire/maskNumber';
import type { Customer } from '../../world/Customer';
import { customerRecords, recordsOf } from '../../world/records';
import type { TextCodes } from '../../world/TextCodes';
import type { World } from '../../world/World';

type PaymentPassword = {
  /** Six digits. */
  pin: string | null;
  /** Pays in place of the password; the phone keeps it behind its biometrics. */
  token: string | null;
};

export const paymentPasswordOf = customerRecords(
  (): PaymentPassword => ({ pin: null, token: null }),
);

/** How payment passwords arrive: each under a key of its own, a new one confirmed by a text code. */
export class PaymentPasswords {
  private readonly openKeys = new Set<string>();
  private readonly codeSessions = new Map<string, string>();

  constructor(
    private readonly settings: SandboxSettings,
    private readonly codes: TextCodes,
  ) {}

  issueKey() {
    const keyId = randomUUID();
    this.openKeys.add(keyId);
    return { keyId, pubKeyStr: this.settings.payPasswordPublicKey };
  }

  /** Reads the one password that a key is good for. */
  read(keyId: string, cipherText: string): string {
    if (!this.openKeys.delete(keyId)) {
      throw new Refusal(16060460, {
        en: 'This page has expired. Please enter your payment password again.',
        zh: '页面已过期，请重新输入支付密码。',
      });
    }
    const password = decryptSecret(cipherText, this.settings.payPasswordPrivateKey);
    if (/^\d{6}$/.test(password)) return password;
    throw new Refusal(16060470, {
      en: 'A payment password has six digits.',
      zh: '支付密码为6位数字。',
    });
  }

  sendCode(customer: Customer) {
    const { sessionId, otpPrefix, resendIntervalSeconds } = this.codes.send(
      customer,
      'set a payment password',
    );
    this.codeSessions.set(`${customer.userId} ${otpPrefix}`, sessionId);
    return {
      areaCode: customer.areaCode,
      mobileNo: maskNumber(customer.phoneNumber),
      otpPrefix,
      resendIntervalSeconds,
    };
  }

  /** The letters before the code tell which of the messages it came with. */
  checkCode(customer: Customer, otpPrefix: string, code: string): void {
    this.codes.check(this.codeSessions.get(`${customer.userId} ${otpPrefix}`) ?? '', code);
  }
}

export const paymentPasswordsOf = recordsOf(
  (world: World) => new PaymentPasswords(world.settings, world.codes),
);

/**
 * Reads what a phone has encrypted under the public key. The library itself refuses this padding where
 * it can't hide how a wrong one fails.
 */
export function decryptSecret(cipherText: string, privateKey: string): string {
  const key = createPrivateKey({
    key: Buffer.from(privateKey, 'base64'),
    format: 'der',
    type: 'pkcs8',
  });
  const block = privateDecrypt(
    { key, padding: constants.RSA_NO_PADDING },
    Buffer.from(cipherText, 'base64'),
  );
  return block.subarray(block.indexOf(0, 2) + 1).toString();
}
