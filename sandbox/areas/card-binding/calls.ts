/*
 * Moves a card from a customer's unlinked list to the linked one in two calls: the first sends a
 * one-time code, the second checks it and moves the card. Both look the card up by its number
 * first, and refuse one that is linked already or unknown. A third call tells whether a linked
 * card still waits for its virtual activation.
 */
import { Refusal } from '../../wire/answerCodes';
import type { Area, SignedInCall } from '../Area';
import { giveCredential } from '../approvals/records';
import { type Card, cardsOf, grantCredit } from '../cards/records';
import { unlinkedCardsOf } from './records';

const WRONG_CODE = 100203700;

/** Linking a card that a customer holds already, by the number that is printed on it. */
export const cardBinding: Area = {
  signedIn: {
    '/velk-service-user/customer/card/binding/sendCode': (call) => {
      // The card itself isn't needed here. The lookup runs first so that a number which can't be
      // linked is refused before a code goes out.
      findUnlinked(call);
      const sent = call.world.codes.send(call.customer, 'add a card');
      const { sessionId, otpPrefix, resendIntervalSeconds, maskedMobile } = sent;
      return { sessionId, otpPrefix, resendIntervalSeconds, mobileNo: maskedMobile };
    },
    '/velk-service-user/customer/card/binding/verifyCode': (call) => {
      const { customer, device, fields } = call;
      const found = findUnlinked(call);
      checkCode(call);
      const unlinked = unlinkedCardsOf(customer);
      // The card was found in this same list, so indexOf doesn't give -1, with which splice would
      // take off the last card instead.
      unlinked.splice(unlinked.indexOf(found), 1);
      cardsOf(customer).push(found);
      grantCredit(customer, found.currency);
      customer.verified = true;
      if (!fields.flag('needBiometricToken')) return {};
      return { biometricToken: giveCredential(customer, device.id).token };
    },
    '/velk-service-user/customer/card/active/activationStatus': ({ customer, fields }) => {
      const number = fields.text('cardNo');
      const linked = cardsOf(customer).find((own) => own.number === number) ?? refuseUnknown();
      return {
        activationCode: linked.virtualActivateFlag === 1 ? 'INACTIVE' : 'ACTIVE',
        cardStatus: '0',
      };
    },
  },
};

function findUnlinked({ customer, fields }: SignedInCall): Card {
  const number = fields.text('cardNo');
  if (cardsOf(customer).some((own) => own.number === number)) {
    throw new Refusal(10030160, {
      en: 'This card is in your account already.',
      zh: '该卡片已添加至您的账户。',
    });
  }
  return unlinkedCardsOf(customer).find((own) => own.number === number) ?? refuseUnknown();
}

function checkCode({ world, fields }: SignedInCall): void {
  if (world.codes.isRight(fields.text('sessionId'), fields.text('otp'))) return;
  throw new Refusal(WRONG_CODE, {
    en: 'Incorrect OTP. Please try again.',
    zh: '一次性密码错误，请重试。',
  });
}

/**
 * Returning never lets callers put it behind ?? and still have a Card, without undefined in its
 * type.
 */
function refuseUnknown(): never {
  throw new Refusal(10030010, { en: 'The card does not exist.', zh: '该卡片不存在。' });
}
