import type { Currency } from '@/engine/store/records/currency';
import { type UserInfo, UserInfoService } from '@/engine/user/UserInfoService';
import { singleFlight } from '@/engine/utilities/singleFlight';
import { forSameCustomer } from '@/services/requests/forSameCustomer';
import type { Post } from '@/services/requests/post';
import type { QuickEntry } from './quick-entries/QuickEntry';

export type CustomerInfo = UserInfo & {
  defaultCurrency?: Currency;
  /** Truthy for a customer who holds both currencies. */
  multiCurrencyFlag?: number;
};

export function fetchCustomerInfo(post: Post): Promise<CustomerInfo> {
  return forSameCustomer(post<CustomerInfo>('/velk-service-user/customer/info'));
}

/** Tells the server which currency the customer's home shows first. */
export async function updateDefaultCurrency(post: Post, defaultCurrency: Currency): Promise<void> {
  const path = '/velk-service-auth/userInfo/update';
  const answer = await forSameCustomer(post<UserInfo>(path, { defaultCurrency }));
  UserInfoService.getInstance().saveUserInfo(answer);
}

/** The server groups the entries into pages, which don't fit every width. */
export type QuickEntryList = readonly (QuickEntry | readonly QuickEntry[])[];

type QuickEntryAnswer = { homeQuickEntryList?: QuickEntryList };

export const fetchQuickEntries = singleFlight(async (post: Post) => {
  const answer = await post<QuickEntryAnswer>('/velk-service-user/home/quickEntry');
  return answer.homeQuickEntryList;
});
