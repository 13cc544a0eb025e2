/*
 * Exercises the two screens on which an applicant chooses how to apply, `ApplyAllKidsRovuv` and
 * `ApplyEntrySelect`. Each test prepares the shared `cardApply` state, opens a screen, presses a
 * method and checks the route and what the journey has kept.
 */
import { appStore } from '@/engine/store/appStore';
import {
  APPLICATION_TYPE,
  cardApplyProcessSlice,
} from '@/engine/store/slices/cardApplyProcessSlice';
import { frontRoute, openScreen } from '@/testing/openScreen';
import { prepareScreenTests } from '@/testing/prepareScreenTests';
import { goBack, press } from '@/testing/userActions';

const { answer, refuse } = prepareScreenTests();
const { actions } = cardApplyProcessSlice;
const { dispatch } = appStore;

const journey = () => appStore.getState().cardApply;
const actionUrl = 'https://a.example/card-detail';

// Starts each test as a newcomer without a scan or a draft; tests for cardholders set `isECM`
// themselves.
beforeEach(() => {
  dispatch(actions.clearApplayCardDraftData());
  dispatch(actions.setIsECM(false));
  dispatch(actions.setIsScan(false));
});

// The detail page needs both an arrival from the scanner and an `actionUrl`. If either is missing,
// the same press leads to `ApplyCard`.
it.each([
  ['ScanCodePage', { appRoute: 'ApplyCardDetail', actionUrl }, 'ApplyCardDetail'],
  ['ScanCodePage', { appRoute: 'ApplyCardDetail' }, 'ApplyCard'],
  [undefined, { appRoute: 'ApplyCardDetail', actionUrl }, 'ApplyCard'],
])('a newcomer from %s with the code %j goes on to %s', async (fromPath, code, route) => {
  dispatch(actions.setScanCodeData(code));
  await openScreen('ApplyAllKidsRovuv', { fromPath });
  expect(journey().isScan).toBe(fromPath !== undefined);
  await press('Apply Now');
  expect(frontRoute()?.name).toBe(route);
  expect(journey().applicationType).toBe(APPLICATION_TYPE.JUMIO);
});

it('takes a cardholder straight to the chosen form, and lets go of what it brought along', async () => {
  dispatch(actions.setIsECM(true));
  dispatch(actions.setApplyExtraParms({ staff_id: 'S1' }));
  await openScreen('ApplyAllKidsRovuv', { passthrough: { campaign: 'C' } });
  expect(journey().passthrough).toEqual({ campaign: 'C' });
  await press('Apply Manually');
  expect(frontRoute()?.name).toBe('ApplyCardManual');
  await goBack();
  // The first step back leaves the form, the second leaves the choice itself, after which the
  // campaign and `staff_id` are cleared.
  await goBack();
  expect(journey()).toMatchObject({ passthrough: undefined, applyExtraParms: undefined });
});

it('goes on with the application that was left last, but not with its files', async () => {
  await openScreen('ApplyEntrySelect');
  await press('Apply Manually');
  // A refusal keeps the applicant here, and the same button can be pressed again.
  await refuse('/queryLastestApplication');
  expect(frontRoute()?.name).toBe('ApplyEntrySelect');

  await press('Apply Manually');
  await answer('/queryLastestApplication', { channelApplyNo: 'A1' });
  const saved = { email: 'a@b.example', passportFiles: ['F'], preCreditLimit: 0 };
  expect(await answer('/queryApplicationbyStep/v4', saved)).toMatchObject({
    channelApplyNo: 'A1',
    myinfoApplyNo: '',
    applicationType: 3,
  });
  expect(frontRoute()?.name).toBe('ApplyCardManual');
  // `passportFiles` is left out of the draft, while a limit of 0 is kept although it is falsy.
  expect(journey().applayCardDraftData).toEqual({ email: 'a@b.example', preCreditLimit: 0 });
});
