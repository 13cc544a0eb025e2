import { Refusal } from '../../wire/answerCodes';
import type { SignedInCall } from '../Area';
import { uploadsOf } from './Uploads';

/** Publishes the document at an address that nobody can guess, for its own customer alone. */
export function showDocument({ world, customer, origin }: SignedInCall, fileId: string): string {
  const content = uploadsOf(world).received.get(fileId);
  if (!content || !fileId.startsWith(`${customer.userId}/`)) {
    throw new Refusal(10060031, { en: 'The file does not exist.', zh: '该文件不存在。' });
  }
  const suffix = fileId.slice(fileId.lastIndexOf('.') + 1);
  return `${origin}${world.documents.publish(content, `document.${suffix}`)}`;
}
