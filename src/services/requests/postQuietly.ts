import type { ResponseEnvelope } from '@/engine/http/envelopes';
import { velkHttpClient } from '@/engine/http/velkHttpClient';
import type { Post } from './post';

/**
 * For what is brought up to date after the customer has been told of a success: a failure of it is
 * none of theirs, and its text would take the place of that notice.
 */
export const postQuietly: Post = async (path, body, settings) => {
  const answer = await velkHttpClient.post<ResponseEnvelope>(path, body, settings);
  return answer.data.data;
};
