import {
  answerOf,
  number,
  type Read,
  record,
  required,
  text,
  textOrNumber,
  withDefault,
} from '@/engine/http/readers';
import { pageOf } from '@/services/requests/pagedList';
import type { Post } from '@/services/requests/post';

export const MESSAGE_TYPE_PRIVACY_AGREEMENT = 'PRIVACY_AGREEMENT';

const notifyRecord = record({
  messageId: required(textOrNumber),
  title: text,
  /** May hold web addresses. */
  message: text,
  sendTime: text,
  /** 1: the customer has read it. */
  readFlag: number,
  messageType: text,
  /** The agreement that the message is about. */
  agreementId: text,
});

export type NotifyRecord = Read<typeof notifyRecord>;

const messages = record({
  notifies: pageOf(notifyRecord),
  /** It may be left out where there are none. */
  unRead: withDefault(number, 0),
});

/** Pages are numbered from 1. */
export function fetchMessages(post: Post, current: number, size: number) {
  const path = '/velk-service-user/notification/list';
  return post(path, undefined, { params: { current, size } }).then(answerOf(messages));
}

export function markMessageRead(post: Post, messageId: NotifyRecord['messageId']) {
  return post('/velk-service-user/notification/read/one', { messageId });
}

export function markAllMessagesRead(post: Post) {
  return post('/velk-service-user/notification/read/all');
}
