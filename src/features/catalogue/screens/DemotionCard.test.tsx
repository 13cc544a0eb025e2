/*
 * Follows the page shown after an application was submitted, with the real store and navigation
 * and the server answered by hand. Tests prepare the application in the store before opening the
 * page, because it keeps the state it finds at that moment. They then walk through the offer, the
 * saving, the second submission and the links that end a sign-on.
 */
import { act, screen } from '@testing-library/react-native';
import { replaceScreen, routePush } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';
import {
  APPLICATION_TYPE,
  cardApplyProcessSlice,
} from '@/engine/store/slices/cardApplyProcessSlice';
import { getInitialAddress, onAddress } from '@/platform/links';
import { claimCallback } from '@/services/sign-on/signOnCallbacks';
import { frontRoute, openRoutes, openScreen } from '@/testing/openScreen';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { goBack, press } from '@/testing/userActions';

// Nothing of the real module remains. `onAddress` returns an empty unsubscribe function, and its
// mock keeps the listener, which the last test calls to deliver links.
jest.mock('@/platform/links', () => ({
  getInitialAddress: jest.fn(async () => null),
  onAddress: jest.fn(() => () => {}),
}));

const { answer, refuse, server } = prepareScreenTests();
const { setApplicationType, setChannelApplyNo, setJumioApplyNo, setJumioInfo } =
  cardApplyProcessSlice.actions;

/**
 * Runs from the bottom of the stack to the front, so the last name is the screen in view.
 */
const routeNames = () => openRoutes().map(({ name }) => name);

const OFFERS = '/querySpareApplyCard';
const SAVE = '/saveSpareApplyCard';
const SUBMIT = '/sumbitApplication/v5';
const spareCards = [
  { productId: 49, channelCreditCardId: 28, channelCardName: 'Lite' },
  { productId: 50, channelCreditCardId: 29, channelCardName: 'Lite Plus' },
];

it('says that the application was submitted, whatever becomes of the offer', async () => {
  await openScreen('DemotionCard');
  screen.getByText('Application has been successfully submitted');
  // While the offer is unknown there is no button yet; it comes with the refusal.
  expect(screen.queryByText('Back to Dashboard')).toBeNull();
  await refuse(OFFERS);
  screen.getByText('Application has been successfully submitted');
  screen.getByText('Back to Dashboard');
});

it('leaves no identity check on the way back that would look due', async () => {
  // The third argument lays these routes beneath the page. The check among them has to go.
  await openScreen('DemotionCard', undefined, [
    { name: 'TabBar' },
    { name: 'ApplyIDVerification' },
  ]);
  expect(routeNames()).toEqual(['TabBar', 'DemotionCard']);
});

it('leaves the check for another card, which was opened before the answer came', async () => {
  await openScreen('DemotionCard');
  const { key = '' } = frontRoute() ?? {};
  act(() => routePush('ApplyIDVerification'));
  // Puts a new page in the place of the first, under a check that was opened meanwhile. Checks
  // beneath the page are dropped; this one lies above it and must stay.
  act(() => replaceScreen(key, 'DemotionCard'));
  await pass();
  expect(routeNames()).toEqual(['TabBar', 'DemotionCard', 'ApplyIDVerification']);
});

it('saves a spare card once, though the application has to be handed in again', async () => {
  appStore.dispatch(setApplicationType(APPLICATION_TYPE.JUMIO));
  appStore.dispatch(setJumioApplyNo('J1'));
  appStore.dispatch(setJumioInfo({ accountId: 'I1', workflowExecutionId: 'W1' }));
  await openScreen('DemotionCard');
  await answer(OFFERS, spareCards);
  await press('Lite Plus');
  await press('Add to My Application');
  expect(await answer(SAVE, true)).toEqual({
    cardAndProductList: [{ productId: 50, channelCreditCardId: 29 }],
    channelApplyNo: 'J1',
  });
  // The card is saved but the submission fails. The second press must therefore skip the saving
  // and repeat the submission alone.
  await refuse(SUBMIT);
  await press('Add to My Application');
  expect(server.callsTo(SAVE)).toHaveLength(1);
  expect(await answer(SUBMIT)).toMatchObject({
    channelApplyNo: 'J1',
    jumioAccountId: 'I1',
    jumioWorkflowExecutionId: 'W1',
  });
  expect(frontRoute()).toMatchObject({ name: 'ResultPage', params: { status: 'success' } });
  // The result page has replaced this one, whose unmount clears the application.
  expect(appStore.getState().cardApply.jumioApplyNo).toBeUndefined();
});

