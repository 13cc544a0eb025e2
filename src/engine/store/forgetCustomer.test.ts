/*
 * Sends `forgetCustomer` through the root reducer and checks which members of the state survive.
 * The first test marks the members of each slice and compares the marks that are left with
 * `PHONES_OWN`, a list written apart from the one in `withoutCustomer`. So a member kept there
 * must also be entered here. The second test covers `applyExtraParms`, which is kept in part.
 */
import { forgetCustomer } from './forgetCustomer';
import { type RootState, rootReducer } from './rootReducer';
import { cardApplyProcessSlice } from './slices/cardApplyProcessSlice';

/** What stays on the phone for its next customer. Whatever is added here is no customer's secret. */
const PHONES_OWN = {
  localization: ['lang'],
  // The login itself, and what was known before any.
  user: [
    'isLogin',
    'timerId',
    'contactInfo',
    'redirectionRoute',
    'doneBioFaceGuide',
    'hasOpenBiometricLogin',
  ],
  cardApply: [
    'appliedRovuv',
    'appliedRovuvFlat',
    'applicationType',
    'scanCodeData',
    'scanCodeOrgData',
    'passthrough',
    'isScan',
    'cardApplyCode',
  ],
  global: [
    'isBiometricAvailable',
    'customKeyboardAction',
    'customKeyboardHeight',
    'tessaryFirstOpenGuideFlag',
    'tessaryCurrencyGuideFlag',
    'homeCurrencyGuideFlag',
    'homeNewUserGuideFlag',
    'homeNewFeatrueGuideFlag',
    'homeCashHubGuideFlag',
    'homeApplePayGuideFlag',
    'homeHasApplePay',
    'timerArr',
    'biometricChecked',
    'hasOpenBiometricPayTip',
    // Approvals by biometrics, with the customer whose they are.
    'hasOpenThreeDSBio',
    'threeDSBioUserId',
    'threeDSEnrollFrozen',
    // Numbers of orders, with the customer whose they are.
    'doubts',
    'installationId',
    'isFirstTimeOpenApp',
  ],
};

it('leaves nothing of a customer, in whatever member it stands', () => {
  const initial = rootReducer(undefined, { type: 'start' });
  const marked = Object.entries(initial).map(([name, slice]) => {
    // `addedLater` plays a member that no list names, so it has to vanish with the rest. Other
    // members are marked only if the initial state has them as keys.
    const members = [...Object.keys(slice), 'addedLater'];
    return [name, Object.fromEntries(members.map((member) => [member, 'of the customer']))];
  });
  const state: RootState = Object.fromEntries(marked);

  // `dict` stays whole, so it is left out of the search for marks and compared by identity below.
  const { dict, ...forgotten } = rootReducer(state, forgetCustomer());
  const left = Object.entries(forgotten).flatMap(([name, slice]) => {
    const members = Object.entries(slice).filter(([, value]) => value === 'of the customer');
    // A slice without a mark drops out, so `PHONES_OWN` names only slices that keep something.
    // `applyExtraParms` isn't among them: it is rebuilt as a new object and no longer equals the
    // mark.
    return members.length > 0 ? [[name, members.map(([member]) => member).sort()]] : [];
  });
  const own = Object.entries(PHONES_OWN).map(([name, members]) => [name, [...members].sort()]);
  expect(Object.fromEntries(left)).toEqual(Object.fromEntries(own));
  expect(dict).toBe(state.dict);
});

it("carries a referral and a choice over to the next login, and nobody's name, account or consent", () => {
  const { setApplyExtraParms } = cardApplyProcessSlice.actions;
  const referral = { staff_id: 'S1', location: 'L1', selCardFaceCode: 'F1' };
  const applicant = { family: 'Tan', given: 'Grace', accountNumber: '9', agreed: 'true' };
  const state = rootReducer(undefined, setApplyExtraParms({ ...referral, ...applicant }));
  expect(rootReducer(state, forgetCustomer()).cardApply.applyExtraParms).toEqual(referral);
});
