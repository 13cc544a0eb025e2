import { randomUUID } from 'node:crypto';
import { refuseUnverified } from '../../wire/refuseUnverified';
import { customerRecords } from '../../world/records';
import type { Area } from '../Area';
import { type Card, findCardByReference } from './records';

/** Each is good for one look at the details of a card. */
const proofsOf = customerRecords(() => new Set<string>());

/** A card's full number, which is shown only to who has the customer's phone. */
export const detailsCalls: Area['signedIn'] = {
  '/velk-service-user/customer/sms/sendOtp': ({ world, customer }) => {
    const { sessionId, otpPrefix, resendIntervalSeconds } = world.codes.send(
      customer,
      'see card details',
    );
    return { sessionId, otpPrefix, resendIntervalSeconds };
  },
  '/velk-service-user/customer/sms/verifyOtp': ({ world, customer, fields }) => {
    world.codes.check(fields.text('sessionId'), fields.text('otpCode'));
    const proof = randomUUID();
    proofsOf(customer).add(proof);
    return proof;
  },
  '/velk-service-user/customer/card/collect/viewCardInfoCvv2': ({ customer, fields }) => {
    const card = findCardByReference(customer, fields.text('cardNumber'));
    if (!proofsOf(customer).delete(fields.text('checkCredentials'))) {
      refuseUnverified();
    }
    const { expiry, securityCode } = printedOn(card);
    return { cardNo: card.number, displayExpireDate: expiry, displayCvv: securityCode };
  },
};

/** What proves that a card is at hand; the month comes first. */
export const printedOn = ({ id }: Card) => ({
  expiry: '09/30',
  securityCode: String((id * 37) % 1000).padStart(3, '0'),
});
