/*
 * Answers a signed-in customer's calls about card applications: it lists them, names the identity
 * checks that one waits for, hands out a random token and takes in the data of a check. Nothing is
 * decided here. A finished check only puts the application back to state 1, from which decide can
 * take it up again.
 */
import { randomUUID } from 'node:crypto';
import { Refusal } from '../../wire/answerCodes';
import type { Customer } from '../../world/Customer';
import type { Area } from '../Area';
import type { Fields } from '../Fields';
import { applicationsOf, productOf } from './records';

/** How card applications stand, and the identity checks that some of them wait for. */
export const applications: Area = {
  signedIn: {
    '/velk-apply-online/card/apply/login/queryUserApplications': ({ customer, language }) =>
      applicationsOf(customer).map(({ number, cards, state, createdAt }) => ({
        channelApplyNo: number,
        cardNames: cards.map((card) => productOf(card).name[language]),
        channelApplyState: state,
        createTime: createdAt,
      })),
    '/velk-apply-online/card/apply/login/querySupplementedData': ({ customer, fields }) => ({
      supplementDatas: findApplication(customer, fields).supplements.map(
        ({ type, caseNumber }) => ({ supplementedType: type, thirdOrderId: caseNumber }),
      ),
    }),
    '/velk-apply-online/jumio/getWorkflowToken': ({ now }) => ({
      token: randomUUID(),
      applyNo: `J${now.getTime()}`,
    }),
    '/velk-apply-online/card/apply/login/submitSupplementData': ({ customer, fields }) => {
      const application = findApplication(customer, fields);
      const caseNumber = fields.text('caseNo');
      // The case number has to be one that this application was asked for. Once a check has been
      // accepted, supplements is empty, so sending the same number again is refused below.
      const isAskedFor = application.supplements.some((one) => one.caseNumber === caseNumber);
      if (!isAskedFor || fields.list('supplementedDataList').length === 0) {
        throw new Refusal(10060020, {
          en: 'The application does not wait for this check.',
          zh: '该申请无需此项验证。',
        });
      }
      application.supplements = [];
      // waitsForIssuer in decide.ts accepts only 0 and 1; left at 3, the application would ignore
      // any later decision.
      application.state = 1;
    },
  },
};

/**
 * Searches the customer's own applications alone, so another customer's number is refused just
 * like one that doesn't exist.
 */
function findApplication(customer: Customer, fields: Fields) {
  const number = fields.text('channelApplyNo');
  const application = applicationsOf(customer).find((candidate) => candidate.number === number);
  if (application) return application;
  throw new Refusal(10060010, { en: 'The application does not exist.', zh: '该申请不存在。' });
}
