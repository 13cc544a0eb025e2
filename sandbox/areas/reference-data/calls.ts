import { toMajor } from '../../wire/money';
import type { Area } from '../Area';
import { areaCodes, bankList, exchange, tradeChannels } from './referenceData';

export const referenceData: Area = {
  open: {
    '/velk-service-user/area/codes/get': () => areaCodes,
    '/velk-service-user/customer/bankInfo/queryList': ({ fields }) =>
      bankList.filter(({ regionCode }) => regionCode === fields.text('regionCode')),
  },
  signedIn: {
    '/velk-virtual-account/tradeChannel/queryTradeChannel': () => tradeChannels,
    '/velk-service-user/fomoPay/convertCurrency': ({ fields }) => ({
      exchangeAmount: toUsDollars(fields.number('exchangeAmount')),
      exchangeRate: exchange.rate,
      markupFeeRate: exchange.markupFeeRate,
    }),
  },
};

/** In the customer's disfavour by less than a cent, as the gateway bills it. */
function toUsDollars(amount: number): number {
  const cents = (amount / exchange.rate) * (1 + exchange.markupFeeRate) * 100;
  return toMajor(Math.ceil(Number(cents.toFixed(3))));
}
