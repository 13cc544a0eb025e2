/*
 * Drives the documents step through the real form screen, with each server request answered or
 * refused by hand. A test opens the form, jumps to the step, answers the query and then checks
 * what is shown or what the save sends. The store outlives a single test, so its application and
 * draft are reset before each one.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { appConfigCache } from '@/engine/configuration/appConfigCache';
import { ENV } from '@/engine/environment/env';
import { appStore } from '@/engine/store/appStore';
import { cardApplyProcessSlice } from '@/engine/store/slices/cardApplyProcessSlice';
import { userSlice } from '@/engine/store/slices/userSlice';
import { pickDocument } from '@/platform/documentPicker';
import { openScreen } from '@/testing/openScreen';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { press } from '@/testing/userActions';
import { getApplyStepRegistration } from '../offers/applyStepJump';

jest.mock('@/platform/documentPicker', () => ({ pickDocument: jest.fn() }));
jest.mock('@/platform/fileDigest', () => ({ fileDigest: async () => 'digest' }));
// The rest of the module stays real. With the put answered here and the digest fixed above, an
// upload leaves just its server requests for a test to answer.
jest.mock('@/platform/fileSystem', () => ({
  ...jest.requireActual('@/platform/fileSystem'),
  discardFile: jest.fn(),
  putFile: async () => ({ status: 200 }),
}));

/**
 * answer settles a waiting request and gives back the body that was sent, which is how the tests
 * look into a save.
 */
const { answer, refuse } = prepareScreenTests();
const { actions } = cardApplyProcessSlice;
const QUERY = '/queryApplicationbyStep/v4';
const SAVE = '/saveApplication/manual/v2';

/**
 * attachedImage is the id that a save sends; the name is what the applicant sees.
 */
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

/**
 * The form must be open by now: without a registration the optional call does nothing, and the
 * step never appears.
 */
async function showDocuments(): Promise<void> {
  act(() => getApplyStepRegistration()?.jump('ManualUpload'));
  await pass();
}

// A refused query and an empty answer both keep Next away. The third answer opens the step: its
// null entry is dropped, so the income proof is saved as ['F7'], and a kind without files as [].
it('shows the documents from before and sends them along, and saves nothing without them', async () => {
  const passport = { ...payslip, attachedImage: 'F1' };
  await openScreen('ApplyCardManual');
  await showDocuments();
  await refuse(QUERY);
  expect(screen.queryByText('Next')).toBeNull();
  await press('Retry');
  await answer(QUERY);
  expect(screen.queryByText('Next')).toBeNull();
  await press('Retry');
  await answer(QUERY, {
    incomeProofFiles: [null, payslip],
    passportFiles: [passport],
  });
  screen.getByLabelText(/pay.pdf/);
  await press('Next');
  expect(await answer(SAVE)).toMatchObject({
    stepNo: 4,
    incomeProofFiles: ['F7'],
    passportFiles: ['F1'],
    otherDetailsFiles: [],
    addressProofFiles: [null],
  });
});

// Draft and server both begin with the file. The server still returns it on the second visit, so
// the empty list in the save shows that the draft's deletion wins.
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

// The rows differ in when the upload is answered: while the applicant is already back at the
// documents, or while they are still away.
test.each([
  ['after', showDocuments],
  ['before', async () => {}],
])(
  'a document that arrives once the applicant has gone back, and %s they come again, is there',
  async (_, comeEarly) => {
    // The mocked picker returns nothing until it is told to. 20,000 bytes stay well below the 10MB
    // that the field announces.
    jest.mocked(pickDocument).mockResolvedValue({
      uri: 'file:///pay.pdf',
      name: 'pay.pdf',
      size: 20_000,
      mimeType: 'application/pdf',
    });
    await openScreen('ApplyCardManual');
    await showDocuments();
    await answer(QUERY, { age: 30, profession: '1001' });
    await press(/10MB Max/);
    await press('Upload PDF');
    await press('Back');
    await comeEarly();
    await answer('/fileUpload', payslip);
    await answer('/fileSelect', payslip);
    await showDocuments();
    // This answer names no files either, so the one that is shown and saved can only have been
    // kept by the app.
    await answer(QUERY, { age: 30, profession: '1001' });
    screen.getByLabelText(/pay.pdf/);
    await press('Next');
    expect(await answer(SAVE)).toMatchObject({ incomeProofFiles: ['F7'] });
  },
);

// Counting with queryAllByText lets zero pass, where getByText would throw. Proof of Income is
// looked up first, so that a zero can't come from a step that hasn't rendered.
it.each([
  [{ age: 17 }, 'Parental Consent', 1],
  [{ age: 21 }, 'Parental Consent', 0],
  [{ residentialStatus: 'A' }, 'Passport', 1],
  [{ residentialStatus: 'P' }, 'Passport', 0],
])('asks an applicant with %j for “%s”: %i', async (applicant, document, count) => {
  appConfigCache.update({ openManualST: 1 });
  await openScreen('ApplyCardManual');
  await showDocuments();
  await answer(QUERY, applicant);
  screen.getByText('Proof of Income');
  expect(screen.queryAllByText(document)).toHaveLength(count);
});

// The draft says 1191 and the query says 1001. No student papers appear, so the answer decides and
// not the draft.
it('asks for a student’s papers by the occupation that is saved, not by one that was only looked at', async () => {
  appStore.dispatch(actions.setApplayCardDraftData({ profession: '1191' }));
  await openScreen('ApplyCardManual');
  await showDocuments();
  await answer(QUERY, { profession: '1001' });
  screen.getByText('Proof of Income');
  expect(screen.queryByText(/Student/)).toBeNull();
});
