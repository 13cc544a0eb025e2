/*
 * Lets a signed-in customer page through their messages and mark one or all of them as read. The
 * messages are objects held on the customer, so setting isRead changes what the next list shows
 * and counts.
 */
import type { Message } from '../data/messages';
import { siteAddress } from '../server/webSite';
import { Refusal } from '../wire/answerCodes';
import type { Area } from './Area';

export const messages: Area = {
  signedIn: {
    '/velk-service-user/notification/list': ({ customer, query, origin }) => {
      const size = Number(query.get('size') ?? 12);
      // Pages count from 1, so current 2 with size 12 starts at index 12, and the slice stops
      // before index 24.
      const start = (Number(query.get('current') ?? 1) - 1) * size;
      return {
        notifies: {
          records: customer.messages
            .slice(start, start + size)
            .map((message) => describeMessage(message, siteAddress(origin))),
          total: customer.messages.length,
        },
        unRead: customer.messages.filter(({ isRead }) => !isRead).length,
      };
    },
    '/velk-service-user/notification/read/one': ({ customer, fields }) => {
      const id = fields.number('messageId');
      const message = customer.messages.find((candidate) => candidate.id === id);
      // An unknown id is refused before anything is marked.
      if (!message) throw new Refusal(10050020, 'The message does not exist.');
      message.isRead = true;
    },
    '/velk-service-user/notification/read/all': ({ customer }) => {
      for (const message of customer.messages) message.isRead = true;
    },
  },
};

/**
 * Spreading an undefined agreementId adds nothing, so only a message that has one gets a
 * messageType.
 */
function describeMessage(message: Message, site: string) {
  const { id, title, text, sentAt, isRead, agreementId } = message;
  return {
    messageId: id,
    title,
    message: text.replaceAll('{site}', site),
    sendTime: sentAt,
    readFlag: isRead ? 1 : 0,
    ...(agreementId && { messageType: 'PRIVACY_AGREEMENT', agreementId }),
  };
}
