import { answerOf, record, required, text } from '@/engine/http/readers';
import { asNumber, inCents } from '@/engine/http/wireAmounts';
import type { Currency } from '@/engine/store/records/currency';
import type { Post } from '@/services/requests/post';

const personalCode = record({ qrcodeCode: required(text) });

/** The payer enters the amount when it is 0. */
export type PersonalCodeOrder = { amount: number; currency: Currency };

/** Has a code made by which other cardholders pay into the account, and gives what it says. */
export async function getQRCode(post: Post, { amount, currency }: PersonalCodeOrder) {
  const { qrcodeCode } = await post('/velk-service-user/receipt/qrcode/create/personal', {
    fixedAmountFlag: amount === 0 ? 0 : 1,
    amount: asNumber(inCents(amount)),
    currency,
    postscript: '',
    personalPayType: '1',
  }).then(answerOf(personalCode));
  return qrcodeCode;
}
