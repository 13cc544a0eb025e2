import type { Text } from '../../wire/Language';
import type { Customer } from '../../world/Customer';
import { timeOf } from '../../world/dates';
import { customerRecords } from '../../world/records';
import type { World } from '../../world/World';
import { graceMessages } from './demoData';

export type Message = {
  id: number;
  title: Text;
  /** "{site}" stands for the address of the issuer's web site. */
  text: Text;
  sentAt: string;
  isRead: boolean;
  /** The agreement that the message is about. */
  agreementId?: string;
};

/** The newest first. */
export const messagesOf = customerRecords((): Message[] => [], { grace: graceMessages });

type News = Pick<Message, 'title' | 'text'> & {
  /** The route that the notification opens. */
  screen: string;
};

/** Leaves a message with the customer, and has the phone tell of it. */
export function notify(world: World, customer: Customer, { title, text, screen }: News): void {
  const messages = messagesOf(customer);
  const id = Math.max(1000, ...messages.map((message) => message.id)) + 1;
  messages.unshift({ id, title, text, sentAt: timeOf(world.now()), isRead: false });
  world.push(customer, { title, body: text, data: { screen } });
}
