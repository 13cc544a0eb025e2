import { type BankListEntry, option } from '@/engine/dictionary/dictionaryEntries';
import { loadDict } from '@/engine/dictionary/dictionaryFile';
import { setDict } from '@/engine/dictionary/dictStateSlice';
import { appStore } from '@/engine/store/appStore';
import type {
  PayeeRecord,
  ReferralInfo,
  TradeChannel,
  UserAgreement,
} from '@/engine/store/records/accountRecords';
import { mgmSlice } from '@/engine/store/slices/mgmSlice';
import { payeeSlice } from '@/engine/store/slices/payeeSlice';
import { repaymentSlice } from '@/engine/store/slices/repaymentSlice';
import { userSlice } from '@/engine/store/slices/userSlice';
import { messageOf } from '@/engine/utilities/messageOf';
import { forSameCustomer } from '@/services/requests/forSameCustomer';
import type { Post } from '@/services/requests/post';

type AreaCode = { areaCode: string; descEn: string; descZh: string };

const { dispatch } = appStore;

/** Loads lists into the store, each by the name that screens ask for it with. */
export const sharedLists = {
  payeeList: async (post: Post) => {
    const path = '/velk-service-user/customer/payeeAccountInfo/myList';
    const { records } = await forSameCustomer(post<{ records?: PayeeRecord[] }>(path, {}));
    if (records) dispatch(payeeSlice.actions.setPayeeList(records));
  },

  bankList: async (post: Post) => {
    const path = '/velk-service-user/customer/bankInfo/queryList';
    const banks = await post<BankListEntry[]>(path, { regionCode: 'SGP' });
    dispatch(setDict({ bankList: banks.filter((bank) => bank.fastFlag === 1) }));
  },

  /** Without the file the tables stay as they are, so nobody hears of a failure. */
  dictList: async () => {
    try {
      dispatch(setDict(await loadDict()));
    } catch (failure) {
      console.info('[dict] load failed', { error: messageOf(failure) });
    }
  },

  tradeChannel: async (post: Post) => {
    const path = '/velk-virtual-account/tradeChannel/queryTradeChannel';
    const channels = await post<TradeChannel[]>(path);
    const offered = channels.filter((channel) => channel.status === 1);
    dispatch(repaymentSlice.actions.setChannelList(offered));
  },

  userAgreement: async (post: Post) => {
    const path = '/velk-virtual-account/userAgreement/queryUserAgreement';
    const agreements = await forSameCustomer(post<UserAgreement[]>(path));
    dispatch(userSlice.actions.setuserAgreementList(agreements));
  },

  PHONE_AREA_CODES: async (post: Post) => {
    const codes = await post<AreaCode[]>('/velk-service-user/area/codes/get');
    const options = codes.map((code) => option(code.areaCode, code.descEn, code.descZh));
    dispatch(setDict({ PHONEAREACODES: options }));
  },

  mgmData: async (post: Post) => {
    const path = '/velk-service-user/recommended/card/userMarketingInfo/get';
    dispatch(mgmSlice.actions.setMgmData(await forSameCustomer(post<ReferralInfo>(path))));
  },
} satisfies Record<string, (post: Post) => Promise<void>>;
