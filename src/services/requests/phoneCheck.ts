import { text } from '@/engine/http/readers';
import { isRecord } from '@/engine/utilities/isRecord';
import type { Post } from './post';

export type PhoneValues = { areaCode: string; phoneNumber: string };

/** Opaque proof that a code was right; whoever sets the password hands it on. */
export type CheckCredentials = string | Record<string, unknown>;

/** Nothing when the server gave no proof: then there is nothing to go on with. */
export function checkPhoneCode(
  post: Post,
  path: string,
  check: PhoneValues,
): Promise<CheckCredentials | undefined> {
  return post(path, check).then(readCredentials);
}

export function readCredentials(answer: unknown): CheckCredentials | undefined {
  return isRecord(answer) && Object.keys(answer).length > 0 ? answer : text(answer) || undefined;
}
