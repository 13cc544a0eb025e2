import { Refusal } from '../../wire/answerCodes';
import { toMajor } from '../../wire/money';
import { daysFrom } from '../../world/dates';
import { customerRecords } from '../../world/records';
import type { Area } from '../Area';

const loansOf = customerRecords(() => ({ isApplied: false }));

/** A loan by its order, in cents. The cards' demo data have a line of its present term. */
const loanPlan = {
  orderNumber: 'FD2600000031',
  fee: 30_00,
  terms: 12,
  settledTerms: 3,
  termAmount: 160_00,
  termFee: 2_50,
};

/** Asked for by the issuer's web pages, through the application. */
export const loans: Area = {
  signedIn: {
    '/velk-service-transaction/fundra/private/v1/history/billChildList': ({ fields, now }) => {
      if (fields.text('orderId') !== loanPlan.orderNumber) {
        throw new Refusal(10022230, { en: 'The loan does not exist.', zh: '该贷款不存在。' });
      }
      const { fee, terms, settledTerms, termAmount, termFee } = loanPlan;
      const dueOn = (term: number) => daysFrom(now, (term - settledTerms - 1) * 30 + 10);
      return {
        fee: { amount: toMajor(fee), settled: true, postDate: dueOn(1) },
        totalTerm: terms,
        termPlans: Array.from({ length: terms }, (_, index) => ({
          term: index + 1,
          termAmount: toMajor(termAmount),
          feeAmount: toMajor(termFee),
          settled: index < settledTerms,
          postDate: dueOn(index + 1),
        })),
      };
    },
    '/velk-service-transaction/fundra/private/v1/loan/apply': (call) =>
      call.world.challenges.guard(call, () => {
        const loan = loansOf(call.customer);
        if (loan.isApplied) {
          throw new Refusal(10022220, {
            en: 'The application was already submitted.',
            zh: '申请已提交。',
          });
        }
        loan.isApplied = true;
        return { applied: true };
      }),
  },
};
