/*
 * Checks how push messages pass from expo-notifications to the application, with that library
 * replaced by mocks. The tests play the system: they call the registered listeners themselves or
 * set the response that the library remembers. The module keeps the identifier of the last tap
 * between tests, so each tap here needs an identifier of its own, unless it is meant as a
 * repetition.
 */
import * as Notifications from 'expo-notifications';
import {
  dismissMessages,
  onForegroundMessage,
  onOpenedMessage,
  requestPushPermission,
  takeLaunchMessage,
} from './pushMessaging';

jest.mock('expo-notifications', () => ({
  AndroidImportance: { HIGH: 6 },
  addNotificationReceivedListener: jest.fn(),
  addNotificationResponseReceivedListener: jest.fn(),
  clearLastNotificationResponse: jest.fn(),
  // Rejects at each call, for the last test, which needs a dismissal that fails.
  dismissAllNotificationsAsync: async () => {
    throw new Error('No such service');
  },
  getLastNotificationResponse: jest.fn(),
  requestPermissionsAsync: jest.fn(),
  setNotificationChannelAsync: jest.fn(),
}));

const data = { type: '3ds', challengeId: '7' };

test('the data of a message is read where the system puts it', () => {
  const heard = jest.fn();
  // A message heard in the foreground has its data in the trigger while the content has none. Its
  // `notification` part is what makes the second argument `true`.
  const remoteMessage = { data, notification: { title: 'Confirm your payment' } };
  jest.mocked(Notifications.addNotificationReceivedListener).mockImplementation((listener) => {
    const request = { trigger: { type: 'push', remoteMessage }, content: { data: null } };
    listener({ request } as unknown as Notifications.Notification);
    return { remove: jest.fn() };
  });
  onForegroundMessage(heard);
  expect(heard).toHaveBeenCalledWith(data, true);

  // A tapped notification has no `remoteMessage`, so its content is read. The number under
  // `google.sent_time` must drop out, because only texts are passed on.
  const tapped = {
    identifier: '1',
    trigger: { type: 'push', channelId: 'default' },
    content: { data: { ...data, 'google.sent_time': 1 } },
  };
  jest.mocked(Notifications.getLastNotificationResponse).mockReturnValue({
    notification: { request: tapped },
  } as unknown as Notifications.NotificationResponse);
  expect(takeLaunchMessage()).toEqual(data);
});

test('one tap is told once, as the start of the application or as any other', () => {
  const tap = (identifier: string) =>
    ({
      notification: { request: { identifier, trigger: null, content: { data } } },
    }) as unknown as Notifications.NotificationResponse;
  const heard = jest.fn();
  onOpenedMessage(heard);
  // The listener that `onOpenedMessage` has just registered, taken from the mock so that the test
  // can send taps through it.
  const tell = jest.mocked(Notifications.addNotificationResponseReceivedListener).mock
    .lastCall?.[0];
  const last = jest.mocked(Notifications.getLastNotificationResponse);

  tell?.(tap('2'));
  // The same tap comes again as the launch response: its identifier is already remembered, so the
  // result is null.
  last.mockReturnValue(tap('2'));
  expect(takeLaunchMessage()).toBeNull();

  // Now the other way round: the launch response takes tap 3 first, and the listener must stay
  // silent about it. That leaves tap 2 as the one call heard.
  last.mockReturnValue(tap('3'));
  expect(takeLaunchMessage()).toEqual(data);
  tell?.(tap('3'));
  expect(heard.mock.calls).toEqual([[data]]);
});

test('the channel of the messages makes itself heard before the customer is asked', async () => {
  const open = jest.mocked(Notifications.setNotificationChannelAsync);
  // The check runs at the moment of asking. A channel opened only afterwards would make it throw,
  // and the request would reject.
  jest.mocked(Notifications.requestPermissionsAsync).mockImplementationOnce(async () => {
    expect(open).toHaveBeenCalledWith('default', {
      name: expect.any(String),
      importance: Notifications.AndroidImportance.HIGH,
      enableVibrate: true,
    });
    return { granted: true } as Notifications.NotificationPermissionsStatus;
  });
  expect(await requestPushPermission()).toMatchObject({ granted: true });
});

test('messages that can not be taken away hold nobody up', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  await dismissMessages();
  expect(warn).toHaveBeenCalledTimes(1);
});
