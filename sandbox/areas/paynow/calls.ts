/*
 * Makes PayNow codes that repay a card or top an account up, and tells whether a code has been
 * paid. Making a code books nothing: each code carries an `onPaid` function, which `endPayNowCode`
 * calls once the code is paid. Both kinds of code go into the same list, so one handler,
 * `tellPayment`, answers the status queries for both.
 */
import { Refusal } from '../../wire/answerCodes';
import { maskNumber } from '../../wire/maskNumber';
import type { Currency } from '../../world/Customer';
import { timeOf } from '../../world/dates';
import type { Area, SignedInCall } from '../Area';
import { accountsOf, bookOnAccount } from '../account/records';
import { findCardByReference } from '../cards/records';
import { addTransaction } from '../cards/transactions';
import { makePayNowCode, type PayNowCode, payNowCodesOf } from './records';

/** Codes that are paid from any bank, to repay a card or to top an account up. */
export const payNow: Area = {
  signedIn: {
    '/velk-service-user/customer/paynowOrder/generateQR': (call) => {
      const { world, customer, fields } = call;
      const card = findCardByReference(customer, fields.text('repaymentCardNo'));
      // The card has been found by now, so an unknown reference is dealt with before the amount is
      // read.
      const amount = amountOf(call);
      const code = makePayNowCode(world, {
        amount,
        currency: card.currency,
        receiver: customer.username,
        number: maskNumber(card.number),
        // The sign is turned because a repayment lowers what is owed: a code for 5000 cents adds a
        // card transaction of -5000.
        onPaid: () =>
          addTransaction(world, customer, card, { merchant: 'PayNow', amount: -amount }),
      });
      return describeCode(code, call);
    },
    '/velk-service-user/customer/paynowVaOrder/generateVaQR': (call) => {
      const { world, customer, fields } = call;
      const wanted = fields.optionalText('repaymentCardNo');
      // Accounts are kept by currency, so the entry that holds the wanted number also gives the
      // currency of the code.
      const found = Object.entries(accountsOf(customer)).find(([, own]) => own.number === wanted);
      if (!found) {
        throw new Refusal(10030210, {
          en: 'You have no Tessary yet.',
          zh: '您尚未开通专用账户。',
        });
      }
      // `Object.entries` types its keys as plain strings, hence the cast back to Currency.
      const [currency, { number }] = found as [Currency, { number: string }];
      const amount = amountOf(call);
      const code = makePayNowCode(world, {
        amount,
        currency,
        receiver: customer.username,
        number: maskNumber(number),
        // Unlike a card repayment, a top-up is booked with its amount as it is, since it adds to
        // the balance.
        onPaid: () => bookOnAccount(world, customer, currency, amount, { channel: '2' }),
      });
      return describeCode(code, call);
    },
    '/velk-service-user/customer/paynowOrder/queryPayNowOrder': tellPayment,
    '/velk-service-user/customer/paynowVaOrder/queryPayNowVaOrder': tellPayment,
  },
};

/**
 * Works in cents. Zero, negative amounts and NaN all fail the comparison and are refused.
 */
function amountOf({ fields }: SignedInCall): number {
  const amount = fields.cents('repaymentAmount');
  if (amount > 0) return amount;
  throw new Refusal(10030211, { en: 'Please enter an amount.', zh: '请输入金额。' });
}

const statuses = { open: '1', paid: '2', failed: '0' } as const;

function tellPayment({ world, fields }: SignedInCall) {
  const id = fields.text('paynowQrId');
  const code = payNowCodesOf(world).find((known) => known.id === id);
  if (!code) throw new Refusal(10030212, { en: 'The code is unknown.', zh: '该二维码不存在。' });
  // `end` stays unset until a code is paid or fails, so such a code counts as open and gives '1'.
  // Running out of time doesn't set it; the phone can tell that from qrExpireTime.
  return { ...describeOrder(code), paymentStatus: statuses[code.end ?? 'open'] };
}

function describeCode(code: PayNowCode, { origin }: SignedInCall) {
  return { ...describeOrder(code), imageUrl: `${origin}/bank/codes/${code.id}.png` };
}

function describeOrder({ id, number, requestedAt, expiresAt }: PayNowCode) {
  return {
    paynowQrId: id,
    repaymentDisplayCardNo: number,
    qrRequestTime: timeOf(requestedAt),
    qrExpireTime: timeOf(expiresAt),
  };
}
