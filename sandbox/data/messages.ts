import { daysFrom } from './dates';

export type Message = {
  id: number;
  title: string;
  /** "{site}" stands for the address of the issuer's web site. */
  text: string;
  sentAt: string;
  isRead: boolean;
  /** The agreement that the message is about. */
  agreementId?: string;
};

/** Enough for more than one page, the newest first. */
export function createMessages(today: Date): Message[] {
  const first = [
    {
      title: 'Double miles on dining',
      text: 'Dine with your Velk card this month and earn double miles. Terms: {site}/terms {site}/h5/activity/detail?id=88',
      isRead: false,
    },
    {
      title: 'Our privacy policy has changed',
      text: 'We have updated our privacy policy. Please read it when you have a moment.',
      isRead: false,
      agreementId: 'privacy-2026',
    },
    {
      title: 'Statement ready',
      text: 'Your latest card statement is ready. Please pay by the due date.',
      isRead: true,
    },
  ];
  const payments = Array.from({ length: 13 }, (_, index) => ({
    title: `Payment of S$ ${(18 + index * 7).toFixed(2)}`,
    text: 'A payment was made with your Velk Everyday Card.',
    isRead: true,
  }));
  return [...first, ...payments].map((message, index) => ({
    ...message,
    id: 900 - index,
    sentAt: `${daysFrom(today, -index)} 09:${String(59 - index).padStart(2, '0')}:00`,
  }));
}
