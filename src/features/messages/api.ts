import type { PagedListPage } from '@/services/requests/pagedList';
import type { Post } from '@/services/requests/post';

export const MESSAGE_TYPE_PRIVACY_AGREEMENT = 'PRIVACY_AGREEMENT';

export type NotifyRecord = {
  messageId: string | number;
  title?: string;
  /** May hold web addresses. */
  message?: string;
  sendTime?: string;
  /** 1: the customer has read it. */
  readFlag?: number;
  messageType?: string;
  /** The agreement that the message is about. */
  agreementId?: string;
};

type MessagesAnswer = { notifies?: PagedListPage<NotifyRecord>; unRead?: number };

/** Pages are numbered from 1. */
export function fetchMessages(post: Post, current: number, size: number) {
  const path = '/velk-service-user/notification/list';
  return post<MessagesAnswer>(path, undefined, { params: { current, size } });
}

export function markMessageRead(post: Post, messageId: NotifyRecord['messageId']) {
  return post('/velk-service-user/notification/read/one', { messageId });
}

export function markAllMessagesRead(post: Post) {
  return post('/velk-service-user/notification/read/all');
}
