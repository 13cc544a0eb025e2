import type { InternalAxiosRequestConfig } from 'axios';

/** What the request step writes on a request for the steps that handle its answer. */
type RequestMarks = {
  /** The request was encrypted, so its answer may be. */
  __cryptoOn?: boolean;
  /** The caller's own body, kept for sending the request once more. */
  __rawData?: unknown;
  /** The request is itself the second attempt. */
  __skewRetried?: boolean;
  /** JSON text of the plain body: it tells duplicates apart when the body is ciphertext. */
  __plainBody?: string;
  /** The login that the request was sent in, as `TokenService` counts them. */
  __login?: number;
  __inspectorId?: string;
  __inspectorStart?: number;
};

export interface MarkedRequest extends InternalAxiosRequestConfig<unknown>, RequestMarks {}
