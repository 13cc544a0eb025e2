import Decimal from 'decimal.js';
import { number, text } from '@/engine/http/readers';
import { getCurrencySymbolByCode } from '@/kit/display/currencyObj';
import { PAY_TYPE, type QRData } from '../qrData';
import type { matchUnionPayPay } from './paymentPages';

const HOME_CURRENCY = 'CNY';

/**
 * The order of the network's page as the pay screen takes it; undefined when it has no amount.
 * `code` is the scanned code that led to the page.
 */
export function orderToPay(
  { txnAmt, currencyObj, payOrderInfo }: NonNullable<ReturnType<typeof matchUnionPayPay>>,
  code: Readonly<Record<string, unknown>>,
): QRData | undefined {
  const cents = number(txnAmt);
  if (cents === undefined) return undefined;
  return {
    accountName: text(code.accountName),
    amount: new Decimal(cents).div(100).toNumber(),
    currency: getCurrencySymbolByCode(currencyObj) || HOME_CURRENCY,
    payType: PAY_TYPE.unionPayPage,
    fixedAmountFlag: 1,
    txnId: text(code.txnId),
    payOrderInfo,
    qrcodeCode: text(code.qrcodeCode),
    installmentDetail: {},
  };
}
