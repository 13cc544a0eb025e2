/*
 * Builds the message list that a demo customer starts with, from fixed news and from her purchases
 * in US dollars. Dates are derived from today, so the news is equally old whenever the list is
 * built. graceMessages joins both parts, sorts them, and only then gives out ids.
 */
import { daysFrom } from '../../world/dates';
import { closingDay, demoCycleDay } from '../cards/cycle';
import { graceCards } from '../cards/demoData';
import { graceCardTransactions } from '../cards/demoTransactions';
import type { Card } from '../cards/records';
import { paymentMessage } from './paymentMessage';
import type { Message } from './records';

/** What the issuer wrote to her about other things than payments. */
function newsUntil(today: Date): Omit<Message, 'id'>[] {
  const statementDay = closingDay(demoCycleDay(today), today, 0);
  // The {site} marks stay in the stored text and are replaced when a message is listed.
  return [
    {
      title: { en: 'Double miles from S$600', zh: '消费满S$600，里程翻倍' },
      text: {
        en: 'Spend S$600 in a billing cycle with a card that earns miles, and you get twice as many. Terms: {site}/terms {site}/h5/activity/detail?id=88',
        zh: '使用可累积里程的卡片，在一个账单周期内消费满S$600，即可获得双倍里程。条款：{site}/terms {site}/h5/activity/detail?id=88',
      },
      sentAt: `${daysFrom(today, -1)} 09:59:00`,
      isRead: false,
    },
    {
      title: { en: 'Our privacy policy has changed', zh: '隐私政策已更新' },
      text: {
        en: 'We have updated our privacy policy. Please read it when you have a moment.',
        zh: '我们更新了隐私政策，请抽空阅读。',
      },
      sentAt: `${daysFrom(today, -2)} 18:30:00`,
      isRead: false,
      agreementId: 'privacy-2026',
    },
    {
      title: { en: 'Statement ready', zh: '账单已出' },
      text: {
        en: 'Your latest card statement is ready. Please pay by the due date.',
        zh: '您的最新账单已出，请在还款日前还款。',
      },
      sentAt: `${daysFrom(statementDay, 1)} 09:57:00`,
      isRead: true,
    },
  ];
}

/** Her payments in US dollars, which she is alerted to whatever they come to. */
function paymentMessages(today: Date): Omit<Message, 'id'>[] {
  // The cast takes for granted that graceCards has a USD card; without one, reading card.id below
  // would throw.
  const card = graceCards(today).find(({ currency }) => currency === 'USD') as Card;
  // Up to 13 purchases and the three news items make 16, more than the 12 that a list request gets
  // by default.
  return graceCardTransactions(today)
    .filter(({ cardId, kind }) => cardId === card.id && kind === 'purchase')
    .slice(0, 13)
    .map((payment) => ({
      ...paymentMessage(card, payment),
      sentAt: payment.madeAt,
      isRead: true,
    }));
}

/** Enough for more than one page. */
export function graceMessages(today: Date): Message[] {
  // Times are compared as text, which needs the same year-first form in both parts. Ids then count
  // down from 900, so of 16 messages the oldest gets 885, and notify goes on from 1001.
  return [...newsUntil(today), ...paymentMessages(today)]
    .sort((one, other) => (one.sentAt < other.sentAt ? 1 : -1))
    .map((message, index) => ({ ...message, id: 900 - index }));
}
