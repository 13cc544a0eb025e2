/*
 * Tests the dialog for a new privacy policy on the home page, against a server whose replies each
 * test gives by hand. One test refuses the consent and then accepts it; the other leaves for the
 * full text and comes back, first without agreeing and then with it.
 */
import { screen } from '@testing-library/react-native';
import {
  clearAgreementCachesOnLogout,
  markAgreedInSession,
} from '@/engine/agreements/agreementUpdate';
import { TokenService } from '@/engine/session/TokenService';
import { appStore } from '@/engine/store/appStore';
import { forgetCustomer } from '@/engine/store/forgetCustomer';
import { userSlice } from '@/engine/store/slices/userSlice';
import { frontRoute, openScreen } from '@/testing/openScreen';
import { pass } from '@/testing/pass';
import { prepareScreenTests } from '@/testing/prepareScreenTests';
import { goBack, press } from '@/testing/userActions';

const consent = '/card/apply/agreement/petrane/consent';
const cardList = '/velk-service-user/customer/card/collect/queryList/v5';
const title = 'Privacy Policy Update';

const { answer, refuse, server } = prepareScreenTests();

// The agreement caches and the store are shared by the tests, so what one test agreed to would
// keep the dialog from the next. Clearing comes before signing in, or it would undo the login.
beforeEach(async () => {
  clearAgreementCachesOnLogout();
  appStore.dispatch(forgetCustomer());
  await TokenService.getInstance().setToken('token');
  appStore.dispatch(userSlice.actions.updateLoginStatus(true));
});

/** Signs in to a home that asks to agree to a new policy. */
async function openHome() {
  // No navigation ends the wait for data here: the page opens first, and then its requests are
  // answered one after the other.
  await openScreen('TabBar', { screen: 'Home' }, []);
  await answer(cardList, { cardList: [] });
  const agreement = { agreementId: 'p2', agreementType: 'PRIVACY', agreementVersion: '2' };
  const policyUrl = 'https://example.com/policy?from=app';
  await answer('/agreement/privacy/list', [{ ...agreement, policyUrl }]);
  await answer('/popupDecision', { ...agreement, policyUrl, shouldDisplay: true });
}

/**
 * Counts requests, not successes, so a refused one is included. Object() lets a call without a
 * body pass as no match instead of throwing.
 */
const agreedConsents = () =>
  server.callsTo(consent).filter(({ body }) => Object(body).action === 'confirm').length;

test('a refused consent can be given again, and then the dialog goes for good', async () => {
  await openHome();
  await press('I Agree');
  await refuse(consent);
  expect(screen.getByText(title)).toBeTruthy();

  await press('I Agree');
  await answer(consent, null);
  expect(agreedConsents()).toBe(2);
  // Gives the closed dialog time to leave the tree before its absence is checked.
  await pass(500);
  expect(screen.queryByText(title)).toBeNull();
});

test('whoever comes back from the full text is asked again, unless they agreed there', async () => {
  await openHome();
  await press('View full Privacy Policy');
  expect(frontRoute()?.name).toBe('AgreementDetail');
  await goBack();
  expect(screen.getByText(title)).toBeTruthy();

  await press('View full Privacy Policy');
  // Stands for agreeing on the detail page, whose own button isn't pressed here.
  markAgreedInSession();
  await goBack();
  await pass(500);
  expect(screen.queryByText(title)).toBeNull();
});
