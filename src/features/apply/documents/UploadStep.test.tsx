import { act, fireEvent, screen } from '@testing-library/react-native';
import { ENV } from '@/engine/environment/env';
import { appStore } from '@/engine/store/appStore';
import { cardApplyProcessSlice } from '@/engine/store/slices/cardApplyProcessSlice';
import { userSlice } from '@/engine/store/slices/userSlice';
import { openScreen } from '@/testing/openScreen';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { press } from '@/testing/userActions';
import { getApplyStepRegistration } from '../offers/applyStepJump';

const { answer, refuse } = prepareScreenTests();
const { actions } = cardApplyProcessSlice;
const QUERY = '/queryApplicationbyStep/v4';
const SAVE = '/saveApplication/manual/v2';

const payslip = { attachedName: 'pay.pdf', attachedImage: 'F7', imageTempUrl: 'https://files/7' };

beforeEach(() => {
  ENV.appMode = 'uat';
  const { dispatch } = appStore;
  dispatch(userSlice.actions.updateLoginStatus(true));
  dispatch(actions.clearApplication());
  dispatch(actions.clearApplayCardDraftData());
  dispatch(actions.setChannelApplyNo('A1'));
  dispatch(actions.setAppliedRovuv([{ productId: 1, channelCreditCardId: 1 }]));
});

async function showDocuments(): Promise<void> {
  act(() => getApplyStepRegistration()?.jump('ManualUpload'));
  await pass();
}

test.each([
  ['the server holds documents from before', { incomeProofFiles: [payslip], passportFiles: [] }],
  ['the server could not be asked', undefined],
])('saves no empty list over documents: %s', async (_, saved) => {
  await openScreen('ApplyCardManual');
  await showDocuments();
  if (saved) await answer(QUERY, saved);
  else await refuse(QUERY);
  await press('Next');

  const body = await answer(SAVE);
  expect(body).toMatchObject({ stepNo: 4 });
  expect(body).not.toHaveProperty('incomeProofFiles');
  expect('passportFiles' in body).toBe(saved !== undefined);
});

it('takes away what the applicant has deleted, also after a look at another step', async () => {
  appStore.dispatch(actions.setApplayCardDraftData({ incomeProofFiles: [payslip] }));
  await openScreen('ApplyCardManual');
  await showDocuments();
  await answer(QUERY, { incomeProofFiles: [payslip] });
  fireEvent.press(screen.getByLabelText(/pay.pdf/));
  await press('Back');
  await showDocuments();
  await answer(QUERY, { incomeProofFiles: [payslip] });
  await press('Next');
  expect(await answer(SAVE)).toMatchObject({ incomeProofFiles: [] });
});
