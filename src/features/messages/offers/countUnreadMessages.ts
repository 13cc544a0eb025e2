import type { Post } from '@/services/requests/post';
import { fetchMessages } from '../api';

/** The server tells the number beside any page of messages. */
export async function countUnreadMessages(post: Post): Promise<number> {
  return (await fetchMessages(post, 1, 1)).unRead;
}
