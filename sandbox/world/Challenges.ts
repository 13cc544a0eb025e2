/*
 * Holds back an action until its customer has entered a text code. A guarded call without a
 * challenge id opens a challenge; sendCode and verifyCode then turn a right code into random
 * credentials, and the repeated call must bring these along with the id. The steps share one
 * in-memory map, and each later one looks its challenge up through the same checks of expiry and
 * owner.
 */
import { randomUUID } from 'node:crypto';
import type { SignedInCall } from '../areas/Area';
import { Refusal } from '../wire/answerCodes';
import { maskNumber } from '../wire/maskNumber';
import { refuseUnverified } from '../wire/refuseUnverified';
import type { Customer } from './Customer';
import { millisecondsAfter } from './dates';
import type { TextCodes } from './TextCodes';

const LIFETIME = 5 * 60_000;

/**
 * The credentials stay unset until a code has been checked.
 */
type Challenge = { userId: number; expiresAt: Date; credentials?: string };

/**
 * Calls that ask for a code before they act: the first request is answered with a challenge, the
 * same request comes again with the proof that the code was entered.
 */
export class Challenges {
  private readonly open = new Map<string, Challenge>();

  constructor(
    private readonly codes: TextCodes,
    private readonly now: () => Date,
  ) {}

  /** Runs the action once the request carries a proof; until then answers with a challenge. */
  guard(call: SignedInCall, action: () => unknown): unknown {
    const challengeId = call.fields.optionalText('challengeId');
    if (!challengeId) return this.start(call.customer);
    const { credentials } = this.find(challengeId, call.customer);
    // Before verification both sides can be undefined and would compare equal, so unset
    // credentials are refused first.
    if (!credentials || credentials !== call.fields.optionalText('checkCredentials')) {
      refuseUnverified();
    }
    // Removed before the action runs, so one proof starts one action, even if that throws.
    this.open.delete(challengeId);
    return action();
  }

  sendCode(challengeId: string, customer: Customer) {
    this.find(challengeId, customer);
    return this.codes.send(customer, 'confirm a request');
  }

  verifyCode(challengeId: string, customer: Customer, sessionId: string, code: string) {
    const challenge = this.find(challengeId, customer);
    // Throws on a wrong or expired code, so no credentials come to be without a right one.
    this.codes.check(sessionId, code);
    challenge.credentials = randomUUID();
    return { checkCredentials: challenge.credentials };
  }

  private start(customer: Customer) {
    const challengeId = randomUUID();
    // 5 * 60,000 is 300,000 ms, which the answer gives as 300 seconds.
    const expiresAt = millisecondsAfter(this.now(), LIFETIME);
    this.open.set(challengeId, { userId: customer.userId, expiresAt });
    return {
      needOtp: true,
      challenge: {
        challengeId,
        challengeType: 'SMS_OTP',
        maskedMobile: maskNumber(customer.phoneNumber),
        expireSeconds: LIFETIME / 1000,
      },
    };
  }

  private find(challengeId: string, customer: Customer): Challenge {
    const challenge = this.open.get(challengeId);
    if (!challenge || challenge.expiresAt < this.now()) {
      throw new Refusal(10022150, {
        en: 'The verification has expired.',
        zh: '验证已过期。',
      });
    }
    if (challenge.userId !== customer.userId) {
      throw new Refusal(10022160, {
        en: 'The verification belongs to another customer.',
        zh: '该验证属于其他客户。',
      });
    }
    return challenge;
  }
}
