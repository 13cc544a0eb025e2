import { randomInt, randomUUID } from 'node:crypto';
import { Refusal } from '../wire/answerCodes';
import { maskNumber } from '../wire/maskNumber';
import { millisecondsAfter } from './dates';
import type { PhoneNumber } from './findCustomer';

const LIFETIME = 5 * 60_000;
const ATTEMPTS = 5;

export type TextMessage = {
  to: string;
  purpose: string;
  /** Before the code, and where the application asks for it: so the customer knows which one is meant. */
  prefix: string;
  code: string;
  sentAt: string;
};
type SentCode = { code: string; expiresAt: Date; attemptsLeft: number };

/** One-time codes by text message: sent, told to whoever watches the sandbox, used up when right. */
export class TextCodes {
  private readonly sent = new Map<string, SentCode>();

  constructor(
    private readonly now: () => Date,
    private readonly deliver: (message: TextMessage) => void,
  ) {}

  send(to: PhoneNumber, purpose: string) {
    const sessionId = randomUUID();
    const code = String(randomInt(1_000_000)).padStart(6, '0');
    const prefix = letters(3);
    const sentAt = this.now();
    this.sent.set(sessionId, {
      code,
      expiresAt: millisecondsAfter(sentAt, LIFETIME),
      attemptsLeft: ATTEMPTS,
    });
    this.deliver({
      to: `${to.areaCode} ${to.phoneNumber}`,
      purpose,
      prefix,
      code,
      sentAt: sentAt.toISOString(),
    });
    return {
      sessionId,
      otpPrefix: prefix,
      resendIntervalSeconds: 60,
      maskedMobile: `${to.areaCode} ${maskNumber(to.phoneNumber)}`,
    };
  }

  check(sessionId: string, code: string): void {
    const sent = this.sent.get(sessionId);
    if (!sent || sent.expiresAt < this.now() || sent.attemptsLeft === 0) {
      throw new Refusal(10020310, {
        en: 'The OTP has expired. Please request a new one.',
        zh: '一次性密码已过期，请重新获取。',
      });
    }
    if (sent.code !== code) {
      sent.attemptsLeft -= 1;
      throw new Refusal(10020320, {
        en: 'Incorrect OTP. Please try again.',
        zh: '一次性密码错误，请重试。',
      });
    }
    this.sent.delete(sessionId);
  }

  /** The same for those who refuse a wrong code in words of their own. */
  isRight(sessionId: string, code: string): boolean {
    try {
      this.check(sessionId, code);
      return true;
    } catch {
      return false;
    }
  }
}

function letters(count: number): string {
  return Array.from({ length: count }, () => String.fromCharCode(65 + randomInt(26))).join('');
}
