/*
 * Checks which rows a bill shows for a transaction, in what order, and which direction it reports.
 * Each row is flattened to one "label: value" text, so a case reads like the bill itself.
 */
import { billDirection, billRows } from './billRows';
import type { VaTransaction } from './transactions';

/**
 * A row has exactly one of text, message or time, and the key's presence tells which, even when
 * its value is undefined. Such a value prints as "-", which keeps a row that is shown without a
 * value distinct from a row that is left out.
 */
const labelsOf = (transaction: VaTransaction) =>
  billRows(transaction).map((row) => {
    const value = 'text' in row ? row.text : 'message' in row ? row.message : row.time;
    return `${row.label}: ${value ?? '-'}`;
  });

/**
 * Ben receives and Ann sends. The bill puts Ben under the label named for the sending party and
 * Ann under the other, so the crossed pairs expected below are intended.
 */
const parties = { transfereeName: 'Ben', turnOutPartyName: 'Ann' };

// Each case holds a name, the record, the expected direction and the expected rows. Direction and
// type row may differ: the overseas case reports 'card_transfer_in' yet has the type 'va_topup'.
it.each<[string, VaTransaction, string | undefined, string[]]>([
  [
    'a transfer between accounts names both parties',
    { transactionChannel: '6', transactionCode: 'VAM01', ...parties },
    'card_transfer_out',
    [
      'virtual_transactions_transaction_id: -',
      'virtual_transactions_transaction_channel: va_to_va',
      'virtual_transactions_transaction_type: card_transfer_out',
      'tessaryTransBill_turnOutPartyName: Ben',
      'tessaryTransBill_transfereeName: Ann',
      'virtual_transactions_transaction_time: -',
    ],
  ],
  [
    'an overseas transfer is a top-up',
    { transactionChannel: '7', transactionCode: 'VAM02', ...parties },
    'card_transfer_in',
    [
      'virtual_transactions_transaction_id: -',
      'virtual_transactions_transaction_channel: recharge_overseas',
      'virtual_transactions_transaction_type: va_topup',
      'virtual_transactions_transaction_time: -',
    ],
  ],
  [
    'a repayment names the card and no channel',
    { transactionChannel: '3', orderNumber: '7', cardNumber: '**** 1', postingTime: '2026-01-01' },
    undefined,
    [
      'virtual_transactions_transaction_id: 7',
      'repayment_account: **** 1',
      'virtual_transactions_transaction_type: repayment',
      'virtual_transactions_transaction_time: -',
    ],
  ],
  [
    'tokens from a wallet bring their traces on the chain',
    {
      transactionChannel: '9',
      thirdPartyOrderID: 'T',
      transactionDate: '2026-01-01',
      postingTime: '2026-01-02',
      transferTxHash: '0x1',
    },
    undefined,
    [
      'virtual_transactions_transaction_id: -',
      'virtual_transactions_transaction_channel: repayment_token',
      'virtual_transactions_transaction_type: va_topup',
      'virtual_transactions_transaction_account: T',
      'virtual_transactions_transaction_time: 2026-01-01',
      'virtual_transactions_post_time: 2026-01-02',
      'transferTxHashLabel: 0x1',
      'burnTxHashLabel: -',
      'counterpartyLabel: -',
    ],
  ],
  [
    'money may leave by a channel that this version doesn’t know',
    { transactionChannel: '11', transactionCode: 'VAM01' },
    'card_transfer_out',
    [
      'virtual_transactions_transaction_id: -',
      'virtual_transactions_transaction_type: card_transfer_out',
      'virtual_transactions_transaction_time: -',
    ],
  ],
  [
    'nothing is known of an empty record',
    {},
    undefined,
    [
      'virtual_transactions_transaction_id: -',
      'virtual_transactions_transaction_type: va_topup',
      'virtual_transactions_transaction_time: -',
    ],
  ],
])('%s', (_case, transaction, direction, rows) => {
  expect(billDirection(transaction)).toBe(direction);
  // Comparing whole arrays also catches extra rows and a changed order, such as a posting time on
  // a manual repayment.
  expect(labelsOf(transaction)).toEqual(rows);
});
