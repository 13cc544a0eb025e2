/*
 * Answers the calls by which a cardholder freezes a card, orders a physical one, and sets where
 * and until when it works. Handlers look the card up first, then change the card or its settings
 * in place, so a refusal has to come before the first change. Fees are charged before an order is
 * recorded. The PIN and replacement calls are spread into the same area, and share the settings
 * and the order list with the calls here.
 */
import { Refusal } from '../../wire/answerCodes';
import { toMajor } from '../../wire/money';
import type { Customer } from '../../world/Customer';
import type { Area, SignedInCall } from '../Area';
import { chargeFee } from '../cards/payments';
import {
  findCardById,
  findCardByReference,
  refuseBlockedCard,
  requireUnblocked,
} from '../cards/records';
import { findProduct, productPage } from '../catalogue/products';
import { pinCalls } from './pinCalls';
import { cardOrdersOf, cardSettingsOf, channels, isOnAt, mailingAddressOf } from './records';
import { replacementCalls } from './replacementCalls';

/** In cents. */
const PHYSICAL_CARD_FEE = 15_00;

const cardOf = ({ customer, fields }: SignedInCall) =>
  findCardByReference(customer, fields.text('cardNo'));

/** What a cardholder does to a card itself. */
export const cardServicing: Area = {
  signedIn: {
    ...pinCalls,
    ...replacementCalls,
    '/velk-service-user/customer/card/block/query': (call) => ({
      cardBlockFlag: cardOf(call).blockFlag,
      securityBlockFlag: false,
    }),
    '/velk-service-user/customer/card/block/submit': (call) => {
      // Flag 2 is a freeze that the undo call below can lift, unlike flag 3.
      requireUnblocked(cardOf(call)).blockFlag = 2;
    },
    '/velk-service-user/customer/card/block/undo': (call) => {
      const { world, fields } = call;
      const card = cardOf(call);
      world.codes.check(fields.text('otpSessionId'), fields.text('otp'));
      // A right code is not enough for flag 3, the issuer's block: only the other states go back
      // to 1.
      if (card.blockFlag === 3) refuseBlockedCard();
      card.blockFlag = 1;
    },
    '/velk-apply-online/credit/product/info/get': ({ origin, fields }) => {
      const code = fields.text('productCode');
      return {
        appLink: productPage(
          findProduct((one) => one.productCode === code),
          origin,
        ),
      };
    },

    '/velk-service-user/customer/card/replace/mailingAddress': (call) => {
      // Looked up for the refusal alone, since the address and the phone number belong to the
      // customer and not to the card.
      cardOf(call);
      return {
        addressList: describeAddress(call.customer),
        mobilePhone: call.customer.phoneNumber,
      };
    },
    '/velk-service-user/customer/card/physical/fee': (call) => {
      cardOf(call);
      return { toPhysicalFee: toMajor(PHYSICAL_CARD_FEE) };
    },
    '/velk-service-user/customer/card/physical/virtualToPhysical': (call) => {
      const card = requireUnblocked(cardOf(call));
      // 3 means that no physical card was issued yet. Ordering sets it to 1, waiting for
      // activation, so a second order is refused here and costs no second fee.
      if (card.physicalActivateFlag !== 3) {
        throw new Refusal(10030130, {
          en: 'A physical card has already been issued.',
          zh: '实体卡已申请。',
        });
      }
      const { world, customer, now } = call;
      const fee = PHYSICAL_CARD_FEE;
      // The fee comes before the flag and the order, so if charging throws, the card stays at 3
      // and can be ordered again.
      chargeFee(world, customer, card, { merchant: 'Physical card', amount: fee });
      card.physicalActivateFlag = 1;
      cardOrdersOf(customer).push({
        cardId: card.id,
        fee,
        address: mailingAddressOf(customer),
        orderedAt: now,
      });
    },

    '/velk-service-user/customer/card/collect/queryCardAuthDetail': ({ customer, fields }) => {
      const card = findCardById(customer, fields.number('customerCardInfoId'));
      const { isOpen, start, end } = cardSettingsOf(customer, card).stripe;
      return {
        foreignPosMagstripe: isOpen ? 'A' : 'D',
        foreignPosMagstripeStartDate: start,
        foreignPosMagstripeEndDate: end,
      };
    },
    '/velk-service-user/customer/card/collect/updateCardAuthorization': ({ customer, fields }) => {
      const card = findCardByReference(customer, fields.text('cardNumber'));
      // Both times are checked while the new object is built, before it is assigned. If one of
      // them is refused, the old window stays whole.
      cardSettingsOf(customer, card).stripe = {
        isOpen: fields.text('foreignPosMagstripe') === 'A',
        start: wholeHour(fields.text('foreignPosMagstripeStartDate')),
        end: wholeHour(fields.text('foreignPosMagstripeEndDate')),
      };
    },

    '/velk-service-user/customer/card/collect/cardControl/query': ({ customer, fields, now }) => {
      const card = findCardByReference(customer, fields.text('cardNumber'));
      const { controls } = cardSettingsOf(customer, card);
      // Makes two entries for each channel, a flag and an end date. A channel whose end date has
      // come is told as off, 2 with null, although its stored control still says that it is on.
      const described = channels.flatMap((channel) => {
        const control = controls[channel];
        const isOn = isOnAt(control, now);
        return [
          [`${channel}Flag`, isOn ? 1 : 2],
          [`${channel}EndDate`, isOn ? (control.until ?? null) : null],
        ];
      });
      return Object.fromEntries(described);
    },
    '/velk-service-user/customer/card/collect/cardControl/update': ({ customer, fields, now }) => {
      const card = findCardByReference(customer, fields.text('cardNumber'));
      // One request changes one channel: the first in the order of the list whose flag is present.
      // With flags for both localOnline and foreignAtm, only localOnline changes.
      const channel = channels.find((name) => fields.optionalNumber(`${name}Flag`) !== undefined);
      if (!channel) throw new Refusal(10010010, 'The request names no kind of transaction.');
      const isOn = fields.number(`${channel}Flag`) === 1;
      const control = { isOn, until: fields.optionalText(`${channel}EndDate`) };
      // The end date is the first day on which the channel is off again, so today's date is
      // refused and tomorrow's passes. Without a date it stays on. Switching off skips this check.
      if (isOn && !isOnAt(control, now)) {
        throw new Refusal(10030160, {
          en: 'Please choose a later end date.',
          zh: '请选择更晚的结束日期。',
        });
      }
      cardSettingsOf(customer, card).controls[channel] = control;
    },
  },
};

/** The application writes the lines below each other, or joins them as they are. */
function describeAddress(customer: Customer) {
  // "5 Example Road, Singapore 012345" gives the street "5 Example Road" and the zipcode "012345".
  // The lines become "5 Example Road, " and "Singapore 012345", which read rightly when joined
  // without a space. An empty address gives an empty list.
  const [street = '', zipcode = ''] = mailingAddressOf(customer).split(/, Singapore /);
  if (!street) return [];
  const address = `${street}, `;
  return [{ type: 'H', countryCode: 'SG', zipcode, address, address2: `Singapore ${zipcode}` }];
}

/** Windows begin and end on the hour. */
function wholeHour(time: string): string {
  // The text is returned unchanged, so it keeps the form in which the window is stored and read
  // back.
  if (/^\d{4}-\d{2}-\d{2} \d{2}:00:00$/.test(time)) return time;
  throw new Refusal(10010010, `"${time}" is no whole hour.`);
}
