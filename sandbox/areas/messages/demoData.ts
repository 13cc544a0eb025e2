import { daysFrom } from '../../world/dates';
import type { Message } from './records';

const first: Omit<Message, 'id' | 'sentAt'>[] = [
  {
    title: { en: 'Double miles on dining', zh: '餐饮双倍里程' },
    text: {
      en: 'Dine with your Velk card this month and earn double miles. Terms: {site}/terms Details: {site}/h5/activity/detail?id=88',
      zh: '本月使用您的Velk卡用餐，可获得双倍里程。条款：{site}/terms 详情：{site}/h5/activity/detail?id=88',
    },
    isRead: false,
  },
  {
    title: { en: 'Our privacy policy has changed', zh: '隐私政策已更新' },
    text: {
      en: 'We have updated our privacy policy. Please read it when you have a moment.',
      zh: '我们更新了隐私政策，请抽空阅读。',
    },
    isRead: false,
    agreementId: 'privacy-2026',
  },
  {
    title: { en: 'Statement ready', zh: '账单已出' },
    text: {
      en: 'Your latest card statement is ready. Please pay by the due date.',
      zh: '您的最新账单已出，请在还款日前还款。',
    },
    isRead: true,
  },
];

function paymentMessage(amount: string): Omit<Message, 'id' | 'sentAt'> {
  return {
    title: { en: `Payment of S$ ${amount}`, zh: `付款 S$ ${amount}` },
    text: {
      en: 'A payment was made with your Velk Everyday Card.',
      zh: '您的Velk Everyday Card有一笔付款。',
    },
    isRead: true,
  };
}

/** Enough for more than one page. */
export function graceMessages(today: Date): Message[] {
  const payments = Array.from({ length: 13 }, (_, index) =>
    paymentMessage((18 + index * 7).toFixed(2)),
  );
  return [...first, ...payments].map((message, index) => ({
    ...message,
    id: 900 - index,
    sentAt: `${daysFrom(today, -index)} 09:${String(59 - index).padStart(2, '0')}:00`,
  }));
}
