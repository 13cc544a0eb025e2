import { type Read, record, text, textOrNumber } from '@/engine/http/readers';
import { amount } from '@/engine/http/wireAmounts';

/** What the server tells of a payment that may be turned into instalments, and wants back for it. */
export const candidateFields = {
  originTransactionId: textOrNumber,
  transactionDate: text,
  billingCurrencyCode: text,
  installAmount: amount,
  cardNumber: text,
  accountManagementId: text,
  phoneNumber: text,
};

export const instalmentCandidate = record(candidateFields);

export type InstalmentCandidate = Read<typeof instalmentCandidate>;
