import { isActivated } from '@/engine/configuration/cardActivation';
import { isUnblocked } from '@/engine/configuration/cardBlockFlag';
import { ENV } from '@/engine/environment/env';
import { type CreditCardRecord, isIssued } from '@/engine/store/records/cardRecords';
import type { ServerAmount } from '@/engine/store/records/currency';
import { amountNumber, fmoney, ungrouped } from '@/engine/utilities/amounts';
import type { MessageKey } from '@/i18n/locales';

export const LARGEST_REPAYMENT = 200_000;

/** Reads an amount as it is typed or as the server gives it; NaN for anything else. */
export function readAmount(text: ServerAmount | undefined): number {
  const plain = ungrouped(String(text ?? ''));
  if (plain === '') return 0;
  return isDecimal(plain) ? Number(plain) : Number.NaN;
}

const isDecimal = (text: string) => /^-?(\d+\.?\d*|\.\d+)$/.test(text);

export type AmountType = 'miniPay' | 'duePay' | 'outsPay' | 'enterPay';

export type AmountOption = {
  type: AmountType;
  label: MessageKey;
  /** What is due; absent when it isn't known. */
  amount?: number;
};

type Dues = Pick<CreditCardRecord, 'totalDueAmount' | 'statementDueAmount' | 'outStandingAmt'>;

/** What a customer may repay: one of what is due, or an amount of their own. */
export function amountOptionsOf(card: Dues): AmountOption[] {
  const known = (value: ServerAmount | undefined) => {
    const amount = value === undefined ? Number.NaN : readAmount(value);
    return Number.isNaN(amount) ? undefined : Math.max(amount, 0);
  };
  return [
    { type: 'miniPay', label: 'repayment_pay_mini_due_amount', amount: known(card.totalDueAmount) },
    { type: 'duePay', label: 'repayment_pay_due_amount', amount: known(card.statementDueAmount) },
    { type: 'outsPay', label: 'statement__amount', amount: known(card.outStandingAmt) },
    { type: 'enterPay', label: 'repayment_enter_sgd' },
  ];
}

/** The first of what is due, else an amount of the customer's own. */
export function defaultOptionOf(options: readonly AmountOption[]): AmountType {
  return options.find(({ amount }) => amount)?.type ?? 'enterPay';
}

/** What stands in the amount field once an option is chosen. */
export function amountTextOf(options: readonly AmountOption[], type: AmountType): string {
  const amount = options.find((option) => option.type === type)?.amount;
  return amount ? fmoney(amount, 2) : '';
}

/** What is wrong with a typed amount, if anything is. What is due is never asked. */
export function findAmountFault(text: string): MessageKey | undefined {
  const amount = readAmount(text);
  const smallest = ENV.appMode === 'prod' ? 1 : 0.01;
  if (amount < smallest) return 'repayment_limit_less';
  if (amount > LARGEST_REPAYMENT) return 'repayment_limit_two_thousand';
  const [, decimals = ''] = text.split('.');
  return decimals.length > 2 || Number.isNaN(amount) ? 'rule_invalid_input' : undefined;
}

type AccountPayment = {
  amount: number;
  /** What the account can spend. While that isn't known, it may be enough: the server judges. */
  balance: ServerAmount | undefined;
  outstanding: ServerAmount | undefined;
};

/** Why an amount can't be repaid from the account: it is more than is owed, or than there is. */
export function judgeAccountPayment({ amount, balance, outstanding }: AccountPayment) {
  const available = amountNumber(balance);
  const exceedsOutstanding = available !== 0 && amount > (readAmount(outstanding) || 0);
  return { exceedsOutstanding, balanceShort: !exceedsOutstanding && amount > available };
}

/** Whether an amount can be repaid; from the account, if that is told, only once its balance is known. */
export function canRepay(
  { amount, fault }: { amount: number; fault?: MessageKey },
  account?: Omit<AccountPayment, 'amount'>,
): boolean {
  if (amount <= 0 || fault) return false;
  if (!account) return true;
  const { exceedsOutstanding, balanceShort } = judgeAccountPayment({ amount, ...account });
  return account.balance !== undefined && !exceedsOutstanding && !balanceShort;
}

type CardState = Pick<CreditCardRecord, 'activationCode' | 'cardBlockFlag' | 'cardNo'>;

/** Whether a card is among those offered for a repayment. */
export const isRepayable = (card: CardState): boolean =>
  isIssued(card) && isActivated(card) && isUnblocked(card.cardBlockFlag);
