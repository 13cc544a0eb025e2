/*
 * Lists a customer's messages a page at a time, marks them as read, and hooks the writing of
 * messages into card transactions. The handlers work on the list that messagesOf returns, which is
 * also where notify adds new ones. Titles and texts are stored in both languages, and the caller's
 * language is chosen only when a message is described.
 */
import { siteAddress } from '../../server/webSite';
import { Refusal } from '../../wire/answerCodes';
import type { Area, Call } from '../Area';
import { onTransaction } from '../cards/transactions';
import { pageOf } from '../pageOf';
import { type Message, messagesOf } from './records';
import { tellOfTransaction } from './tellOfTransaction';

// Registered while the module loads, so importing it has this effect besides supplying the area.
onTransaction(tellOfTransaction);

export const messages: Area = {
  signedIn: {
    '/velk-service-user/notification/list': (call) => {
      const all = messagesOf(call.customer);
      const current = Number(call.query.get('current') ?? 1);
      const size = Number(call.query.get('size') ?? 12);
      // Only records is cut to the page; total and unRead count the whole list, whichever page is
      // asked for.
      return {
        notifies: {
          records: pageOf(all, current, size).items.map((message) =>
            describeMessage(message, call),
          ),
          total: all.length,
        },
        unRead: all.filter(({ isRead }) => !isRead).length,
      };
    },
    '/velk-service-user/notification/read/one': ({ customer, fields }) => {
      const id = fields.number('messageId');
      const message = messagesOf(customer).find((candidate) => candidate.id === id);
      if (!message) {
        throw new Refusal(10050020, { en: 'The message does not exist.', zh: '该消息不存在。' });
      }
      message.isRead = true;
    },
    '/velk-service-user/notification/read/all': ({ customer }) => {
      for (const message of messagesOf(customer)) message.isRead = true;
    },
  },
};

function describeMessage(message: Message, { language, origin }: Call) {
  const { id, title, text, sentAt, isRead, agreementId } = message;
  return {
    messageId: id,
    title: title[language],
    message: text[language].replaceAll('{site}', siteAddress(origin)),
    sendTime: sentAt,
    readFlag: isRead ? 1 : 0,
    ...(agreementId && { messageType: 'PRIVACY_AGREEMENT', agreementId }),
  };
}
