import type { Text } from '../../wire/Language';
import { customerRecords } from '../../world/records';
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
