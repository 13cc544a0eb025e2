import { answerOf, record, required, text, textOrNumber } from '@/engine/http/readers';
import { currency } from '@/engine/store/records/currency';
import type { Post } from '@/services/requests/post';

const BASE = '/velk-virtual-account/virtualAccount/token';

const binding = record({
  /** Absent while the customer has registered none. */
  tokenAddress: text,
  /** There: the address was proven by a signature, and isn't typed any more. */
  userUid: textOrNumber,
  /** Of the account that the tokens go to. */
  currency,
});

/** The outside address from which the customer's tokens come. */
export const fetchBinding = (post: Post) =>
  post(`${BASE}/getThirdToken/v2`).then(answerOf(binding));

type Registration = {
  tokenAddress: string;
  userId: string | number | undefined;
  accountId: string | number | undefined;
};

/** Resolves with whether the typed address is the customer's now; it may be somebody else's. */
export async function registerAddress(post: Post, registration: Registration): Promise<boolean> {
  const answer = await post(`${BASE}/bindThirdToken/v2`, registration).then(
    answerOf(required(text)),
  );
  return answer === 'success';
}

/** Leads the customer's tokens to another of their accounts from now on. */
export const switchTokens = (post: Post, accountId: string | number | undefined) =>
  post(`${BASE}/switch`, { accountId });
