import * as Notifications from 'expo-notifications';
import { getLaunchMessage, onForegroundMessage, onOpenedMessage } from './pushMessaging';

jest.mock('expo-notifications', () => ({
  addNotificationReceivedListener: jest.fn(),
  addNotificationResponseReceivedListener: jest.fn(),
  clearLastNotificationResponse: jest.fn(),
  getLastNotificationResponse: jest.fn(),
}));

const data = { type: '3ds', challengeId: '7' };

test('the data of a message is read where the system puts it', () => {
  const heard = jest.fn();
  jest.mocked(Notifications.addNotificationReceivedListener).mockImplementation((listener) => {
    const request = { trigger: { type: 'push', remoteMessage: { data } }, content: { data: null } };
    listener({ request } as unknown as Notifications.Notification);
    return { remove: jest.fn() };
  });
  onForegroundMessage(heard);
  expect(heard).toHaveBeenCalledWith(data);

  const tapped = {
    trigger: { type: 'push', channelId: 'default' },
    content: { data: { ...data, 'google.sent_time': 1 } },
  };
  jest.mocked(Notifications.getLastNotificationResponse).mockReturnValue({
    notification: { request: tapped },
  } as unknown as Notifications.NotificationResponse);
  expect(getLaunchMessage()).toEqual(data);
});

test('a tap in the running application is not taken for its start', () => {
  const response = {
    notification: { request: { trigger: null, content: { data } } },
  } as unknown as Notifications.NotificationResponse;
  jest.mocked(Notifications.getLastNotificationResponse).mockReturnValue(response);
  jest.mocked(Notifications.clearLastNotificationResponse).mockImplementation(() => {
    jest.mocked(Notifications.getLastNotificationResponse).mockReturnValue(null);
  });
  const heard = jest.fn();
  onOpenedMessage(heard);
  jest.mocked(Notifications.addNotificationResponseReceivedListener).mock.lastCall?.[0](response);
  expect(heard).toHaveBeenCalledWith(data);
  expect(getLaunchMessage()).toBeNull();
});
