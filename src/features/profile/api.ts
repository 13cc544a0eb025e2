import type { AppVersionInfo } from '@/engine/configuration/appVersionInfo';
import { ENV } from '@/engine/environment/env';
import type { Currency } from '@/engine/store/records/currency';
import { type UserInfo, UserInfoService } from '@/engine/user/UserInfoService';
import { forSameCustomer } from '@/services/requests/forSameCustomer';
import type { Post } from '@/services/requests/post';

/** Brings the stored record of the customer up to date. */
export async function refreshUserInfo(post: Post): Promise<void> {
  const answer = await forSameCustomer(post<UserInfo>('/velk-service-user/customer/info'));
  UserInfoService.getInstance().saveUserInfo(answer);
}

/** A device that has signed in, as it described itself. */
export type DeviceRecord = { deviceName?: string; deviceModel?: string; lastLoginTime?: string };

export async function fetchDevices(post: Post): Promise<DeviceRecord[]> {
  const answer = await post('/velk-service-auth/device');
  return Array.isArray(answer) ? answer : [];
}

export type PaymentAlertSettings = {
  /** In major units, like the amounts to choose from; 0 stands for every payment. */
  thresholdAmount: number;
  thresholdCurrency: string;
  availableThresholds: number[];
};

export async function fetchPaymentAlertSettings(
  post: Post,
  currency: Currency,
): Promise<PaymentAlertSettings | undefined> {
  const path = '/velk-service-user/push/notification/getSettings';
  const answer = await post<Partial<PaymentAlertSettings>>(path, { currency });
  const { thresholdAmount, thresholdCurrency = currency, availableThresholds } = answer;
  if (thresholdAmount === undefined || !availableThresholds) return undefined;
  return { thresholdAmount, thresholdCurrency, availableThresholds };
}

/** The amount goes as text: a number of that name would be sent in cents. */
export function saveAlertThreshold(post: Post, amount: number, thresholdCurrency: Currency) {
  return post('/velk-service-user/push/notification/setThreshold', {
    thresholdAmount: String(amount),
    thresholdCurrency,
  });
}

export function fetchAppVersionInfo(post: Post) {
  return post<Partial<AppVersionInfo>>('/velk-service-user/settings/launch/v2', {
    currentAppVersion: ENV.version,
    timestamp: Date.now(),
  });
}

export function signOut(post: Post) {
  return post('/velk-service-auth/login/out');
}
