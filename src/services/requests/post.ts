import type { AxiosRequestConfig } from 'axios';
import type { WireNumber } from '@/engine/http/wireAmounts';

/**
 * The members of a call. Left as numbers, amounts would be sent in cents or not, as their names
 * happen to end: `wireAmounts` says what is meant.
 */
export type RequestBody = {
  [name: string]: unknown;
  [amount: `${string}Amount`]: string | WireNumber | undefined;
};

/**
 * Resolves with the payload alone, whatever it holds: `answerOf` makes the caller's record of it. It
 * is an empty object when the server sent none.
 */
export type Post = (
  path: string,
  body?: RequestBody,
  settings?: AxiosRequestConfig,
) => Promise<unknown>;

export type Get = (path: string, query?: object, settings?: AxiosRequestConfig) => Promise<unknown>;
