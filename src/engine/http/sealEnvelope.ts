import type { EncipheredEnvelope, RequestEnvelope } from './envelopes';
import { bodyHash, encryptText, type SharedKeys, signHmac } from './wireCipher';

/** What is drawn anew for every request. */
export type Seal = { requestKey: string; nonce: string; time: string };

type SignedParts = { method: string; path: string; bodyPlain: string; ts: string; nonce: string };

export function buildSignString({ method, path, bodyPlain, ts, nonce }: SignedParts): string {
  return [method.toUpperCase(), path, bodyHash(bodyPlain), ts, nonce].join('\n');
}

/**
 * Encrypts and signs an envelope. It depends on its arguments alone, so that it can be tested and
 * timed anywhere. One and the same text of the body is signed and encrypted.
 */
export function sealEnvelope(
  envelope: RequestEnvelope,
  target: { method: string; path: string; version: string; mode: string },
  seal: Seal,
  keys: SharedKeys,
): EncipheredEnvelope {
  const { body, token, ...clearMembers } = envelope;
  const { requestKey, nonce, time } = seal;
  const bodyPlain = JSON.stringify(body) ?? '{}';
  const signed = buildSignString({ ...target, bodyPlain, ts: time, nonce });
  return {
    ...clearMembers,
    body: encryptText(bodyPlain, requestKey, keys.vector),
    token: token ? encryptText(token, requestKey, keys.vector) : null,
    version: target.version,
    encipher: {
      mode: target.mode,
      key: encryptText(requestKey, keys.wrappingKey, keys.vector),
      sign: signHmac(keys.signingKey, signed),
      time,
      nonce,
    },
  };
}
