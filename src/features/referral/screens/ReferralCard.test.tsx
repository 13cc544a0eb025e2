/*
 * Checks that the referral card obtains the account number first and then asks for the code with
 * that number.
 */
import { openScreen } from '@/testing/openScreen';
import { prepareScreenTests } from '@/testing/prepareScreenTests';

const { server } = prepareScreenTests();

it('asks for a code of the account, however early it opens', async () => {
  // The answer is prepared before the screen opens, because its first load depends on it.
  server.when('/accountBasicInfos', (call) => call.answer({ sgd: { cardNumber: '8800' } }));
  await openScreen('ReferralCard');
  expect(server.lastCallTo('/generateVaQR')?.body).toEqual({
    repaymentCardNo: '8800',
    repaymentAmount: '203',
  });
});
