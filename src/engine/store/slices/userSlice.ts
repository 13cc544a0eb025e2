/*
 * Holds the login state, the customer's account, card, agreement and reward records, and the
 * handle of the login heartbeat. Records kept by currency go through `merged`, so an answer about
 * one currency leaves the other alone, while `keepEqual` lets an unchanged answer pass without a
 * new state. Other reducers convert or filter their payload first, and the plain ones come from
 * `memberSetter`. Ending the login only drops the heartbeat's handle here; the
 * `stopForgottenIntervals` middleware compares the handles before and after the dispatch and stops
 * the interval.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { keepEqual } from '@/engine/utilities/keepEqual';
import { buildSettings } from '@/platform/buildSettings';
import {
  type AccountBasicInfo,
  type AccountLimitInfo,
  AGREEMENT,
  CONSENT,
  type UserAgreement,
} from '../records/accountRecords';
import type { CardTotals } from '../records/cardRecords';
import type { ByCurrency, MaybeNone } from '../records/currency';
import type { IntervalHandle } from '../records/intervalHandle';
import type {
  LoyaltyAccountRow,
  RewardChangeRules,
  RewardStatistics,
  ServerRewardStatistics,
} from '../records/rewardRecords';
import { memberSetter } from './memberSetter';

export type ContactInfo = { email: string; mobile: string };

export type UserState = {
  isLogin: boolean;
  /** Whose records the store holds; absent where an earlier release has saved them. */
  customer: string | undefined;
  /**
   * Both currencies are present as keys from the start; undefined stands for a currency without a
   * record.
   */
  virtualAccountInfo: ByCurrency<MaybeNone<AccountLimitInfo>>;
  VACardInfo: ByCurrency<MaybeNone<AccountBasicInfo>>;
  isUserOpenVA: ByCurrency<boolean>;
  userAgreementList: UserAgreement[];
  /** The basic Tessary agreement was never accepted. */
  unAgreementTessary: boolean;
  /**
   * Undefined until the first totals are stored; after that it may still lack a currency.
   */
  totalInfo: Partial<ByCurrency<CardTotals>> | undefined;
  /** The login heartbeat of this run. */
  timerId: IntervalHandle | undefined;
  contactInfo: ContactInfo;
  /** The route that sign-up opens after its password step in place of the tabs. */
  redirectionRoute: string | undefined;
  accountInformationList: LoyaltyAccountRow[] | undefined;
  accountMILESInfo: LoyaltyAccountRow | undefined;
  benefitsChangeInformation: RewardChangeRules | undefined;
  equityStatistics: RewardStatistics | undefined;
  /** The offer of biometric login was handled since the last password sign-in. */
  doneBioFaceGuide: boolean;
  hasOpenBiometricLogin: boolean;
};

/**
 * Until an agreement list arrives, the Tessary agreement counts as open, and the contact data come
 * from the build settings.
 */
const initialState: UserState = {
  isLogin: false,
  customer: undefined,
  virtualAccountInfo: { SGD: undefined, USD: undefined },
  VACardInfo: { SGD: undefined, USD: undefined },
  isUserOpenVA: { SGD: false, USD: false },
  userAgreementList: [],
  unAgreementTessary: true,
  totalInfo: undefined,
  timerId: undefined,
  contactInfo: { email: buildSettings.contactEmail, mobile: buildSettings.contactMobile },
  redirectionRoute: undefined,
  accountInformationList: undefined,
  accountMILESInfo: undefined,
  benefitsChangeInformation: undefined,
  equityStatistics: undefined,
  doneBioFaceGuide: false,
  hasOpenBiometricLogin: false,
};

const setter = memberSetter<UserState>();

/** Keeps what `news` doesn't name, and takes over absent values too. */
const merged = <Known extends object>(known: Known, news: Partial<Known>): Known =>
  keepEqual(known, { ...known, ...news });

