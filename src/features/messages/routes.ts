/*
 * Lists the two message screens for the navigator and declares their parameters for the whole app.
 */
import type { RouteEntry } from '@/kit/navigation/RouteEntry';
import { Notification, type NotificationParams } from './screens/Notification';
import { NotificationDetail, type NotificationDetailParams } from './screens/NotificationDetail';

/**
 * Merged into the library's own list of routes, which types navigation. The keys must equal the
 * route names below, and undefined lets a screen open without parameters.
 */
declare global {
  namespace ReactNavigation {
    interface RootParamList {
      Notification: NotificationParams | undefined;
      NotificationDetail: NotificationDetailParams | undefined;
    }
  }
}

export const messageRoutes = [
  {
    routeName: 'Notification',
    getComponent: () => Notification,
    linkParams: ['tab'],
    title: 'notification__title',
  },
  {
    routeName: 'NotificationDetail',
    getComponent: () => NotificationDetail,
    title: 'notification__title',
  },
] satisfies RouteEntry[];
