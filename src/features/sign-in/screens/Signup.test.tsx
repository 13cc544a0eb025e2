/*
 * Checks that the privacy link on the sign-up screen opens a single web page for two quick taps,
 * at the address from the server or, failing that, at the built-in one.
 */
import { clearAgreementList } from '@/engine/agreements/agreementList';
import { EXTERNAL_URLS } from '@/engine/environment/externalUrls';
import { frontRoute, openRoutes, openScreen } from '@/testing/openScreen';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { press } from '@/testing/userActions';

jest.mock('@/platform/network', () => ({
  isConnected: async () => true,
  // The inner function stands for the unsubscribe, which useRegisterAgreements hands to React as
  // the cleanup of its effect.
  onReconnected: () => () => {},
}));

const { answer } = prepareScreenTests();

beforeEach(clearAgreementList);

const LIST = '/agreement/privacy/list';
const list = [{ agreementType: 'PRIVACY', policyUrl: 'https://velk.example/new' }];

// The second row never answers the list request, so the address has to come from EXTERNAL_URLS.
it.each([
  ['the newest privacy policy', () => answer(LIST, list), 'https://velk.example/new'],
  ['the usual one when the server takes long', () => pass(2000), EXTERNAL_URLS.legal.privacyPolicy],
])('opens %s, once for two taps', async (_, wait, url) => {
  await openScreen('SignUp');
  await press('Privacy Policy');
  await press('Privacy Policy');
  await wait();
  expect(openRoutes().map(({ name }) => name)).toEqual(['TabBar', 'SignUp', 'WebviewPage']);
  expect(frontRoute()?.params).toEqual({ url });
});
