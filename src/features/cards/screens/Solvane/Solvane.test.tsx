/*
 * Opens the services screen, answers its list with a single service and taps it, then checks where
 * the tap led. The ways out are replaced by mocks: the in-app browser, the phone's own handling of
 * addresses and the form post to the partner. The requests to the app server go through the test
 * server. What varies between the tests is the set of links in the service and the card in the
 * store.
 */
import { screen } from '@testing-library/react-native';
import axios, { AxiosError } from 'axios';
import { appStore } from '@/engine/store/appStore';
import { creditCardSlice, withBalanceView } from '@/engine/store/slices/creditCardSlice';
import { openAddress } from '@/platform/links';
import { frontRoute, openScreen } from '@/testing/openScreen';
import { prepareScreenTests } from '@/testing/prepareScreenTests';
import { press } from '@/testing/userActions';

// Only the way out of the app is replaced, the other exports of the module stay real.
jest.mock('@/platform/links', () => ({
  ...jest.requireActual('@/platform/links'),
  openAddress: jest.fn(async () => {}),
}));
jest.mock('@/platform/inAppBrowser', () => ({
  // Says that a browser is there, so that a browser link ends in the mock below.
  hasInAppBrowser: async () => true,
  openInAppBrowser: jest.fn(async () => 'opened'),
}));
const { openInAppBrowser } = jest.requireMock('@/platform/inAppBrowser');

const { answer, refuse } = prepareScreenTests();

const ENCRYPT = '/querySecurityCardNumber';
const PARTNER = 'https://partner.example/masterCardSolvane';

/**
 * Renewed before each test, so a partner that fails in one test answers again in the next.
 */
let postForm: jest.SpyInstance;
beforeEach(() => {
  jest.mocked(openAddress).mockClear();
  openInAppBrowser.mockClear();
  postForm = jest.spyOn(axios, 'post').mockResolvedValue({ data: '<p>Welcome</p>' });
});

/**
 * The request for the list must be answered before the tap, as there is no card to press until
 * then.
 */
async function tapService(links: object) {
  await openScreen('Solvane');
  const page = { records: [{ title: 'Lounges', introduce: 'Rest a while', ...links }] };
  expect(await answer('/applist/page', page)).toEqual({ productCode: 'SOL001' });
  await press('Lounges');
}

/**
 * Puts one card into the store, replacing the list. The product number decides whether it counts
 * as the premium card.
 */
function holdCard(cardProductNo: string) {
  const own = { customerCardInfoId: 1, cardNo: 'no-1', cardProductName: '', dispalyCardNo2: '' };
  const list = [withBalanceView({ ...own, cardProductNo })];
  appStore.dispatch(creditCardSlice.actions.setCreditCardList(list));
}

/**
 * Has all four kinds of link, so a test can take away the first and see the next one win.
 */
const everyLink = {
  h5LinkBrowser: 'https://a.example/browser',
  h5Link: 'https://a.example/page',
  androidLink: 'app://service',
  telNo: '+6561234567',
};

it('opens a service by the first link that it has', async () => {
  await tapService(everyLink);
  expect(openInAppBrowser).toHaveBeenCalledWith(everyLink.h5LinkBrowser, '#1740FF');
  expect(openAddress).not.toHaveBeenCalled();
  expect(frontRoute()?.name).toBe('Solvane');
});

it('opens a page, an application or the dialler', async () => {
  await tapService({ ...everyLink, h5LinkBrowser: null });
  expect(frontRoute()).toMatchObject({ name: 'WebviewPage', params: { url: everyLink.h5Link } });
});

// In the first row the application goes before the telephone number, and the second row shows the
// prefix that the number gets.
it.each([
  [{ androidLink: 'app://service', telNo: '1' }, 'app://service'],
  [{ telNo: '+6561234567' }, 'tel:+6561234567'],
])('hands %j to the phone', async (links, address) => {
  await tapService(links);
  expect(openAddress).toHaveBeenCalledWith(address);
});

// The form goes to the bare address, while the web view is given the whole link along with the
// HTML that was fetched.
it("fetches the partner's page with the encrypted number, and without the link's query", async () => {
  holdCard('SOL001');
  const link = `${PARTNER}?service=lounge`;
  await tapService({ h5Link: link });
  expect(await answer(ENCRYPT, 'secret')).toEqual({ cardNo: 'no-1' });
  expect(postForm).toHaveBeenCalledWith(PARTNER, expect.any(FormData), expect.anything());
  expect(frontRoute()).toMatchObject({
    name: 'WebviewPage',
    params: { url: link, domtree: '<p>Welcome</p>', html: true },
  });
});

// The search for the card comes first, so there is neither a request for the encrypted number nor
// a form.
it('tells who has no premium card', async () => {
  holdCard('MST001');
  await tapService({ h5Link: PARTNER });
  screen.getByText('未找到该卡片');
  expect(postForm).not.toHaveBeenCalled();
});

// A refusal shows the server's own message. An empty number raises an error without a message,
// which is told by the general text.
it('asks the partner for nothing without the encrypted number', async () => {
  holdCard('SOL001');
  await tapService({ h5Link: PARTNER });
  await refuse(ENCRYPT, { code: 9, msg: 'Not now' });
  screen.getByText('Not now');
  await press('Lounges');
  await answer(ENCRYPT, '');
  screen.getByText('Loading failed, please try again.');
  expect(postForm).not.toHaveBeenCalled();
});

// The preparations are functions because the table is built before `beforeEach` has set the spy.
// They run inside the test and replace its default answer.
it.each([
  ['no page', () => postForm.mockResolvedValue({ data: '' }), 'Loading failed, please try again.'],
  ['a failure', () => postForm.mockRejectedValue(new AxiosError('Network Error')), 'Network Error'],
])('tells of %s from the partner', async (_, prepare, message) => {
  prepare();
  holdCard('SOL001');
  await tapService({ h5Link: PARTNER });
  await answer(ENCRYPT, 'secret');
  screen.getByText(message);
  // After a failure the customer stays where the service can be tapped again.
  expect(frontRoute()?.name).toBe('Solvane');
});
