import { answerOf, record, required, text } from '@/engine/http/readers';
import type { Post } from '@/services/requests/post';

const BASE = '/velk-virtual-account/virtualAccount/token';

const nonce = record({ originalMessage: required(text) });

/** What the holder of an address has to sign, to prove that it is theirs. */
export async function fetchMessageToSign(post: Post, address: string): Promise<string> {
  const { originalMessage } = await post(`${BASE}/getNonce`, { address }).then(answerOf(nonce));
  return originalMessage;
}

const verdict = record({ bindStatus: text });

/** Resolves with whether the address that has signed the message is the customer's now. */
export async function bindBySignature(
  post: Post,
  originalMessage: string,
  signature: string,
): Promise<boolean> {
  const body = { originalMessage, signature };
  const { bindStatus } = await post(`${BASE}/verificationSign`, body).then(answerOf(verdict));
  return bindStatus === 'Y';
}
