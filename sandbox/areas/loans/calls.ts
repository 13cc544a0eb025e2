/*
 * Serves the cash loan from offer to repayment plan: what can be borrowed, the list of loans, one
 * loan in detail, its terms, and a new application. The calls share the customer's list from
 * loansOf, which newLoan's result is put at the front of. Approval isn't stored but follows from
 * the time since the application, and the amounts of a term come from termOf, so list, detail and
 * plan agree.
 */
import { Refusal } from '../../wire/answerCodes';
import { maskNumber } from '../../wire/maskNumber';
import { toMajor } from '../../wire/money';
import type { Customer } from '../../world/Customer';
import { daysFrom, timeOf } from '../../world/dates';
import type { Area, SignedInCall } from '../Area';
import { availableCredit, cardsOf, creditLimitsOf, findCardById } from '../cards/records';
import { pageOf } from '../pageOf';
import { describeProducts } from './describeProducts';
import { interestOf, loanOffer } from './loanOffer';
import { isApproved, type Loan, loansOf, termOf } from './records';

/** Cash loans. They are applied for in the issuer's web page, through the application. */
export const loans: Area = {
  signedIn: {
    '/velk-service-transaction/fundra/private/v1/center/document': ({
      customer,
      language,
      origin,
    }) => describeProducts(origin, language, mostFor(customer)),
    '/velk-service-transaction/fundra/private/v1/transaction/record': (call) => {
      const { customer, fields } = call;
      const all = loansOf(customer);
      // Only the items are cut to the page; total below counts the whole list.
      const { items } = pageOf(all, fields.number('pageNum'), fields.number('pageSize'));
      return {
        cashRecords: items.map((loan) => ({
          applyNo: loan.id,
          cardNo: maskNumber(findCardById(customer, loan.cardId).number),
          applyCash: toMajor(loan.amount),
          stageCount: loan.terms,
          applyTime: timeOf(loan.appliedAt),
          status: isApproved(loan, call.now) ? 2 : 1,
        })),
        total: all.length,
      };
    },
    '/velk-service-transaction/fundra/private/v1/transaction/recordDetail': (call) =>
      describeLoan(findLoan(call, 'applyNo'), call),
    '/velk-service-transaction/fundra/private/v1/history/billChildList': (call) => {
      const loan = findLoan(call, 'orderId');
      const { fee, terms, settledTerms, termInterest } = loan;
      // Dates hang on the number of settled terms and not on the day of application: the next open
      // term falls 10 days from now and the others lie 30 days apart. With 3 settled, term 4 is
      // due in 10 days and term 3 was due 20 days ago.
      const dueOn = (term: number) => daysFrom(call.now, (term - settledTerms - 1) * 30 + 10);
      // The fee is charged with the first term, so it is settled and dated along with it.
      return {
        fee: { amount: toMajor(fee), settled: settledTerms > 0, postDate: dueOn(1) },
        totalTerm: terms,
        termPlans: Array.from({ length: terms }, (_, index) => ({
          term: index + 1,
          termAmount: toMajor(termOf(loan, index + 1).principal),
          feeAmount: toMajor(termInterest),
          settled: index < settledTerms,
          postDate: dueOn(index + 1),
        })),
      };
    },
    '/velk-service-transaction/fundra/private/v1/loan/apply': (call) =>
      call.world.challenges.guard(call, () => {
        // One application at a time: while a loan is still under review, another is refused.
        const known = loansOf(call.customer);
        if (known.some((loan) => !isApproved(loan, call.now))) {
          throw new Refusal(10022220, {
            en: 'The application was already submitted.',
            zh: '申请已提交。',
          });
        }
        // newLoan throws before anything is added, so a refused application leaves the list as it
        // was.
        known.unshift(newLoan(call));
        return { applied: true };
      }),
  },
};

/** A loan takes up the credit line. Whoever has none yet hears what is offered at most. */
function mostFor(customer: Customer): number {
  const hasLine = creditLimitsOf(customer).SGD > 0;
  // With a line, the smaller of the two wins: 5,000.00 available caps the loan at 5,000.00, while
  // 30,000.00 still gives 20,000.00.
  return hasLine ? Math.min(loanOffer.most, availableCredit(customer, 'SGD')) : loanOffer.most;
}

function newLoan({ customer, fields, now }: SignedInCall): Loan {
  const amount = fields.major('amount');
  // The first SGD card with blockFlag 1 carries the loan; the request doesn't choose it.
  const card = cardsOf(customer).find(({ blockFlag, currency }) => {
    return blockFlag === 1 && currency === 'SGD';
  });
  // Checked against the same limit that the offer showed, and the full limit is allowed. A
  // customer who has no line sees an offer but is refused here if no card fits.
  if (!card || amount <= 0 || amount > mostFor(customer)) {
    throw new Refusal(10022221, {
      en: 'This loan is not offered to you.',
      zh: '暂时无法向您提供该贷款。',
    });
  }
  // The id ends in the number of loans so far, so it has to be made before the loan joins the
  // list. Rate and fee are copied into the loan as amounts, so a later change of the offer leaves
  // it alone.
  return {
    id: `FD26000001${String(loansOf(customer).length).padStart(2, '0')}`,
    cardId: card.id,
    amount,
    terms: fields.number('tenor'),
    settledTerms: 0,
    fee: loanOffer.fee,
    termInterest: interestOf(amount),
    appliedAt: now,
    account: {
      holder: customer.username,
      bank: 'Merlin Bank',
      number: fields.optionalText('bankAccount') ?? '0045671182',
    },
  };
}

function findLoan({ customer, fields }: SignedInCall, idName: string): Loan {
  // Searches the customer's own loans only, so another customer's id is answered like an unknown
  // one.
  const loan = loansOf(customer).find(({ id }) => id === fields.text(idName));
  if (loan) return loan;
  throw new Refusal(10022230, { en: 'The loan does not exist.', zh: '该贷款不存在。' });
}

function describeLoan(loan: Loan, { customer, language, now }: SignedInCall) {
  const { amount, terms, fee, termInterest, account } = loan;
  const card = findCardById(customer, loan.cardId);
  // Two terms tell the whole plan, as those after the first are equal. For 1,920.00 over 12 terms,
  // the first is 160.00 + 7.49 + 30.00 = 197.49 and each later one 167.49, which adds up to the
  // totalRefund of 2,039.88.
  const [first, later] = [1, 2].map((term) => {
    const { principal, interest, fee: charge } = termOf(loan, term);
    return principal + interest + charge;
  });
  return {
    status: isApproved(loan, now) ? 2 : 1,
    cardInfo: {
      cardIcon: card.image,
      cardName: card.productName[language],
      cardNo: `**** ${card.number.slice(-4)}`,
    },
    loanCash: toMajor(amount),
    currency: card.currency,
    stageCount: terms,
    applyTime: timeOf(loan.appliedAt),
    rate: Math.round(((termInterest * 12) / amount) * 10_000) / 100,
    firstRefund: toMajor(first ?? 0),
    monthRefund: toMajor(later ?? 0),
    totalRefund: toMajor(amount + termInterest * terms + fee),
    serviceCash: toMajor(fee),
    payeeAccountInfo: {
      userName: account.holder,
      bankName: account.bank,
      bankNo: maskNumber(account.number),
    },
  };
}
