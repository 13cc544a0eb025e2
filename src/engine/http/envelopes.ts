import type { DeviceInfo } from '@/engine/session/deviceIdentity';

/** What replaces the body of every POST to the app server. */
export type RequestEnvelope = {
  device: DeviceInfo;
  source: 'APP';
  appName: 'Velk-Rovuv';
  /** The caller's body after normalisation; absent when the caller passed none. */
  body?: unknown;
  token: string | null;
  startTime: number;
};

/** The request envelope on the wire: body and token are ciphertext, the rest travels in clear. */
export type EncipheredEnvelope = Omit<RequestEnvelope, 'body' | 'token'> & {
  body: string;
  token: string | null;
  version: string;
  encipher: {
    mode: string;
    /** The per-request key, encrypted under the wrapping key. */
    key: string;
    sign: string;
    time: string;
    nonce: string;
  };
};

/** What the app server answers, and what a refused call rejects with. */
export type ResponseEnvelope<Data = unknown> = {
  /** 0 is success. */
  code: number;
  msg: string;
  data: Data;
};
