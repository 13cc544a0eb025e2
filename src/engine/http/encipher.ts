import { bytesToHex } from '@noble/hashes/utils.js';
import { ENV } from '@/engine/environment/env';
import { isRecord } from '@/engine/utilities/isRecord';
import { buildSettings } from '@/platform/buildSettings';
import { randomBytes } from '@/platform/random';
import { getEffectiveEncipherMode } from './encipherOverride';
import type { EncipheredEnvelope, RequestEnvelope } from './envelopes';
import { sealEnvelope } from './sealEnvelope';
import { serverNow } from './serverClock';
import { signPath } from './signPath';
import { decryptText, type SharedKeys } from './wireCipher';

export const ENCIPHER = {
  mode: '21',
  iv: buildSettings.requestVector,
  tempKeyLength: 16,
  nonceBytes: 16,
} as const;

const ENCIPHER_OFF = '-1';
const KEY_CHARACTERS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789-_';

const sharedKeys: SharedKeys = {
  wrappingKey: buildSettings.requestWrappingKey,
  signingKey: buildSettings.requestSigningKey,
  vector: ENCIPHER.iv,
};

/** Whether a request sent now is encrypted. */
export function isEncipherOn(): boolean {
  return getEffectiveEncipherMode() !== ENCIPHER_OFF;
}

/** Encrypts an envelope under a new key and signs it for the request that carries it. */
export function encipher(
  envelope: RequestEnvelope,
  request: { method?: string; url?: string; baseURL?: string },
): EncipheredEnvelope {
  const target = {
    method: request.method ?? 'POST',
    path: signPath(request),
    version: ENV.version,
    mode: ENCIPHER.mode,
  };
  const seal = {
    requestKey: drawRequestKey(),
    nonce: bytesToHex(randomBytes(ENCIPHER.nonceBytes)),
    time: String(serverNow()),
  };
  return sealEnvelope(envelope, target, seal, sharedKeys);
}

/** 64 characters to choose from divide the 256 values of a byte evenly: each is equally likely. */
function drawRequestKey(): string {
  const bytes = randomBytes(ENCIPHER.tempKeyLength);
  return Array.from(bytes, (byte) => KEY_CHARACTERS.charAt(byte % KEY_CHARACTERS.length)).join('');
}

/** The answer with its data in clear. The server may also answer unencrypted: that passes as it is. */
export function decrypt(answer: unknown): unknown {
  if (!isRecord(answer) || typeof answer.data !== 'string') return answer;
  const wrappedKey = isRecord(answer.encipher) ? answer.encipher.key : undefined;
  if (typeof wrappedKey !== 'string' || wrappedKey === '') return answer;
  const answerKey = decryptText(wrappedKey, sharedKeys.wrappingKey, sharedKeys.vector);
  return { ...answer, data: JSON.parse(decryptText(answer.data, answerKey, sharedKeys.vector)) };
}
