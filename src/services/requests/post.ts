import type { AxiosRequestConfig } from 'axios';

/**
 * Resolves with the payload alone, whatever it holds: `answerOf` makes the caller's record of it. It
 * is an empty object when the server sent none.
 */
export type Post = (
  path: string,
  body?: unknown,
  settings?: AxiosRequestConfig,
) => Promise<unknown>;

export type Get = (path: string, query?: object, settings?: AxiosRequestConfig) => Promise<unknown>;
