/*
 * Replaces a card by giving the same record a new number, so its id stays, and what is stored
 * under that id stays with it. The submit call checks the one-time code and the issuer's block,
 * charges the fee, and only then changes the card and records the order.
 */
import { randomInt } from 'node:crypto';
import { toMajor } from '../../wire/money';
import type { Area, SignedInCall } from '../Area';
import { chargeFee } from '../cards/payments';
import { findCardByReference, refuseBlockedCard } from '../cards/records';
import { walletTokensOf } from '../phone-wallet/records';
import { cardOrdersOf, cardSettingsOf, mailingAddressOf } from './records';

/** In cents. */
const REPLACEMENT_FEE = 20_00;

const cardOf = ({ customer, fields }: SignedInCall) =>
  findCardByReference(customer, fields.text('cardNo'));

/** A new card in the place of one that is lost or damaged. */
export const replacementCalls: Area['signedIn'] = {
  '/velk-service-user/customer/card/replace/fee': (call) => {
    cardOf(call);
    return { replacementFee: toMajor(REPLACEMENT_FEE) };
  },
  '/velk-service-user/customer/card/replace/submit': (call) => {
    const { world, customer, fields, now } = call;
    const card = cardOf(call);
    const reason = fields.text('reasonCode');
    world.codes.check(fields.text('otpSessionId'), fields.text('otp'));
    if (card.blockFlag === 3) refuseBlockedCard();
    const fee = REPLACEMENT_FEE;
    // Comes before the first change, so the card keeps its old number if charging throws. Below,
    // the last six digits are drawn anew and padded: 42 becomes 000042.
    chargeFee(world, customer, card, { merchant: 'Card replacement', amount: fee });
    // The old number pays no more, and neither does the PIN that went with it.
    card.number = card.number.slice(0, -6) + String(randomInt(1_000_000)).padStart(6, '0');
    // A card that its holder had frozen works again under the new number, while its physical part
    // waits for activation.
    card.blockFlag = 1;
    card.physicalActivateFlag = 1;
    delete cardSettingsOf(customer, card).pin;
    walletTokensOf(customer).delete(card.id);
    cardOrdersOf(customer).push({
      cardId: card.id,
      reason,
      fee,
      address: mailingAddressOf(customer),
      orderedAt: now,
    });
  },
};
