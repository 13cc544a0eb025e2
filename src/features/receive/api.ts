import { answerOf, type Read, record, required, text } from '@/engine/http/readers';
import { asNumber, inCents } from '@/engine/http/wireAmounts';
import type { Currency } from '@/engine/store/records/currency';
import type { Post } from '@/services/requests/post';

const noticeTexts = record({ en: text, zh: text });
const dynamicSettings = record({ transDelayNotification: noticeTexts });

export type NoticeTexts = Read<typeof noticeTexts>;

/** What the server has to say of delayed transactions; no text when there are none. */
export async function fetchDelayNotice(post: Post): Promise<NoticeTexts> {
  const path = '/velk-service-user/settings/queryAppFrontSettingDynamic';
  const settings = await post(path).then(answerOf(dynamicSettings));
  return settings.transDelayNotification ?? {};
}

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
