import type { AxiosRequestConfig } from 'axios';

/** Resolves with the payload alone: an empty object when the server sent none. */
export type Post = <Data = unknown>(
  path: string,
  body?: unknown,
  settings?: AxiosRequestConfig,
) => Promise<Data>;

export type Get = <Data = unknown>(
  path: string,
  query?: object,
  settings?: AxiosRequestConfig,
) => Promise<Data>;
