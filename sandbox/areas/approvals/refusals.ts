/*
 * Makes the refusals that approvals and enrolment throw, each with its number and its texts in two
 * languages. They are functions, so every throw gets an error of its own.
 */
import { Refusal } from '../../wire/answerCodes';

/** How often a code may be entered. */
export const ATTEMPTS = 3;

const tooOften = {
  en: 'Too many attempts. Please try again later.',
  zh: '尝试次数过多，请稍后再试。',
};

/** What an approval, or biometrics in place of its code, can fail with. */
export const refusals = {
  notFound: () =>
    new Refusal(16060600, { en: 'The payment does not exist.', zh: '该付款不存在。' }),
  // Shares its number with notFound; only the text differs.
  noCard: () =>
    new Refusal(16060600, {
      en: 'There is no card to approve payments with.',
      zh: '没有可用于验证付款的卡片。',
    }),
  alreadyHandled: () =>
    new Refusal(16060610, {
      en: 'The payment has been handled already.',
      zh: '该付款已处理。',
    }),
  tokenInvalid: () =>
    new Refusal(16060630, {
      en: 'Biometric approval is no longer valid.',
      zh: '生物识别验证已失效。',
    }),
  // The count includes the entry just made: after the first wrong code, 3 - 1 leaves 2.
  wrongCode: (entered: number) =>
    new Refusal(
      16060640,
      { en: 'Incorrect OTP. Please try again.', zh: '一次性密码错误，请重试。' },
      { remainingAttempts: ATTEMPTS - entered },
    ),
  // The last three read alike to the customer and differ by number alone.
  tooManyWrongCodes: () => new Refusal(16060641, tooOften),
  codeTooSoon: () => new Refusal(16060642, tooOften),
  codesUsedUp: () => new Refusal(16060643, tooOften),
};
