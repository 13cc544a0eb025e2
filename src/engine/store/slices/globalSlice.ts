import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { Currency } from '../records/currency';
import type { IntervalHandle } from '../records/intervalHandle';
import { memberSetter } from './memberSetter';

export type CurrencyOption = { ocurrency: Currency; zh: string; en: string; symbol: string };

/** Something that a customer has set off without learning how it ended. */
export type Doubt = {
  customer: string;
  /** What it is, such as a transfer, and which one of them. */
  matter: string;
  reference: string;
  /** In epoch milliseconds, by the server's clock. */
  since: number;
  /** Tells what the customer entered from other entries. */
  print?: string;
  /** What the server had before. Something else since then tells that it was done. */
  before?: string | number;
};

export type GlobalState = {
  notificationCount: number;
  isBiometricAvailable: boolean;
  /** The security keypad of an amount field is open. */
  customKeyboardAction: boolean;
  customKeyboardHeight: number;
  currencyOptions: CurrencyOption[];
  /**
   * What the screen in front works in: only that screen changes it, for the customer, or whoever leads
   * to the next one. An answer that comes behind another screen never does.
   */
  defaultCurrency: Currency;
  /** What the home shows. Each visit to it works in this one. */
  homeCurrency: Currency;
  /** 1: the user holds both currencies. */
  multiCurrencyFlag: number;
  onlyUSDCurrency: boolean;
  tessaryFirstOpenGuideFlag: boolean;
  /** 0 not due yet, 1 to be shown, 2 done; the same for `homeCurrencyGuideFlag`. */
  tessaryCurrencyGuideFlag: number;
  homeCurrencyGuideFlag: number;
  /** These guides are at 1 once they were shown. */
  homeNewUserGuideFlag: number;
  homeNewFeatrueGuideFlag: number;
  homeCashHubGuideFlag: number;
  homeApplePayGuideFlag: number;
  homeHasApplePay: number;
  /** Polling intervals that `clearTimers` stops. */
  timerArr: IntervalHandle[];
  usdHidePaynow: boolean;
  usdHideLocalTransfer: boolean;
  /** Truthy when a payment password is set; absent until the pay settings were loaded. */
  payPwdFlag: boolean | number | string | null | undefined;
  weekendSummitNeedHide: boolean;
  pirelCardLength: number;
  /** The biometric probe of this run has finished; never saved. */
  biometricChecked: boolean;
  hasOpenBiometricPay: boolean;
  hasOpenBiometricPayTip: boolean;
  hasOpenThreeDSBio: boolean;
  threeDSBioUserId: string | null;
  /** `until` is in epoch milliseconds. */
  threeDSEnrollFrozen: { userId: string; until: number } | null;
  doubts: readonly Doubt[];
  installationId: string;
  isFirstTimeOpenApp: boolean;
};

const initialState: GlobalState = {
  notificationCount: 0,
  isBiometricAvailable: false,
  customKeyboardAction: false,
  customKeyboardHeight: 0,
  currencyOptions: [
    { ocurrency: 'SGD', zh: '新币', en: 'SGD', symbol: 'S$' },
    { ocurrency: 'USD', zh: '美金', en: 'USD', symbol: 'US$' },
  ],
  defaultCurrency: 'SGD',
  homeCurrency: 'SGD',
  multiCurrencyFlag: 0,
  onlyUSDCurrency: false,
  tessaryFirstOpenGuideFlag: true,
  tessaryCurrencyGuideFlag: 0,
  homeCurrencyGuideFlag: 0,
  homeNewUserGuideFlag: 0,
  homeNewFeatrueGuideFlag: 0,
  homeCashHubGuideFlag: 0,
  homeApplePayGuideFlag: 0,
  homeHasApplePay: 0,
  timerArr: [],
  usdHidePaynow: false,
  usdHideLocalTransfer: false,
  payPwdFlag: undefined,
  weekendSummitNeedHide: true,
  pirelCardLength: 0,
  biometricChecked: false,
  hasOpenBiometricPay: false,
  hasOpenBiometricPayTip: false,
  hasOpenThreeDSBio: false,
  threeDSBioUserId: null,
  threeDSEnrollFrozen: null,
  doubts: [],
  installationId: '',
  isFirstTimeOpenApp: true,
};

const setter = memberSetter<GlobalState>();

export const globalSlice = createSlice({
  name: 'global',
  initialState,
  reducers: {
    setDefaultCurrency(state, { payload }: PayloadAction<Currency>) {
      state.defaultCurrency = payload;
      state.usdHidePaynow = payload === 'USD';
      state.usdHideLocalTransfer = payload === 'USD';
    },
    /** Leaves the two USD flags alone: they follow `setDefaultCurrency` only. */
    setHomeCurrency(state, { payload }: PayloadAction<Currency>) {
      state.homeCurrency = payload;
      state.defaultCurrency = payload;
    },
    /** For an answer that says which it is: another screen may be in front, and keeps its own. */
    settleHomeCurrency(state, { payload }: PayloadAction<Currency>) {
      state.homeCurrency = payload;
    },
    setCustomKeyboardHeight(state, { payload }: PayloadAction<number>) {
      if (payload > 0) state.customKeyboardHeight = payload;
    },
    setTimers(state, { payload }: PayloadAction<IntervalHandle>) {
      state.timerArr.push(payload);
    },
    /** The intervals themselves are stopped by the store before the dispatch returns. */
    clearTimers(state) {
      if (state.timerArr.length > 0) state.timerArr = [];
    },
    setHasOpenThreeDSBio(state, { payload }: PayloadAction<boolean>) {
      state.hasOpenThreeDSBio = payload;
      if (!payload) state.threeDSBioUserId = null;
    },
    setThreeDSBioEnrolledFor(state, { payload }: PayloadAction<string>) {
      state.hasOpenThreeDSBio = true;
      state.threeDSBioUserId = payload;
    },
    setNotificationCount: setter('notificationCount'),
    setIsBiometricAvailable: setter('isBiometricAvailable'),
    setCustomKeyboardAction: setter('customKeyboardAction'),
    setMultiCurrencyFlag: setter('multiCurrencyFlag'),
    setOnlyUSDCurrency: setter('onlyUSDCurrency'),
    setTessaryFirstOpenGuideFlag: setter('tessaryFirstOpenGuideFlag'),
    setTessaryCurrencyGuideFlag: setter('tessaryCurrencyGuideFlag'),
    setHomeNewUserGuideFlag: setter('homeNewUserGuideFlag'),
    setHomeNewFeatrueGuideFlag: setter('homeNewFeatrueGuideFlag'),
    setHomeCashHubGuideFlag: setter('homeCashHubGuideFlag'),
    setHomeApplePayGuideFlag: setter('homeApplePayGuideFlag'),
    setHomeHasApplePay: setter('homeHasApplePay'),
    setHomeCurrencyGuideFlag: setter('homeCurrencyGuideFlag'),
    setPayPwd: setter('payPwdFlag'),
    setPirelCardLength: setter('pirelCardLength'),
    setBiometricChecked: setter('biometricChecked'),
    setHasOpenBiometricPay: setter('hasOpenBiometricPay'),
    setHasOpenBiometricPayTip: setter('hasOpenBiometricPayTip'),
    setThreeDSEnrollFrozen: setter('threeDSEnrollFrozen'),
    setDoubts: setter('doubts'),
    setInstallationId: setter('installationId'),
    setIsFirstTimeOpenApp: setter('isFirstTimeOpenApp'),
  },
});
