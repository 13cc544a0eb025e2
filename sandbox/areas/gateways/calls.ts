import { answerCode, Refusal } from '../../wire/answerCodes';
import type { Area } from '../Area';

/** Payments that an outside party takes on pages of its own. */
export const gateways: Area = {
  signedIn: {
    '/velk-service-user/fomoPay/order/submit/v2': ({ fields, query, origin, language }) => {
      fields.record('transactionOptions');
      if (query.get('orderNo')) return `${origin}/fomopay/confirm?language=${language}`;
      throw new Refusal(answerCode.missingField, 'The order has no number.');
    },
  },
};
