import type { SandboxSettings } from '../settings';
import { answerCode, Refusal } from './answerCodes';
import { decryptText, digest, isSignatureOf } from './cipher';

const TIME_WINDOW = 5 * 60_000;

export type Device = { id: string; name: string; platform: string; model: string };

/** A request as the areas see it: checked, and in clear. */
export type OpenedEnvelope = {
  device: Device;
  body: Record<string, unknown>;
  token: string | null;
  encrypted: boolean;
};

type Seal = { key: string; sign: string; time: string; nonce: string };

/** Remembers the nonces of one time window, so that a captured request can't be sent again. */
export class SeenNonces {
  private readonly times = new Map<string, number>();

  isNew(nonce: string, now: number): boolean {
    for (const [seen, time] of this.times) {
      if (now - time <= 2 * TIME_WINDOW) break;
      this.times.delete(seen);
    }
    if (this.times.has(nonce)) return false;
    this.times.set(nonce, now);
    return true;
  }
}

/**
 * Reads the envelope around a POST. An encrypted one must carry a signature over exactly the text
 * that it encrypts, a time near the server's and a nonce not seen before. A plain one passes as it
 * is: test builds can switch encryption off.
 */
export function openEnvelope(
  text: string,
  path: string,
  keys: SandboxSettings,
  nonces: SeenNonces,
  now: Date,
): OpenedEnvelope {
  const envelope = parseRecord(text);
  const device = readDevice(envelope.device);
  if (!isRecord(envelope.encipher)) {
    const token = typeof envelope.token === 'string' ? envelope.token : null;
    return { device, body: toRecord(envelope.body), token, encrypted: false };
  }

  const seal = readSeal(envelope.encipher);
  const { bodyText, token } = decryptEnvelope(envelope, seal, keys);
  const signed = ['POST', signedPath(path), digest(bodyText), seal.time, seal.nonce].join('\n');
  if (!isSignatureOf(seal.sign, signed, keys.signingKey)) {
    throw new Refusal(answerCode.wrongSignature, 'The request signature is not valid.');
  }
  if (!(Math.abs(Number(seal.time) - now.getTime()) <= TIME_WINDOW)) {
    throw new Refusal(answerCode.outsideTimeWindow, 'The request time is not valid.');
  }
  if (!nonces.isNew(seal.nonce, now.getTime())) {
    throw new Refusal(answerCode.repeatedRequest, 'The request was sent before.');
  }
  return { device, body: toRecord(JSON.parse(bodyText)), token, encrypted: true };
}

/** The gateway signs what follows the service's name: the path without its first segment. */
function signedPath(path: string): string {
  return path.replace(/^\/[^/]+(?=\/)/, '');
}

function decryptEnvelope(envelope: Record<string, unknown>, seal: Seal, keys: SandboxSettings) {
  try {
    const requestKey = decryptText(seal.key, keys.wrappingKey, keys.vector);
    const { body, token } = envelope;
    return {
      bodyText: decryptText(String(body), requestKey, keys.vector),
      token: typeof token === 'string' ? decryptText(token, requestKey, keys.vector) : null,
    };
  } catch {
    throw unreadable();
  }
}

function readSeal(seal: Record<string, unknown>): Seal {
  const { key, sign, time, nonce } = seal;
  if ([key, sign, time, nonce].some((member) => typeof member !== 'string')) throw unreadable();
  return { key: String(key), sign: String(sign), time: String(time), nonce: String(nonce) };
}

function readDevice(device: unknown): Device {
  const { id, name, platform, model } = toRecord(device);
  const text = (value: unknown) => (typeof value === 'string' ? value : '');
  return { id: text(id), name: text(name), platform: text(platform), model: text(model) };
}

function parseRecord(text: string): Record<string, unknown> {
  try {
    const value: unknown = JSON.parse(text);
    if (isRecord(value)) return value;
  } catch {
    // Told below, as for any other text that holds no envelope.
  }
  throw unreadable();
}

function unreadable(): Refusal {
  return new Refusal(answerCode.unreadableRequest, 'The request could not be read.');
}

function toRecord(value: unknown): Record<string, unknown> {
  return isRecord(value) ? value : {};
}

export function isRecord(value: unknown): value is Record<string, unknown> {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}
