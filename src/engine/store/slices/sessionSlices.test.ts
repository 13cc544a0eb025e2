/*
 * Checks the rules of the global, localization and user slices by calling their reducers directly,
 * without a store. The global and user cases build on initial states taken once at load, which the
 * reducers never change in place. Where a case compares with `toBe`, it demands the identical
 * object, because an equal copy would count as a change for whoever compares by reference.
 */
import type { ServerRewardStatistics } from '../records/rewardRecords';
import { globalSlice } from './globalSlice';
import { localizationSlice } from './localizationSlice';
import { userSlice } from './userSlice';

const mockLocale = jest.fn<string, []>(() => '');
// Jest lifts this call above the imports, and its factory may use an outer variable only if the
// name starts with `mock`. The inner arrow function puts off reading `mockLocale` until the locale
// is asked for, when the constant has its value.
jest.mock('@/platform/systemLocale', () => ({ getSystemLocale: () => mockLocale() }));

const initialGlobal = globalSlice.getInitialState();
const initialUser = userSlice.getInitialState();

describe('localizationSlice', () => {
  test.each([
    ['zh-Hans-CN', 'zh'],
    ['en-SG', 'en'],
    ['', 'en'],
  ])('starts a device with locale "%s" in "%s"', (locale, lang) => {
    mockLocale.mockReturnValue(locale);
    // An undefined state makes the reducer call the slice's initial state function again, so each
    // row sees its own locale. The action type matches no case and merely triggers that.
    expect(localizationSlice.reducer(undefined, { type: 'start' })).toEqual({ lang });
  });
});

describe('globalSlice', () => {
  const { actions, reducer } = globalSlice;

  test('only the default currency moves the USD flags', () => {
    const usd = reducer(initialGlobal, actions.setDefaultCurrency('USD'));
    expect(usd).toMatchObject({ usdHidePaynow: true, usdHideLocalTransfer: true });

    const home = reducer(usd, actions.setHomeCurrency('SGD'));
    expect(home).toMatchObject({ homeCurrency: 'SGD', defaultCurrency: 'SGD' });
    // Both currencies are SGD by now, yet the flags still stand as USD left them; only the next
    // `setDefaultCurrency` moves them.
    expect(home).toMatchObject({ usdHidePaynow: true, usdHideLocalTransfer: true });

    const sgd = reducer(home, actions.setDefaultCurrency('SGD'));
    expect(sgd).toMatchObject({ usdHidePaynow: false, usdHideLocalTransfer: false });
  });

  test.each([
    ['a keypad height of 0', actions.setCustomKeyboardHeight(0)],
    ['a negative keypad height', actions.setCustomKeyboardHeight(-3)],
    ['the biometric state it has', actions.setIsBiometricAvailable(false)],
    ['no intervals to clear', actions.clearTimers()],
  ])('keeps the identical state for %s', (_, action) => {
    // Immer hands back the same object if nothing was really changed. `clearTimers` therefore
    // checks the length first: assigning a fresh empty array would already produce a new state.
    expect(reducer(initialGlobal, action)).toBe(initialGlobal);
  });

  test('switching the 3-D Secure credential off forgets whose it was', () => {
    const enrolled = reducer(initialGlobal, actions.setThreeDSBioEnrolledFor('u1'));
    // Switching on keeps the user id that is there; only switching off clears it.
    const on = reducer(enrolled, actions.setHasOpenThreeDSBio(true));
    expect(on).toMatchObject({ hasOpenThreeDSBio: true, threeDSBioUserId: 'u1' });
    const off = reducer(on, actions.setHasOpenThreeDSBio(false));
    expect(off).toMatchObject({ hasOpenThreeDSBio: false, threeDSBioUserId: null });
  });
});

describe('userSlice', () => {
  const { actions, reducer } = userSlice;

  test('merges account records by currency, absent ones included', () => {
    const sgd = { virtualAccount: '1' };
    const usd = { virtualAccount: '2' };
    const both = reducer(initialUser, actions.setVirtualAccount({ SGD: sgd, USD: usd }));
    const onlySgd = reducer(both, actions.setVirtualAccount({ SGD: { virtualAccount: '3' } }));
    expect(onlySgd.virtualAccountInfo).toEqual({ SGD: { virtualAccount: '3' }, USD: usd });
    expect(onlySgd.virtualAccountInfo.USD).toBe(both.virtualAccountInfo.USD);
    // A copy with the same content must not replace what is held, so an answer that brings no news
    // leaves the state identical.
    expect(reducer(both, actions.setVirtualAccount({ SGD: { ...sgd } }))).toBe(both);
    // A currency named with undefined is overwritten, unlike one that is left out, as USD was
    // above.
    const none = reducer(both, actions.setVirtualAccount({ SGD: undefined, USD: undefined }));
    expect(none.virtualAccountInfo).toEqual({ SGD: undefined, USD: undefined });
  });

  test.each([[{ email: 'a@b.sg', mobile: '' }], [{ email: 'a@b.sg' }], [undefined]])(
    'keeps the contact information when %j has no number',
    (contact) => {
      expect(reducer(initialUser, actions.setContactInfo(contact))).toBe(initialUser);
    },
  );

  test.each([
    [[{ agreementType: 1, expirationFlag: '2' }], true],
    [[{ agreementType: 1, expirationFlag: '1' }], false],
    [[{ agreementType: 1, expirationFlag: '0' }], false],
    [[{ agreementType: 2, expirationFlag: '2' }], false],
    [[], false],
    [null, true],
  ])('agreements %j leave the Tessary agreement open: %s', (agreements, open) => {
    // An empty list turns the flag from its initial true to false, since no entry is left to be
    // open. Null is ignored, so the flag and the empty list stay as they began.
    const state = reducer(initialUser, actions.setuserAgreementList(agreements));
    expect(state.unAgreementTessary).toBe(open);
    expect(state.userAgreementList).toEqual(agreements ?? []);
  });

  test('holds reward figures as numbers', () => {
    const answer: ServerRewardStatistics = { preAmount: '12.50', balance: '3', currency: 'SGD' };
    const state = reducer(initialUser, actions.setEquityStatistics(answer));
    expect(state.equityStatistics).toEqual({ preAmount: 12.5, balance: 3, currency: 'SGD' });
    expect(reducer(state, actions.setEquityStatistics()).equityStatistics).toBeUndefined();
  });
});
