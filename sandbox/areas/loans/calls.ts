import { Refusal } from '../../wire/answerCodes';
import { customerRecords } from '../../world/records';
import type { Area } from '../Area';

const loansOf = customerRecords(() => ({ isApplied: false }));

/** Asked for by the issuer's web pages, through the application. */
export const loans: Area = {
  signedIn: {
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
