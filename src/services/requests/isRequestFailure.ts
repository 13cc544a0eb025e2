import { isAxiosError, isCancel } from 'axios';

/**
 * Tells what a server call rejects with, which the user has heard of by then, from a fault of the
 * application. A refusal is the server's envelope, a broken call an error of the client.
 */
export function isRequestFailure(failure: unknown): boolean {
  return !(failure instanceof Error) || isAxiosError(failure) || isCancel(failure);
}
