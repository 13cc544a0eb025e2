/*
 * Lets a cardholder set a new PIN in three steps: prove what is printed on the card, fetch the
 * public key, then send the PIN encrypted with it. The steps are joined by the time of the proof,
 * which is kept in the settings of that one card, so proof for one card doesn't count for another.
 */
import { Refusal } from '../../wire/answerCodes';
import { refuseUnverified } from '../../wire/refuseUnverified';
import type { Area, SignedInCall } from '../Area';
import { printedOn } from '../cards/detailsCalls';
import { findCardById } from '../cards/records';
import { decryptSecret } from '../payment-password/PaymentPasswords';
import { cardSettingsOf } from './records';

/** How long a card counts as being at hand. */
const PROOF_LIFETIME = 10 * 60_000;

const cardOf = ({ customer, fields }: SignedInCall) =>
  findCardById(customer, fields.number('customerCardInfoId'));

/** The PIN of a card, which takes what is printed on it first. */
export const pinCalls: Area['signedIn'] = {
  '/velk-service-user/customer/card/collect/getCardTokenCheck': (call) => {
    const card = cardOf(call);
    const { expiry, securityCode } = printedOn(card);
    // The printed date has the month first and the request the year first: "08/29" has to arrive
    // as "2908".
    const [month, year] = expiry.split('/');
    const isRight =
      call.fields.text('expiryDate') === `${year}${month}` &&
      call.fields.text('cvv2') === securityCode;
    if (!isRight) {
      throw new Refusal(10030140, {
        en: 'The card details are incorrect. Please try again.',
        zh: '卡片信息有误，请重试。',
      });
    }
    cardSettingsOf(call.customer, card).provenAt = call.now.getTime();
  },
  '/velk-service-user/customer/card/reset/passwordPubkey': ({ world }) => ({
    pubKeyStr: world.settings.payPasswordPublicKey,
  }),
  '/velk-service-user/customer/card/reset/resetRovuv': (call) => {
    const { world, customer, fields, now } = call;
    const settings = cardSettingsOf(customer, cardOf(call));
    // A card that was never proven counts as proven at 0, the start of the epoch, and so is far
    // too old. Exactly ten minutes still pass.
    if (now.getTime() - (settings.provenAt ?? 0) > PROOF_LIFETIME) {
      refuseUnverified();
    }
    const pin = decryptSecret(fields.text('cardPin'), world.settings.payPasswordPrivateKey);
    if (!/^\d{6}$/.test(pin)) {
      throw new Refusal(10030150, { en: 'A card PIN has six digits.', zh: '卡片密码为6位数字。' });
    }
    settings.pin = pin;
  },
};
