import Constants from 'expo-constants';
import { isDevice } from 'expo-device';
import {
  AndroidImportance,
  addNotificationReceivedListener,
  addNotificationResponseReceivedListener,
  clearLastNotificationResponse,
  dismissAllNotificationsAsync,
  getDevicePushTokenAsync,
  getLastNotificationResponse,
  getPermissionsAsync,
  type Notification,
  type NotificationResponse,
  requestPermissionsAsync,
  setNotificationChannelAsync,
} from 'expo-notifications';
import { Platform } from 'react-native';

/** The texts that the app server attached to a push message. */
export type PushData = Readonly<Record<string, string>>;

export type PushPermission = {
  granted: boolean;
  /** As the system calls it, for the log. */
  status: string;
  /** False once the system no longer shows its own prompt. */
  canAskAgain: boolean;
};

/** An emulator receives no pushes. */
export const isPhysicalDevice: boolean = isDevice;

/** From Android 13 on the user grants notifications at run time; before, they are on by default. */
export const hasRuntimePushPermission = Number(Platform.Version) >= 33;

export async function getPushPermission(): Promise<PushPermission> {
  const { granted, status, canAskAgain } = await getPermissionsAsync();
  return { granted, status, canAskAgain };
}

/** Shows the system's prompt when it still may; otherwise tells how things stand. */
export async function requestPushPermission(): Promise<PushPermission> {
  await openChannel();
  const { granted, status, canAskAgain } = await requestPermissionsAsync();
  return { granted, status, canAskAgain };
}

/** The token under which the push service reaches this installation. */
export async function getDeviceToken(): Promise<string> {
  await openChannel();
  const { data } = await getDevicePushTokenAsync();
  return data;
}

/** `hasNotification`: with the application closed, the system would have shown the message. */
type ForegroundListener = (data: PushData, hasNotification: boolean) => void;

/** Hears messages that arrive while the application is open. The system shows nothing for them. */
export function onForegroundMessage(listener: ForegroundListener): () => void {
  const subscription = addNotificationReceivedListener((notification) =>
    listener(readData(notification), Boolean(remoteMessageOf(notification)?.notification)),
  );
  return () => subscription.remove();
}

/** Hears notifications that the user taps while the application runs, in front or behind. */
export function onOpenedMessage(listener: (data: PushData) => void): () => void {
  const subscription = addNotificationResponseReceivedListener((response) => {
    const data = takeTapped(response);
    if (data) listener(data);
  });
  return () => subscription.remove();
}

/** Gives out, once, the notification whose tap started the application, if one did. */
export function takeLaunchMessage(): PushData | null {
  const response = getLastNotificationResponse();
  return response && takeTapped(response);
}

/** Takes away the messages that the system still shows. Never rejects. */
export async function dismissMessages(): Promise<void> {
  try {
    await dismissAllNotificationsAsync();
  } catch (failure) {
    console.warn('[push] messages not dismissed', failure);
  }
}

let lastTapped: string | undefined;

/** The system may tell of one tap both as the one that started the application and as any other. */
function takeTapped({ notification }: NotificationResponse): PushData | null {
  clearLastNotificationResponse();
  const { identifier } = notification.request;
  if (identifier === lastTapped) return null;
  lastTapped = identifier;
  return readData(notification);
}

/**
 * Notifications of this channel appear over other applications, as a payment that waits for approval
 * must. The system asks for permission only once a channel exists.
 */
async function openChannel(): Promise<void> {
  await setNotificationChannelAsync('default', {
    name: Constants.expoConfig?.name ?? 'default',
    importance: AndroidImportance.HIGH,
    enableVibrate: true,
  });
}

/** As the push service brought it; absent in a tapped notification. */
function remoteMessageOf({ request: { trigger } }: Notification) {
  return trigger && 'remoteMessage' in trigger ? trigger.remoteMessage : undefined;
}

/** A message heard by the application keeps its data beside the trigger, a tapped one in the content. */
function readData(notification: Notification): PushData {
  const data = remoteMessageOf(notification)?.data ?? notification.request.content.data ?? {};
  const texts = Object.entries(data).filter(
    (entry): entry is [string, string] => typeof entry[1] === 'string',
  );
  return Object.fromEntries(texts);
}
