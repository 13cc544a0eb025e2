import type { MessageKey } from '@/i18n/locales';
import { CHANNEL, channelLabel, isRepayment, type VaTransaction } from './transactions';

/** What a row of the bill holds: a text as it is, a text of ours, or a time. */
export type BillRow = { label: MessageKey } & (
  | { text: string | undefined }
  | { message: MessageKey | undefined }
  | { time: string | undefined }
);

const OUT = 'VAM01';
const IN = 'VAM02';

/** Overseas transfers are named apart from local ones here. */
export function billChannelLabel({ transactionChannel }: VaTransaction): MessageKey | undefined {
  if (transactionChannel === CHANNEL.overseasTransfer) return 'recharge_overseas';
  return channelLabel(transactionChannel);
}

/** The way that the money went, of channels that know both. */
export function billDirection(transaction: VaTransaction): MessageKey | undefined {
  const { transactionChannel: channel, transactionCode } = transaction;
  const knowsBoth = channel === CHANNEL.betweenAccounts || channel === CHANNEL.overseasTransfer;
  // A channel that this version doesn't know may take money away too.
  const isKnown = channelLabel(channel) !== undefined;
  if (transactionCode === OUT && (knowsBoth || !isKnown)) return 'card_transfer_out';
  if (!knowsBoth) return undefined;
  return transactionCode === IN ? 'card_transfer_in' : 'card_transfer';
}

/** Of money that went both ways its amount doesn't tell: it is never negative. */
export const hasLeftAccount = (transaction: VaTransaction) =>
  isRepayment(transaction) || billDirection(transaction) === 'card_transfer_out';

function transactionType(transaction: VaTransaction): MessageKey {
  if (isRepayment(transaction)) return 'repayment';
  const direction = billDirection(transaction);
  const isTopUp = transaction.transactionChannel === CHANNEL.overseasTransfer;
  if (isTopUp || !direction || direction === 'card_transfer') return 'va_topup';
  return direction;
}

/** The row of the channel names it shortly. Repayments have no such row. */
const channelNames: Readonly<Record<string, MessageKey>> = {
  [CHANNEL.bankTransfer]: 'receive_bank_transfer',
  [CHANNEL.payNow]: 'common_paynow',
  [CHANNEL.cardGateway]: 'common_fomo',
  [CHANNEL.token]: 'repayment_token',
  [CHANNEL.betweenAccounts]: 'va_to_va',
  [CHANNEL.overseasTransfer]: 'recharge_overseas',
  [CHANNEL.walletToken]: 'repayment_token',
  [CHANNEL.cryptoGateway]: 'va_triplea',
};

const WITHOUT_POSTING_TIME: readonly (string | undefined)[] = [
  CHANNEL.bankTransfer,
  CHANNEL.automaticRepayment,
  CHANNEL.manualRepayment,
  CHANNEL.betweenAccounts,
  CHANNEL.overseasTransfer,
];

/** The facts of one transaction below its state, in their order. */
export function billRows(transaction: VaTransaction): BillRow[] {
  const { transactionChannel: channel, transfereeName, turnOutPartyName } = transaction;
  const { thirdPartyOrderID, postingTime } = transaction;
  const channelName = channelNames[channel ?? ''];
  const isOf = (...channels: string[]) => channel !== undefined && channels.includes(channel);
  const rows: [isShown: boolean, row: BillRow][] = [
    [true, { label: 'virtual_transactions_transaction_id', text: transaction.orderNumber }],
    [isRepayment(transaction), { label: 'repayment_account', text: transaction.cardNumber }],
    [
      channelName !== undefined,
      { label: 'virtual_transactions_transaction_channel', message: channelName },
    ],
    [
      true,
      { label: 'virtual_transactions_transaction_type', message: transactionType(transaction) },
    ],
    // The labels are named from the other party's side.
    [
      isOf(CHANNEL.betweenAccounts) && Boolean(transfereeName),
      { label: 'tessaryTransBill_turnOutPartyName', text: transfereeName },
    ],
    [
      isOf(CHANNEL.betweenAccounts) && Boolean(turnOutPartyName),
      { label: 'tessaryTransBill_transfereeName', text: turnOutPartyName },
    ],
    [
      isOf(CHANNEL.bankTransfer),
      { label: 'virtual_account_beneficiary_account', text: transaction.cardNumber },
    ],
    [
      isOf(CHANNEL.bankTransfer, CHANNEL.payNow),
      { label: 'virtual_transactions_reference', text: transaction.reference },
    ],
    [
      Boolean(thirdPartyOrderID),
      { label: 'virtual_transactions_transaction_account', text: thirdPartyOrderID },
    ],
    [true, { label: 'virtual_transactions_transaction_time', time: transaction.transactionDate }],
    [
      !WITHOUT_POSTING_TIME.includes(channel) && Boolean(postingTime),
      { label: 'virtual_transactions_post_time', time: postingTime },
    ],
    [isOf(CHANNEL.walletToken), { label: 'transferTxHashLabel', text: transaction.transferTxHash }],
    [isOf(CHANNEL.walletToken), { label: 'burnTxHashLabel', text: transaction.burnTxHash }],
    [isOf(CHANNEL.walletToken), { label: 'counterpartyLabel', text: transaction.counterparty }],
  ];
  return rows.filter(([isShown]) => isShown).map(([, row]) => row);
}
