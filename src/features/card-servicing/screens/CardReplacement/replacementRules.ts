import type { ServerAmount } from '@/engine/store/records/currency';
import type { MailingAddressRecord } from '@/services/requests/mailingAddress';

/** Lost or stolen, damaged, kept by a cash machine; in the order in which they are offered. */
export const REPLACEMENT_REASONS = ['L', 'D', 'R'] as const;

export type ReplacementReason = (typeof REPLACEMENT_REASONS)[number];

/** A fee of 0 is one that isn't known. */
export const writeFee = (symbol: string, fee: ServerAmount | undefined): string =>
  `${symbol} ${Number(fee) ? fee : '--'}`;

/** The first address on file, in one line. */
export function writeAddress({ addressList: [first = {}] }: MailingAddressRecord): string {
  const { province, city, address, address2, address3, address4, address5 } = first;
  const parts = [province, city, address, address2, address3, address4, address5];
  return parts.filter(Boolean).join('') || '--';
}
