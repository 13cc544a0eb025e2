/*
 * Fills the store with lists that several screens share: each load posts to the server or reads a
 * file, turns the answer into checked records, and dispatches the result to one slice. The
 * dispatch comes last, so a failed request or an unreadable answer rejects the load and leaves the
 * store's former content in place. Loads of a customer's own data go through `forSameCustomer`
 * before they reach the dispatch.
 */
import { bankListEntry, type DictEntry, option } from '@/engine/dictionary/dictionaryEntries';
import { loadDict } from '@/engine/dictionary/dictionaryFile';
import { setDict } from '@/engine/dictionary/dictStateSlice';
import {
  answerOf,
  dataOf,
  listAnswerOf,
  listOf,
  onceKnown,
  type Read,
  record,
  required,
  text,
} from '@/engine/http/readers';
import { appStore } from '@/engine/store/appStore';
import {
  payeeRecord,
  referralInfo,
  tradeChannel,
  userAgreement,
} from '@/engine/store/records/accountRecords';
import { mgmSlice } from '@/engine/store/slices/mgmSlice';
import { payeeSlice } from '@/engine/store/slices/payeeSlice';
import { repaymentSlice } from '@/engine/store/slices/repaymentSlice';
import { userSlice } from '@/engine/store/slices/userSlice';
import { messageOf } from '@/engine/utilities/messageOf';
import { forSameCustomer } from '@/services/requests/forSameCustomer';
import { joinable } from '@/services/requests/joinable';
import type { Post } from '@/services/requests/post';

const phoneArea = record({ areaCode: required(text), descEn: text, descZh: text });

/**
 * The two readers differ only in whether `records` has to be there. The condition is a function,
 * so it looks at the store when it is called, not when this module is loaded.
 */
const readPayees = onceKnown(
  () => appStore.getState().payee.payeeList.length > 0,
  answerOf(record({ records: required(listOf(payeeRecord)) })),
  answerOf(record({ records: listOf(payeeRecord) })),
);
const readTerms = onceKnown(
  () => appStore.getState().user.userAgreementList.length > 0,
  answerOf(listOf(userAgreement)),
  listAnswerOf(userAgreement),
);

/** A name in one language stands for both. */
function areaOptions({ areaCode, descEn, descZh }: Read<typeof phoneArea>): DictEntry[] {
  // With "Singapore" and no Chinese name, both names are "Singapore"; with a Chinese name alone,
  // that one serves twice. An area without either gives an empty list, which `flatMap` drops.
  const name = descEn || descZh;
  return name ? [option(areaCode, name, descZh || name)] : [];
}

const { dispatch } = appStore;

/** Loads lists into the store, each by the name that screens ask for it with. */
export const sharedLists = {
  payeeList: async (post: Post) => {
    const path = '/velk-service-user/customer/payeeAccountInfo/myList';
    const { records } = await forSameCustomer(post(path, {}).then(readPayees));
    dispatch(payeeSlice.actions.setPayeeList(records));
  },

  bankList: async (post: Post) => {
    const path = '/velk-service-user/customer/bankInfo/queryList';
    const banks = await post(path, { regionCode: 'SGP' }).then(answerOf(listOf(bankListEntry)));
    // The comparison is strict: a bank whose flag is absent is left out like one with another
    // number.
    dispatch(setDict({ bankList: banks.filter((bank) => bank.fastFlag === 1) }));
  },

  /** Without the file the tables stay as they are. */
  dictList: async () => {
    try {
      dispatch(setDict(await loadDict()));
    } catch (failure) {
      console.info('[dict] load failed', { error: messageOf(failure) });
      // Thrown again so that the caller's promise rejects too: `startLoads` repeats only loads
      // that reject, and would take a swallowed failure for success.
      throw failure;
    }
  },

  tradeChannel: joinable(async (post: Post) => {
    const path = '/velk-virtual-account/tradeChannel/queryTradeChannel';
    const channels = await post(path).then(answerOf(listOf(tradeChannel)));
    const offered = channels.filter((channel) => channel.status === 1);
    dispatch(repaymentSlice.actions.setChannelList(offered));
  }),

  userAgreement: joinable(async (post: Post) => {
    const path = '/velk-virtual-account/userAgreement/queryUserAgreement';
    const agreements = await forSameCustomer(post(path).then(readTerms));
    dispatch(userSlice.actions.setuserAgreementList(agreements));
  }),

  PHONE_AREA_CODES: async (post: Post) => {
    const path = '/velk-service-user/area/codes/get';
    const codes = await post(path).then(answerOf(listOf(phoneArea)));
    // The dictionary's key has no underscores, unlike the name of this load.
    dispatch(setDict({ PHONEAREACODES: codes.flatMap(areaOptions) }));
  },

  mgmData: async (post: Post) => {
    const path = '/velk-service-user/recommended/card/userMarketingInfo/get';
    const standing = await forSameCustomer(post(path).then(dataOf(referralInfo)));
    dispatch(mgmSlice.actions.setMgmData(standing));
  },
} satisfies Record<string, (post: Post) => Promise<void>>;
