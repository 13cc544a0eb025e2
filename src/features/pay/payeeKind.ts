import type { Translate } from '@/i18n/translate';
import { PAY_TYPE, type QRData } from './qrData';

/** Says whether a merchant or another cardholder is paid. */
export function payeeKind({ payType }: Pick<QRData, 'payType'>, t: Translate): string {
  const kind = payType === PAY_TYPE.individual ? 'pay_individual' : 'pay_mechant';
  return t('pay_to') + t(kind);
}
