import { randomBytes } from 'node:crypto';
import type { SandboxSettings } from '../settings';
import { encryptText } from './cipher';

export type Answer = { code: number; msg: string; data: unknown };

/** Encrypts the data of an answer under a key of its own; code and message travel in clear. */
export function sealAnswer(answer: Answer, keys: SandboxSettings): object {
  if (answer.data === null) return answer;
  const answerKey = randomBytes(8).toString('hex');
  return {
    ...answer,
    data: encryptText(JSON.stringify(answer.data), answerKey, keys.vector),
    encipher: { key: encryptText(answerKey, keys.wrappingKey, keys.vector) },
  };
}
