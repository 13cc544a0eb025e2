import type { PayeeRecord } from '@/engine/store/records/accountRecords';

/** A new payee cools off for some hours before money can be sent to it. */
export function isUsable({ isVerify }: Pick<PayeeRecord, 'isVerify'>): boolean {
  return isVerify === 2;
}

/** Finds payees by a piece of their name and their bank's, which count as one text. */
export function selectMatchItem(payees: readonly PayeeRecord[], keyword = ''): PayeeRecord[] {
  const wanted = keyword.toUpperCase();
  return payees.filter(({ accountName = '', bankName = '' }) =>
    `${accountName}${bankName}`.toUpperCase().includes(wanted),
  );
}

export const bankLogo = (bicCode = '') => `/bank/${bicCode}.png`;
