import { randomInt, randomUUID } from 'node:crypto';
import { Refusal } from '../../wire/answerCodes';
import type { PhoneNumber } from '../../world/findCustomer';
import { recordsOf } from '../../world/records';
import type { TextCodes } from '../../world/TextCodes';
import type { World } from '../../world/World';

const keyOf = ({ areaCode, phoneNumber }: PhoneNumber) => `${areaCode} ${phoneNumber}`;

/**
 * How somebody without a login proves a phone number: a sum in a picture, a code by text message,
 * and then credentials that are good for one change.
 */
export class PhoneProofs {
  private readonly captchas = new Map<string, string>();
  private readonly credentials = new Map<string, string>();

  constructor(private readonly codes: TextCodes) {}

  /** A new picture makes the last one of the same number worthless. */
  drawCaptcha(phone: PhoneNumber): string {
    const [first, second] = [randomInt(1, 10), randomInt(1, 10)];
    this.captchas.set(keyOf(phone), String(first + second));
    return drawText(`${first} + ${second} = ?`);
  }

  /** For tests, which can't read pictures. */
  captchaAnswer(phone: PhoneNumber): string | undefined {
    return this.captchas.get(keyOf(phone));
  }

  sendCode(phone: PhoneNumber, captcha: string, purpose: string) {
    const answer = this.captchas.get(keyOf(phone));
    this.captchas.delete(keyOf(phone));
    if (!answer || answer !== captcha) {
      throw new Refusal(11030110, {
        en: 'Incorrect captcha answer. Please try again.',
        zh: '图形验证码答案错误，请重试。',
      });
    }
    const { sessionId, otpPrefix, resendIntervalSeconds } = this.codes.send(phone, purpose);
    return { sessionId, otpPrefix, resendIntervalSeconds };
  }

  /** Gives the credentials that `use` takes, once, for the same number. */
  checkCode(phone: PhoneNumber, sessionId: string, code: string): string {
    this.codes.check(sessionId, code);
    const credentials = randomUUID();
    this.credentials.set(credentials, keyOf(phone));
    return credentials;
  }

  use(phone: PhoneNumber, credentials: string): void {
    if (this.credentials.get(credentials) !== keyOf(phone)) {
      throw new Refusal(11030120, {
        en: 'Please verify your phone number again.',
        zh: '请重新验证您的手机号。',
      });
    }
    this.credentials.delete(credentials);
  }
}

export const phoneProofsOf = recordsOf((world: World) => new PhoneProofs(world.codes));

function drawText(text: string): string {
  const picture = `<svg xmlns="http://www.w3.org/2000/svg" width="200" height="84">
    <rect width="200" height="84" fill="#EEF0F8"/>
    <path d="M0 60q50-50 100-10t100-20" fill="none" stroke="#9FA7C0" stroke-width="3"/>
    <text x="100" y="56" font-family="monospace" font-size="34" text-anchor="middle"
      fill="#1A1D29" transform="rotate(-4 100 42)">${text}</text>
  </svg>`;
  return `data:image/svg+xml;base64,${Buffer.from(picture).toString('base64')}`;
}