/**
 * Both conditions must hold for the same entry: another agreement that was never accepted doesn't
 * count, nor does the account agreement with a different flag.
 */
const neverAcceptedTessary = ({ agreementType, expirationFlag }: UserAgreement) =>
  agreementType === AGREEMENT.account && expirationFlag === CONSENT.never;

export const userSlice = createSlice({
  name: 'user',
  initialState,
  reducers: {
    /** Like `clearFun`, this ends the login heartbeat: the store stops it within the dispatch. */
    updateLoginStatus(state, { payload }: PayloadAction<boolean>) {
      // Repeating the present status changes nothing, `timerId` included, so a second `true`
      // during a login leaves the heartbeat running.
      if (payload === state.isLogin) return;
      state.isLogin = payload;
      if (!payload) state.timerId = undefined;
    },
    // Goes further than `updateLoginStatus(false)`: it has no check of the present status and also
    // resets both biometric login flags. The customer's records stay in the state.
    clearFun(state) {
      state.isLogin = false;
      state.doneBioFaceGuide = false;
      state.hasOpenBiometricLogin = false;
      state.timerId = undefined;
    },
    setIsUserOpenVA(state, { payload }: PayloadAction<Partial<UserState['isUserOpenVA']>>) {
      // With SGD false and USD false, a payload of `{ USD: true }` gives SGD false and USD true.
      state.isUserOpenVA = merged(state.isUserOpenVA, payload);
    },
    setVirtualAccount(state, { payload }: PayloadAction<Partial<UserState['virtualAccountInfo']>>) {
      state.virtualAccountInfo = merged(state.virtualAccountInfo, payload);
    },
    setVACardInfo(state, { payload }: PayloadAction<Partial<UserState['VACardInfo']>>) {
      state.VACardInfo = merged(state.VACardInfo, payload);
    },
    setTotalInfo(state, { payload }: PayloadAction<Partial<ByCurrency<CardTotals | undefined>>>) {
      // The first totals have nothing to merge into, hence the empty object; `{ SGD: x }` then
      // becomes the whole value.
      state.totalInfo = merged(state.totalInfo ?? {}, payload);
    },
    setContactInfo(state, { payload }: PayloadAction<Partial<ContactInfo> | null | undefined>) {
      // Without a mobile number the old contact data stay whole, even if a new email came. With
      // one they are replaced whole: a payload that names only the number leaves the email empty
      // instead of keeping the earlier one.
      if (payload?.mobile) state.contactInfo = { email: '', ...payload, mobile: payload.mobile };
    },
    setEquityStatistics(state, { payload }: PayloadAction<ServerRewardStatistics | undefined>) {
      // The server sends the figures as text, so '12.50' is held as 12.5; the currency and other
      // members are copied as they are. A dispatch without payload clears the statistics.
      state.equityStatistics = payload
        ? { ...payload, preAmount: Number(payload.preAmount), balance: Number(payload.balance) }
        : undefined;
    },
    /** An answer without a list says nothing about the agreements, so it changes nothing. */
    setuserAgreementList(state, { payload }: PayloadAction<UserAgreement[] | null | undefined>) {
      if (!Array.isArray(payload)) return;
      // The list keeps its identity if the answer equals it, but the flag is worked out from each
      // list that arrives. An empty list makes it false.
      state.userAgreementList = keepEqual(state.userAgreementList, payload);
      state.unAgreementTessary = payload.some(neverAcceptedTessary);
    },
    setCustomer: setter('customer'),
    setTimeId: setter('timerId'),
    setRedirectionRout: setter('redirectionRoute'),
    setDoneBioFaceGuide: setter('doneBioFaceGuide'),
    setHasOpenBiometricLogin: setter('hasOpenBiometricLogin'),
    setAccountInformationList: setter('accountInformationList'),
    setAccountMILESInfo: setter('accountMILESInfo'),
    setBenefitsChangeInformation: setter('benefitsChangeInformation'),
  },
});
