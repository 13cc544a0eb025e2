/*
 * Makes the home page's requests and passes the answers through readers before they are used.
 * Customer info and quick entries go back to the caller, while a changed currency and the unread
 * count are written to shared state and return nothing. What belongs to one customer goes through
 * `forSameCustomer` on its way.
 */
import { answerOf, bit, dataOf, listOf, type Read, record } from '@/engine/http/readers';
import { appStore } from '@/engine/store/appStore';
import { type Currency, currency } from '@/engine/store/records/currency';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { givenUserInfo, UserInfoService, userFields } from '@/engine/user/UserInfoService';
import { singleFlight } from '@/engine/utilities/singleFlight';
import { countUnreadMessages } from '@/features/messages/offers/countUnreadMessages';
import { createTurns } from '@/services/requests/createTurns';
import { forSameCustomer } from '@/services/requests/forSameCustomer';
import type { Post } from '@/services/requests/post';
import { type QuickEntry, quickEntry } from './quick-entries/QuickEntry';

const customerInfo = record({
  ...userFields,
  defaultCurrency: currency,
  /** Truthy for a customer who holds both currencies. */
  multiCurrencyFlag: bit,
});

/**
 * Derived from the reader, so a field added there appears in the type as well.
 */
export type CustomerInfo = Read<typeof customerInfo>;

export function fetchCustomerInfo(post: Post): Promise<CustomerInfo> {
  const path = '/velk-service-user/customer/info';
  return forSameCustomer(post(path).then(dataOf(customerInfo)));
}

/**
 * Shared by the whole module, because turns created inside a call would know nothing of the other
 * calls.
 */
const updates = createTurns();

/** Tells the server which currency the customer's home shows first. */
export async function updateDefaultCurrency(post: Post, defaultCurrency: Currency): Promise<void> {
  const path = '/velk-service-auth/userInfo/update';
  const request = updates.take(() => post(path, { defaultCurrency }).then(answerOf(givenUserInfo)));
  // Saving waits for the answer: a failed request rejects to the caller and leaves the saved user
  // info as it was.
  UserInfoService.getInstance().saveUserInfo(await forSameCustomer(request));
}

/** Loads how many messages the bell counts. */
export async function loadUnreadCount(post: Post): Promise<void> {
  // If counting fails, the dispatch is skipped and the store keeps its former count.
  const count = await forSameCustomer(countUnreadMessages(post));
  appStore.dispatch(globalSlice.actions.setNotificationCount(count));
}

/** The server groups the entries into pages, which don't fit every width. */
export type QuickEntryList = readonly (QuickEntry | readonly QuickEntry[])[];

/**
 * The shape decides: in `[a, [b, c]]`, `a` is read as a single entry and `[b, c]` as a page, so
 * the grouping survives the reading.
 */
const quickEntryOrPage = (value: unknown) =>
  Array.isArray(value) ? listOf(quickEntry)(value) : quickEntry(value);

const quickEntries = record({ homeQuickEntryList: listOf(quickEntryOrPage) });

export const fetchQuickEntries = singleFlight(async (post: Post): Promise<QuickEntryList> => {
  const answer = await post('/velk-service-user/home/quickEntry').then(answerOf(quickEntries));
  return answer.homeQuickEntryList;
});
