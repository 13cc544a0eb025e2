/*
 * Answers lookups of area codes, banks and trade channels from fixed lists, and converts amounts
 * to US dollars at the rate that it reports alongside.
 */
import { exchange, toUsDollars } from '../../world/usDollars';
import type { Area } from '../Area';
import { areaCodes, bankList, tradeChannels } from './referenceData';

export const referenceData: Area = {
  open: {
    '/velk-service-user/area/codes/get': () => areaCodes,
    '/velk-service-user/customer/bankInfo/queryList': ({ fields }) =>
      bankList.filter(({ regionCode }) => regionCode === fields.text('regionCode')),
  },
  signedIn: {
    '/velk-virtual-account/tradeChannel/queryTradeChannel': ({ fields }) => {
      // A missing number and 0 both count as no filter, so either returns all the channels.
      const wanted = fields.optionalNumber('channelNo');
      return tradeChannels.filter(({ channelNo }) => !wanted || channelNo === wanted);
    },
    '/velk-service-user/fomoPay/convertCurrency': ({ fields }) => ({
      exchangeAmount: toUsDollars(fields.typedNumber('exchangeAmount')),
      exchangeRate: exchange.rate,
      markupFeeRate: exchange.markupFeeRate,
    }),
  },
};
