import type { ColorText } from '@/design/colors';
import { number, type Read, record, text } from '@/engine/http/readers';
import type { MessageKey } from '@/i18n/locales';

/** One movement on the Tessary account. Amounts are in major units. */
export const vaTransaction = record({
  orderNumber: text,
  transactionChannel: text,
  /** "VAM01" leaves the account, "VAM02" comes in: of transfers, and of channels yet unknown. */
  transactionCode: text,
  orderState: number,
  /** Of token channels the amount of tokens. */
  amount: number,
  /** Posted to the account, where that differs from `amount`. */
  creditedAmount: number,
  feeAmount: number,
  /** The card that was repaid, or the account that received a bank transfer. */
  cardNumber: text,
  reference: text,
  thirdPartyOrderID: text,
  transfereeName: text,
  turnOutPartyName: text,
  transactionDate: text,
  postingTime: text,
  transferTxHash: text,
  burnTxHash: text,
  counterparty: text,
});

export type VaTransaction = Read<typeof vaTransaction>;

/** The channels of a transaction by the numbers that the server sends as text. */
export const CHANNEL = {
  bankTransfer: '0',
  automaticRepayment: '1',
  payNow: '2',
  manualRepayment: '3',
  cardGateway: '4',
  token: '5',
  betweenAccounts: '6',
  overseasTransfer: '7',
  walletToken: '9',
  cryptoGateway: '10',
} as const;

const channelLabels: Readonly<Record<string, MessageKey>> = {
  [CHANNEL.bankTransfer]: 'va_deposit',
  [CHANNEL.automaticRepayment]: 'va_re_payment',
  [CHANNEL.payNow]: 'receive_paynow_top_up',
  [CHANNEL.manualRepayment]: 'va_manual_repay',
  [CHANNEL.cardGateway]: 'va_fomo_topup',
  [CHANNEL.token]: 'va_token_topup',
  [CHANNEL.betweenAccounts]: 'va_to_va',
  [CHANNEL.overseasTransfer]: 'va_deposit',
  [CHANNEL.walletToken]: 'va_token_topup',
  [CHANNEL.cryptoGateway]: 'va_triplea',
};

export function channelLabel(channel: string | undefined): MessageKey | undefined {
  return channel === undefined ? undefined : channelLabels[channel];
}

export const isRepayment = ({ transactionChannel }: VaTransaction) =>
  transactionChannel === CHANNEL.automaticRepayment ||
  transactionChannel === CHANNEL.manualRepayment;

/** Tokens have no currency: their amounts are shown as they come. */
export const isInTokens = ({ transactionChannel }: VaTransaction) =>
  transactionChannel === CHANNEL.token || transactionChannel === CHANNEL.walletToken;

export const ORDER_STATE = { completed: 2, failed: 3, held: 8 } as const;

type StateLook = { label: MessageKey; color: ColorText };

const pending: StateLook = { label: 'common_padding', color: 'text-warning' };

const stateLooks: Readonly<Record<number, StateLook>> = {
  0: pending,
  1: pending,
  2: { label: 'common_completed', color: 'text-success' },
  3: { label: 'common_failed', color: 'text-error' },
  5: { label: 'common_refund', color: 'text-sec' },
  8: { label: 'common_processing', color: 'text-warning' },
};

/** An unknown state has no look. */
export function stateLook({ orderState }: VaTransaction): StateLook | undefined {
  return orderState === undefined ? undefined : stateLooks[orderState];
}
