import type { Text } from './Language';

/** The envelope codes that the server itself gives; areas have their own for their refusals. */
export const answerCode = {
  success: 0,
  notSignedIn: 401,
  loginEnded: 11020010,
  loginUnknown: 11020090,
  outsideTimeWindow: 11010110,
  wrongSignature: 11010120,
  repeatedRequest: 11010130,
  unreadableRequest: 11010140,
  missingField: 10010010,
  serverFault: 10010500,
} as const;

/**
 * Thrown by whatever handles a call to refuse it with a code and a text for the customer. A text in
 * one language is for developers: it tells what is wrong with the request itself.
 */
export class Refusal extends Error {
  constructor(
    readonly code: number,
    readonly text: Text | string,
    readonly data: unknown = null,
  ) {
    super(typeof text === 'string' ? text : text.en);
  }
}
