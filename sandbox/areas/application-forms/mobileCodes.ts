import { Refusal } from '../../wire/answerCodes';
import { recordsOf } from '../../world/records';
import type { World } from '../../world/World';
import type { Call, SignedInCall } from '../Area';

/** Codes sent for applications, by the number and the letters before the code. */
const sentCodesOf = recordsOf((_world: World) => new Map<string, string>());

/** A code that was right once stays right for its number: a step may have to be saved again. */
const confirmedOf = recordsOf((_world: World) => new Set<string>());

export function sendCode({ world, fields }: Call, purpose: string) {
  const mobile = fields.text('mobileNo');
  const [areaCode = '', phoneNumber = ''] = mobile.split(' ');
  const sent = world.codes.send({ areaCode, phoneNumber }, purpose);
  const { sessionId, otpPrefix, resendIntervalSeconds } = sent;
  sentCodesOf(world).set(`${mobile} ${otpPrefix}`, sessionId);
  return { otpPrefix, resendIntervalSeconds, phoneNum: phoneNumber, phoneCode: areaCode };
}

/** Refuses a number that is neither the customer's own nor confirmed by a code. */
export function confirmMobile({ world, customer, fields }: SignedInCall): void {
  const mobile = fields.text('mobile');
  if (mobile === `${customer.areaCode} ${customer.phoneNumber}`) return;
  const sent = `${mobile} ${fields.optionalText('otpPrefix')}`;
  const code = fields.optionalText('otp') ?? '';
  if (confirmedOf(world).has(`${sent} ${code}`)) return;
  if (!world.codes.isRight(sentCodesOf(world).get(sent) ?? '', code)) {
    throw new Refusal(12060070, {
      en: 'Incorrect or expired OTP. Please try again.',
      zh: '一次性密码错误或已过期，请重试。',
    });
  }
  confirmedOf(world).add(`${sent} ${code}`);
}
