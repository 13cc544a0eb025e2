import { createAction } from '@reduxjs/toolkit';
import type { RootState } from './rootReducer';
import { cardApplyProcessSlice } from './slices/cardApplyProcessSlice';
import { creditCardSlice } from './slices/creditCardSlice';
import { globalSlice } from './slices/globalSlice';
import { mgmSlice } from './slices/mgmSlice';
import { payeeSlice } from './slices/payeeSlice';
import { receiveSlice } from './slices/receiveSlice';
import { repaymentSlice } from './slices/repaymentSlice';
import { userSlice } from './slices/userSlice';
import { walletSlice } from './slices/walletSlice';

/** Takes everything out of the store that belongs to a customer, and leaves what is the phone's. */
export const forgetCustomer = createAction('forgetCustomer');

export function withoutCustomer(state: RootState): RootState {
  return {
    ...state,
    creditCard: creditCardSlice.getInitialState(),
    payee: payeeSlice.getInitialState(),
    mgm: mgmSlice.getInitialState(),
    wallet: walletSlice.getInitialState(),
    receive: receiveSlice.getInitialState(),
    repayment: repaymentSlice.getInitialState(),
    user: forgetInUser(state.user),
    global: forgetInGlobal(state.global),
    cardApply: forgetInCardApply(state.cardApply),
  };
}

/** The state of the login itself stays, and what was known before any login. */
function forgetInUser(user: RootState['user']): RootState['user'] {
  const { isLogin, timerId, doneBioFaceGuide, hasOpenBiometricLogin } = user;
  const { contactInfo, redirectionRoute } = user;
  return {
    ...userSlice.getInitialState(),
    isLogin,
    timerId,
    doneBioFaceGuide,
    hasOpenBiometricLogin,
    contactInfo,
    redirectionRoute,
  };
}

/** Most of this slice tells of the phone: the guides shown on it, what it can do. */
function forgetInGlobal(global: RootState['global']): RootState['global'] {
  const initial = globalSlice.getInitialState();
  return {
    ...global,
    notificationCount: initial.notificationCount,
    defaultCurrency: initial.defaultCurrency,
    homeCurrency: initial.homeCurrency,
    multiCurrencyFlag: initial.multiCurrencyFlag,
    onlyUSDCurrency: initial.onlyUSDCurrency,
    usdHidePaynow: initial.usdHidePaynow,
    usdHideLocalTransfer: initial.usdHideLocalTransfer,
    payPwdFlag: initial.payPwdFlag,
    pirelCardLength: initial.pirelCardLength,
    hasOpenBiometricPay: initial.hasOpenBiometricPay,
  };
}

/** Whoever chose a card before signing in finds the choice again; no personal data stays with it. */
function forgetInCardApply(cardApply: RootState['cardApply']): RootState['cardApply'] {
  const { appliedRovuv, appliedRovuvFlat, applyExtraParms, applicationType } = cardApply;
  const { scanCodeData, scanCodeOrgData, isScan, cardApplyCode, passthrough } = cardApply;
  return {
    ...cardApplyProcessSlice.getInitialState(),
    appliedRovuv,
    appliedRovuvFlat,
    applyExtraParms,
    applicationType,
    scanCodeData,
    scanCodeOrgData,
    isScan,
    cardApplyCode,
    passthrough,
  };
}
