/*
 * Drives the catalogue screen against the real store. A test first dispatches what the application
 * already holds, then opens the screen, answers its list request by hand and presses what a
 * customer would. `answer` gives back what was asked, so the request and what follows from its
 * answer are checked in one line.
 */
import { screen } from '@testing-library/react-native';
import { appConfigCache } from '@/engine/configuration/appConfigCache';
import { EXTERNAL_URLS } from '@/engine/environment/externalUrls';
import { appStore } from '@/engine/store/appStore';
import {
  APPLICATION_TYPE,
  cardApplyProcessSlice,
} from '@/engine/store/slices/cardApplyProcessSlice';
import { reportedCalls } from '@/platform/analytics';
import { openAddress } from '@/platform/links';
import { frontRoute, openScreen } from '@/testing/openScreen';
import { prepareScreenTests } from '@/testing/prepareScreenTests';
import { goBack, press } from '@/testing/userActions';

// The rest of the module stays real; `openAddress` alone is replaced, so that a press can be
// checked without leaving the app.
jest.mock('@/platform/links', () => ({
  ...jest.requireActual('@/platform/links'),
  openAddress: jest.fn(async () => {}),
}));

const { answer } = prepareScreenTests();
const {
  setApplicationType,
  setChannelApplyNo,
  setIsECM,
  setPassthrough,
  setScanCodeData,
  setScanCodeOrgData,
} = cardApplyProcessSlice.actions;

const LIST = '/queryRovuvList/v5';
/**
 * The name serves as the id too, and the product code is the name with a 1 behind it: 'Travel'
 * gives 'Travel1'. `fields` comes last and can override the rest.
 */
const entry = (channelCardName: string, fields: object = {}) => ({
  channelCardName,
  channelCreditCardId: channelCardName,
  productList: [{ productId: 12, productCode: `${channelCardName}1` }],
  ...fields,
});

beforeEach(() => {
  appStore.dispatch(setApplicationType(APPLICATION_TYPE.MANUAL));
  appStore.dispatch(setIsECM(false));
});

it('asks for what the caller, the scanned code and one filter say', async () => {
  // The 9 must lose against the type in the store, while `campaign` passes through unchanged.
  appStore.dispatch(setPassthrough({ campaign: 'C', applicationType: 9 }));
  appStore.dispatch(setScanCodeData({ scanType: 2, agentCode: 'A1' }));
  appStore.dispatch(setScanCodeOrgData('scanned'));
  await openScreen('ApplyCard');
  const asked = {
    campaign: 'C',
    applicationType: APPLICATION_TYPE.MANUAL,
    recommenderCode: 'scanned',
    inviteType: 2,
  };
  expect(await answer(LIST, [entry('Travel')])).toEqual(asked);

  await press('Benefits');
  await press('Dining');
  await press('Confirm');
  // The former list is gone as soon as the filter is confirmed, before the new answer.
  expect(screen.queryByText('Travel')).toBeNull();
  expect(await answer(LIST, [])).toEqual({ ...asked, cardFollowingBenefits: 'Dining' });
  screen.getByText('No Cards');

  await press('Network');
  await press('Mastercard');
  await press('Confirm');
  // The second filter replaces the first: 'Dining' is no longer asked for.
  expect(await answer(LIST, [entry('Travel')])).toEqual({ ...asked, cardIssuer: '4' });
  // Three lists were answered but two views are expected, since the empty one adds none.
  const views = reportedCalls.filter(({ values }) => values[0] === 'page_view');
  expect(views.map(({ values }) => Object(values[1]).visible_card_list)).toEqual([
    'Travel1',
    'Travel1',
  ]);
});

it('applies at once for a card that is applied for alone, and forgets the last application', async () => {
  appStore.dispatch(setChannelApplyNo('A1'));
  await openScreen('ApplyCard');
  await answer(LIST, [entry('Pirel', { recommend: 0 })]);
  await press('Apply Now');
  expect(frontRoute()?.name).toBe('ApplyCardManual');
  await goBack();
  // The flag changes while the screen is open, and the next press must already follow it.
  appStore.dispatch(setIsECM(true));
  await press('Apply Now');
  expect(frontRoute()?.name).toBe('ApplyCardECM');
  expect(appStore.getState().cardApply).toMatchObject({
    channelApplyNo: '',
    appliedRovuvFlat: [{ productId: 12, channelCreditCardId: 'Pirel', cardFaceCode: '' }],
  });
});

it('says that another card is applied for elsewhere, and leaves the application alone', async () => {
  appConfigCache.update({ showZenthe: 1 });
  appStore.dispatch(setChannelApplyNo('A1'));
  await openScreen('ApplyCard');
  await answer(LIST, [entry('Pirel', { suggestFlag: 2 }), entry('Travel', { suggestFlag: 1 })]);
  expect(screen.queryByText('Pirel')).toBeNull();
  await press('Zenthe Card');
  expect(openAddress).toHaveBeenCalledWith(EXTERNAL_URLS.thirdParty.velkCardSignup);
  // Opening the outside address must not clear the number, as applying for a card here does.
  expect(appStore.getState().cardApply.channelApplyNo).toBe('A1');
});
