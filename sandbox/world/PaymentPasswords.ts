import { constants, createPrivateKey, privateDecrypt, randomUUID } from 'node:crypto';
import type { Customer } from '../data/Customer';
import { maskNumber } from '../data/maskNumber';
import type { SandboxSettings } from '../settings';
import { Refusal } from '../wire/answerCodes';
import type { TextCodes } from './TextCodes';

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
    if (!this.openKeys.delete(keyId)) throw new Refusal(16060460, 'The payment key has expired.');
    const password = decrypt(cipherText, this.settings.payPasswordPrivateKey);
    if (/^\d{6}$/.test(password)) return password;
    throw new Refusal(16060470, 'A payment password has six digits.');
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

/** The library itself refuses this padding where it can't hide how a wrong one fails. */
function decrypt(cipherText: string, privateKey: string): string {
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
