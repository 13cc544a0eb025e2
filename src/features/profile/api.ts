/*
 * Holds the profile feature's requests to the server. Most take the caller's `post`, send to a
 * fixed path and pass the answer through a reader built from a record description, from which the
 * exported types are derived as well. The customer record is also written to the shared
 * `UserInfoService`, and saves of the alert amount go through one module-level queue of turns.
 */
import { appVersionInfo } from '@/engine/configuration/appVersionInfo';
import { ENV } from '@/engine/environment/env';
import { answerOf, listOf, number, type Read, record, required, text } from '@/engine/http/readers';
import { inMajorUnits } from '@/engine/http/wireAmounts';
import type { Currency } from '@/engine/store/records/currency';
import { givenUserInfo, UserInfoService } from '@/engine/user/UserInfoService';
import { createObservable } from '@/engine/utilities/createObservable';
import { createTurns } from '@/services/requests/createTurns';
import { forSameCustomer } from '@/services/requests/forSameCustomer';
import type { Post } from '@/services/requests/post';

/** Brings the stored record of the customer up to date. */
export async function refreshUserInfo(post: Post): Promise<void> {
  const request = post('/velk-service-user/customer/info').then(answerOf(givenUserInfo));
  // The request is already under way when `forSameCustomer` receives it. The record is saved only
  // once that resolves, so a rejection leaves the stored one as it was.
  const answer = await forSameCustomer(request);
  UserInfoService.getInstance().saveUserInfo(answer);
}

/** A device that has signed in, as it described itself. */
const deviceRecord = record({ deviceName: text, deviceModel: text, lastLoginTime: text });

/**
 * Derived from the reader, so a field added to the record above appears in the type too.
 */
export type DeviceRecord = Read<typeof deviceRecord>;

export function fetchDevices(post: Post) {
  return post('/velk-service-auth/device').then(answerOf(listOf(deviceRecord)));
}

const paymentAlertSettings = record({
  /** In major units, like the amounts to choose from; 0 stands for every payment. */
  thresholdAmount: number,
  thresholdCurrency: text,
  availableThresholds: required(listOf(number)),
});

export type PaymentAlertSettings = Read<typeof paymentAlertSettings> & {
  thresholdCurrency: string;
};

export async function fetchPaymentAlertSettings(
  post: Post,
  currency: Currency,
): Promise<PaymentAlertSettings> {
  const path = '/velk-service-user/push/notification/getSettings';
  const settings = await post(path, { currency }).then(answerOf(paymentAlertSettings));
  // The answer is spread last: its currency wins, and the one asked for stands in when the answer
  // has no such key.
  return { thresholdCurrency: currency, ...settings };
}

/** So many saves of the amount have ended after their page was left. */
export const endedSaves = createObservable(0);

/**
 * Lives outside the pages, so saves from a page that was left and from one opened later share the
 * same turns.
 */
const saves = createTurns();

export function saveAlertThreshold(post: Post, amount: number, thresholdCurrency: Currency) {
  // Passes a function and not a running request, which leaves it to `saves` when the request is
  // sent.
  return saves.take(() =>
    post('/velk-service-user/push/notification/setThreshold', {
      thresholdAmount: inMajorUnits(amount),
      thresholdCurrency,
    }),
  );
}

export function fetchAppVersionInfo(post: Post) {
  const question = { currentAppVersion: ENV.version, timestamp: Date.now() };
  return post('/velk-service-user/settings/launch/v2', question).then(answerOf(appVersionInfo));
}

/**
 * No reader is applied, as `handleLogout` needs only to know when the request has settled.
 */
export function signOut(post: Post) {
  return post('/velk-service-auth/login/out');
}
