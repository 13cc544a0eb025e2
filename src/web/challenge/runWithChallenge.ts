import type { RawAxiosRequestHeaders } from 'axios';
import { number, type Read, record, required, text, withDefault } from '@/engine/http/readers';
import { velkHttpClient } from '@/engine/http/velkHttpClient';
import { isRecord } from '@/engine/utilities/isRecord';
import type { CheckCredentials } from '@/services/requests/phoneCheck';
import type { CHALLENGE_ERR } from '../bridge/bridgeProtocol';
import { BridgeRefusal } from '../bridge/defineCall';

/** The code that the server wants to see before it does what it was asked. */
const serverChallenge = record({
  challengeId: required(text),
  challengeType: withDefault(text, 'SMS_OTP'),
  maskedMobile: withDefault(text, ''),
  /** 0 when the challenge doesn't expire. */
  expireSeconds: withDefault(number, 0),
});

export type ChallengeRequest = Read<typeof serverChallenge> & {
  /** The call that it was asked with. */
  path: string;
};

export type ChallengeError = (typeof CHALLENGE_ERR)[keyof typeof CHALLENGE_ERR];

export type ChallengeResult =
  | { code: 0; checkCredentials: CheckCredentials; sessionId: string }
  | { code: ChallengeError; msg: string };

export type ShowChallenge = (request: ChallengeRequest) => Promise<ChallengeResult>;

export type ServerAnswer = {
  msg: string;
  data: unknown;
};

/**
 * Posts to the app server. When it asks for a code first, the user enters it and the same call goes
 * out again with the proof. Rejects with the server's failure or with that of the challenge.
 */
export async function runWithChallenge(
  path: string,
  body: unknown,
  showChallenge: ShowChallenge,
  { headers }: { headers?: RawAxiosRequestHeaders } = {},
): Promise<ServerAnswer> {
  const post = async (content: unknown): Promise<ServerAnswer> =>
    readAnswer(await velkHttpClient.post(path, content, { headers }));

  const answer = await post(body);
  const challenge = readChallenge(path, answer.data);
  if (!challenge) return answer;

  const result = await showChallenge(challenge);
  if (result.code !== 0) throw new BridgeRefusal(result.code, result.msg);
  const { challengeId } = challenge;
  return post({
    ...(isRecord(body) && body),
    challengeId,
    checkCredentials: result.checkCredentials,
  });
}

export function readAnswer({ data: envelope }: { data: Partial<ServerAnswer> }): ServerAnswer {
  return { msg: envelope.msg ?? '', data: envelope.data ?? null };
}

function readChallenge(path: string, data: unknown): ChallengeRequest | undefined {
  if (!isRecord(data) || data.needOtp !== true) return undefined;
  const challenge = serverChallenge(data.challenge);
  return challenge && { path, ...challenge };
}
