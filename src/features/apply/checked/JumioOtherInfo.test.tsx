/*
 * Tests that for a lite product the step saves twice in a row, its own fields as step 3 and then
 * the proof of address as step 4, the latter only if the applicant is still there. The setup fills
 * the store, jumps to the step and presses Next, so both tests begin with the first save waiting
 * for its answer.
 */
import { act, screen } from '@testing-library/react-native';
import { option } from '@/engine/dictionary/dictionaryEntries';
import { setDict } from '@/engine/dictionary/dictStateSlice';
import { ENV } from '@/engine/environment/env';
import { appStore } from '@/engine/store/appStore';
import { cardApplyProcessSlice } from '@/engine/store/slices/cardApplyProcessSlice';
import { userSlice } from '@/engine/store/slices/userSlice';
import { openScreen } from '@/testing/openScreen';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { press } from '@/testing/userActions';
import { getApplyStepRegistration } from '../offers/applyStepJump';

const { answer, server } = prepareScreenTests();
const { actions } = cardApplyProcessSlice;
const SAVE = '/saveApplication/jumio';

const lists = [
  'JOB_SENIORITY_LIST',
  'PURPOSE_OF_ACCOUNT_LIST',
  'SOURCE_OF_FUNDS_LIST',
  'SOURCE_OF_FUNDS_COUNTRY_LIST',
  'SOURCE_OF_WEALTH_LIST',
];

/** On the step with everything filled in, for a product without a step for documents. */
beforeEach(async () => {
  ENV.appMode = 'uat';
  const { dispatch } = appStore;
  const offered = [option('1', 'One')];
  const tables = ['JOB_INDUSTRY', 'PROFESSION', ...lists];
  // Every table gets the same single entry, which makes "1" a valid choice wherever the draft
  // below uses it.
  dispatch(setDict(Object.fromEntries(tables.map((table) => [table, offered]))));
  dispatch(userSlice.actions.updateLoginStatus(true));
  dispatch(actions.clearApplication());
  const product = { productId: 1, channelCreditCardId: 1, tenRovuvFlag: true };
  dispatch(actions.setAppliedRovuv([{ ...product, productList: [product] }]));
  dispatch(actions.setChannelApplyNo('A1'));
  // This id has to turn up again as addressProofFiles in the second save.
  dispatch(actions.setOcrInfoData({ ocrAttachedImage: 'F9' }));
  // Next is pressed without any typing, so the form has to be complete from this draft.
  dispatch(
    actions.setApplayCardDraftDataJumio({
      companyName: 'WORKS',
      jobIndustry: '1',
      profession: '1',
      serviceYears: '3',
      serviceMonths: '0',
      incomeYear: '100029',
      jobSeniorityList: ['1'],
      purposeOfAccountList: ['1'],
      sourceOfFundsList: ['1'],
      sourceOfFundsCountryList: ['1'],
      sourceOfWealthList: ['1'],
    }),
  );
  await openScreen('ApplyCardJumio');
  // Works only once the screen is open; without a registration the optional call would skip the
  // jump silently.
  act(() => getApplyStepRegistration()?.jump('JumioOtherInfo'));
  await pass();
  await press('Next');
});

it('hands in the proof of address with the step, and then goes on to the card', async () => {
  expect(await answer(SAVE)).toMatchObject({ stepNo: 3, incomeYear: '100029' });
  expect(await answer(SAVE)).toMatchObject({ stepNo: 4, addressProofFiles: ['F9'] });
  screen.getByText('Embossed Name on Card');
});

// Back is pressed while the first save is unanswered. When its answer comes, saveProof finds the
// step closed and returns before the second save.
it('hands in nothing more once the step was left', async () => {
  await press('Back');
  await answer(SAVE);
  expect(server.callsTo(SAVE)).toHaveLength(1);
});
