import { Refusal } from './answerCodes';

/** For calls that take a proof which the customer hasn't given. */
export function refuseUnverified(): never {
  throw new Refusal(10022170, {
    en: 'The verification is not complete.',
    zh: '验证尚未完成。',
  });
}
