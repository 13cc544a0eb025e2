/*
 * Joins the calls about cards into one area: lists, totals, one-time codes and activation are
 * answered here, statements and card details by the calls spread in. Handlers find the customer's
 * card and leave its description to describeCards, which gets the whole call and not just the
 * customer. Only activation changes a card here.
 */
import { Refusal } from '../../wire/answerCodes';
import type { Area } from '../Area';
import {
  describeCard,
  describeCardTotals,
  describeTotals,
  summariseRepayment,
} from './describeCards';
import { detailsCalls } from './detailsCalls';
import { cardsOf, findCardById, findCardByReference, requireUnblocked } from './records';
import { statementCalls } from './statementCalls';

/**
 * The spreads come first, so a path written out below would replace the same path from either of
 * them.
 */
export const cards: Area = {
  signedIn: {
    ...statementCalls,
    ...detailsCalls,
    '/velk-service-user/customer/card/collect/queryList/v5': (call) => ({
      cardList: cardsOf(call.customer).map((card) => describeCard(card, call)),
      sgdCardRepaymentInfo: summariseRepayment(call.customer, 'SGD', call.now),
      usdCardRepaymentInfo: summariseRepayment(call.customer, 'USD', call.now),
    }),
    '/velk-service-user/customer/card/collect/queryCustomerTotalInfo': (call) =>
      describeCardTotals(
        findCardById(call.customer, call.fields.number('customerCardInfoId')),
        call,
      ),
    '/velk-service-user/customer/card/collect/queryCardBasicInfo': (call) => {
      const id = call.fields.number('customerCardInfoId');
      const card = cardsOf(call.customer).find((own) => own.id === id);
      // Unlike the totals call above, this doesn't go through findCardById: an id that the
      // customer doesn't have gives undefined rather than a refusal.
      return card && describeCard(card, call);
    },
    '/velk-service-user/customer/card/collect/queryCustomerTotalInfoList': ({ customer, fields }) =>
      describeTotals(customer, fields.currency('currency')),
    '/velk-service-user/customer/sms/managerRovuvOtp': ({ world, customer, fields }) => {
      // Looked up before sending, so that a reference which is refused here causes no message.
      findCardByReference(customer, fields.text('cardNo1'));
      const sent = world.codes.send(customer, 'manage a card');
      return {
        otp: sent.otpPrefix,
        mobileNo: sent.maskedMobile,
        resendIntervalSeconds: sent.resendIntervalSeconds,
        extendMap: { SESSION_ID: sent.sessionId },
      };
    },
    '/velk-service-user/customer/sms/managerRovuvVerfiyOtp': ({ world, fields }) => {
      world.codes.check(fields.text('otpSessionId'), fields.text('otp'));
    },
    '/velk-service-user/customer/card/active/activeRovuv/v2': ({ customer, fields }) => {
      const card = requireUnblocked(findCardByReference(customer, fields.text('cardNumber')));
      const flag =
        fields.number('activateType') === 1 ? 'physicalActivateFlag' : 'virtualActivateFlag';
      // Only 1 can become 2. A part that is active already, or was never issued, is refused and
      // stays as it is.
      if (card[flag] !== 1) {
        throw new Refusal(10030120, {
          en: 'The card is not waiting for activation.',
          zh: '该卡片无需激活。',
        });
      }
      card[flag] = 2;
    },
  },
};
