/*
 * Loads the account's limits, its records and the payment password setting through the `post` that
 * the caller hands in, and writes them to the store. Each answer passes its reader before anything
 * is dispatched, so one that can't be read leaves the store as it was. The readers look at the
 * store in turn: an answer without data counts as "none" until something is known, and fails after
 * that.
 */
import {
  answerOf,
  dataOf,
  onceKnown,
  type Read,
  record,
  setOrNot,
  withDefault,
} from '@/engine/http/readers';
import { appStore } from '@/engine/store/appStore';
import {
  type AccountLimitInfo,
  accountBasics,
  accountLimits,
} from '@/engine/store/records/accountRecords';
import type { Currency } from '@/engine/store/records/currency';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { userSlice } from '@/engine/store/slices/userSlice';
import { forSameCustomer } from '@/services/requests/forSameCustomer';
import { joinable } from '@/services/requests/joinable';
import type { Post } from '@/services/requests/post';

const paySetting = record({ passwordFlag: withDefault(setOrNot, false) });

const { dispatch } = appStore;
const { setIsUserOpenVA, setVACardInfo, setVirtualAccount } = userSlice.actions;

/**
 * One currency in either record is enough, so limits without data also fail once only the basics
 * have come.
 */
const isAccountKnown = () => {
  const { virtualAccountInfo, VACardInfo } = appStore.getState().user;
  return [virtualAccountInfo, VACardInfo].some(({ SGD, USD }) => SGD || USD);
};

/**
 * A flag of false counts as not known: a customer without a password may get an answer without
 * data again and again.
 */
const isPasswordKnown = () => Boolean(appStore.getState().global.payPwdFlag);

const readLimits = onceKnown(isAccountKnown, dataOf(accountLimits), answerOf(accountLimits));
const readBasics = onceKnown(isAccountKnown, dataOf(accountBasics), answerOf(accountBasics));
const readPaySetting = onceKnown(isPasswordKnown, dataOf(paySetting), answerOf(paySetting));

/** Loads the balances of the Tessary account, and with them whether it is open. */
export const loadAccountLimits = joinable(async (post: Post): Promise<void> => {
  const path = '/velk-virtual-account/v3/virtualAccount/accountLimitInfos';
  const { usd, sgd } = await forSameCustomer(post(path).then(readLimits));
  // A record without a `virtualAccount` is no open account. Null is stored for it, not undefined,
  // because `accountAmount` reads null as 0 and undefined as not known.
  const opened = (account?: AccountLimitInfo) => (account?.virtualAccount ? account : null);
  const accounts = { USD: opened(usd), SGD: opened(sgd) };
  dispatch(setIsUserOpenVA({ USD: accounts.USD !== null, SGD: accounts.SGD !== null }));
  dispatch(setVirtualAccount(accounts));
});

/** Loads the numbers and links of the Tessary account. */
export const loadAccountRecords = joinable(async (post: Post): Promise<void> => {
  const path = '/velk-virtual-account/v3/virtualAccount/accountBasicInfos';
  const { usd, sgd, ...others } = await forSameCustomer(post(path).then(readBasics));
  // Unlike the limits, a record counts here even without a `virtualAccount`. The currency comes
  // after the spread, so it wins over one in the answer.
  const accounts = {
    USD: usd ? { ...usd, currency: 'USD' as const } : null,
    SGD: sgd ? { ...sgd, currency: 'SGD' as const } : null,
  };
  dispatch(setVACardInfo({ ...others, ...accounts }));
});

/** Records consent to terms. Agreeing to the account's own opens the account of the currency. */
export function saveAgreements(post: Post, agreements: readonly number[], currency: Currency) {
  const path = '/velk-virtual-account/userAgreement/saveUserAgreement';
  // Nothing is stored here; a caller that needs the opened account has to load it afterwards.
  return post(path, { agreements, currency });
}

/** Loads whether the customer has a payment password. */
export async function loadPaySetting(post: Post): Promise<Read<typeof paySetting>> {
  const path = '/velk-service-transaction/setting/pay/query';
  const setting = await forSameCustomer(post(path).then(readPaySetting));
  dispatch(globalSlice.actions.setPayPwd(setting.passwordFlag));
  return setting;
}