it('hands the application in again though the applicant has left the page', async () => {
  appStore.dispatch(setApplicationType(APPLICATION_TYPE.JUMIO));
  appStore.dispatch(setJumioApplyNo('J1'));
  await openScreen('DemotionCard');
  await answer(OFFERS, spareCards);
  await press('Add to My Application');
  // Leaving clears the store while the saving is still under way. The submission must still carry
  // 'J1', which the page kept from the time it was opened.
  await goBack();
  await answer(SAVE, true);
  expect(await answer(SUBMIT)).toMatchObject({ channelApplyNo: 'J1' });
  // The late answer must not bring a result page over the screen the applicant went to.
  expect(frontRoute()?.name).toBe('TabBar');
});

it('goes on with the number of the first save where the check had told none', async () => {
  appStore.dispatch(setApplicationType(APPLICATION_TYPE.JUMIO));
  // With no number from the check, both requests fall back on 'A1'.
  appStore.dispatch(setJumioApplyNo(undefined));
  appStore.dispatch(setChannelApplyNo('A1'));
  await openScreen('DemotionCard');
  await answer(OFFERS, spareCards);
  await press('Add to My Application');
  expect(await answer(SAVE, true)).toMatchObject({ channelApplyNo: 'A1' });
  expect(await answer(SUBMIT)).toMatchObject({ channelApplyNo: 'A1' });
});

it('adds the first offer to its own application by form, and ends the journey on the way out', async () => {
  appStore.dispatch(setApplicationType(APPLICATION_TYPE.MANUAL));
  appStore.dispatch(setChannelApplyNo('A1'));
  await openScreen('DemotionCard');
  await answer(OFFERS, spareCards);
  // Begun above the page, and left again.
  appStore.dispatch(setChannelApplyNo('A2'));
  await press('Add to My Application');
  // Still 'A1': the page goes by the application it was opened with, not by the 'A2' set later.
  expect(await answer(SAVE, null)).toMatchObject({ channelApplyNo: 'A1' });
  // An answer of null, unlike true, does not lead straight to the result page.
  expect(frontRoute()?.name).toBe('DemotionCard');
  await goBack();
  expect(appStore.getState().cardApply.channelApplyNo).toBe('');
});

it('leads to the form of a sign-on that ends now, and to none by an old link', async () => {
  // The link the app was launched with must not open the form, even after the full delay.
  jest.mocked(getInitialAddress).mockResolvedValue('tamrix://callback?code=LAUNCH');
  await openScreen('DemotionCard');
  await pass(1000);
  expect(frontRoute()?.name).toBe('DemotionCard');

  // Calls the listener that was registered last, as the platform would for an incoming link.
  const hear = (address: string) => act(() => jest.mocked(onAddress).mock.lastCall?.[0](address));
  // Marks the code as taken, so that the last link of the loop counts as used.
  claimCallback({ skey: '', code: 'USED' });
  // In turn: no code, another target, an escape that cannot be decoded, and a code already
  // claimed. None may open the form.
  for (const other of [
    'tamrix://callback?',
    'tamrix://home?code=1',
    'tamrix://callback?a=%E0',
    'tamrix://callback?code=USED',
  ]) {
    hear(other);
    await pass(1000);
    expect(frontRoute()?.name).toBe('DemotionCard');
  }
  hear('tamrix://callback?code=NEW&state=1');
  // The form opens 1000 ms after the link and not sooner: 999 leave the page in front, one more
  // opens the form.
  await pass(999);
  expect(frontRoute()?.name).toBe('DemotionCard');
  await pass(1);
  const params = { skey: '', code: 'NEW', state: '1' };
  expect(frontRoute()).toMatchObject({ name: 'MyInfoForm', params });
});
