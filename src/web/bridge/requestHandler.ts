/*
 * Handles a page's get and post calls to the app server. A call passes the path checks, takes a
 * place among those in flight, and is sent; posts go through the challenge flow, gets don't. A
 * failure is turned into an outcome with a code, so the loan tracking and the page receive both
 * endings in the same way. The set of running ids and the open-challenge flag belong to one
 * handler and are shared by all its calls.
 */
import { velkHttpClient } from '@/engine/http/velkHttpClient';
import { isFundraLoanApplyPath, trackFundraApplication } from '@/tracking/trackFundraApplication';
import {
  readAnswer,
  runWithChallenge,
  type ServerAnswer,
  type ShowChallenge,
} from '../challenge/runWithChallenge';
import { BRIDGE_ERR, type BridgeHandler, CHALLENGE_ERR } from './bridgeProtocol';
import { BridgeRefusal, defineCall, invalid, type Outcome } from './defineCall';
import { readFailure } from './readFailure';
import { isListedPath, isSafePath, type PathRules } from './requestRules';

const MAX_INFLIGHT = 10;

/** The server has this application already: the page sent it twice. */
const REPEATED_SUBMISSION = 10022220;

const challengeCodes: readonly number[] = Object.values(CHALLENGE_ERR);

type RequestOptions = {
  getLanguage: () => string;
  showChallenge: ShowChallenge;
  rules?: PathRules | null;
};

type ServerCall = {
  method: 'get' | 'post';
  path: string;
  /** Whatever the page gave. */
  data: unknown;
};

/**
 * Lets a page call the app server as the signed-in user. The user sees nothing of it, but for the
 * code that the server may ask for; success and failure alike go to the page.
 */
export function createRequestHandler({
  getLanguage,
  showChallenge,
  rules,
}: RequestOptions): BridgeHandler {
  const inFlight = new Set<string>();
  // Wrapped once per handler: wrapped inside `send`, each call would have a flag of its own and
  // two challenges could open together.
  const showOneChallenge = oneAtATime(showChallenge);

  const send = async ({ method, path, data }: ServerCall): Promise<ServerAnswer> => {
    const headers = { language: getLanguage() };
    if (method === 'post') return runWithChallenge(path, data, showOneChallenge, { headers });
    return readAnswer(await velkHttpClient.get(path, { params: data, headers }));
  };

  return defineCall('request', {
    read: ({ method, path, data }): ServerCall => {
      if (method !== 'post' && method !== 'get') throw invalid('invalid method');
      if (!isSafePath(path)) throw invalid('invalid path');
      if (!isListedPath(path, rules)) {
        throw new BridgeRefusal(BRIDGE_ERR.FORBIDDEN_PATH, 'path not allowed');
      }
      // Only null and undefined become {}; 0, false and '' go out as given.
      return { method, path, data: data ?? {} };
    },
    run: async (call, requestId) => {
      if (inFlight.has(requestId)) throw invalid('duplicate requestId');
      // Nothing is awaited between these checks and the add, so two calls can't take the same
      // place. With 9 running a tenth enters; an eleventh is refused until one ends. A post that
      // waits for the user's code keeps its place.
      if (inFlight.size >= MAX_INFLIGHT) {
        throw new BridgeRefusal(BRIDGE_ERR.TOO_MANY, 'too many in-flight requests');
      }
      inFlight.add(requestId);
      // `catch` comes first, so `outcome` is set after a failure too and the tracking below still
      // runs; `finally` frees the id either way.
      const outcome = await send(call)
        .catch(describeFailure)
        .finally(() => inFlight.delete(requestId));
      trackLoanApplication(call, outcome);
      return outcome;
    },
  });
}

/** A second challenge would cover the first, so the server's next wish for one is turned down. */
function oneAtATime(showChallenge: ShowChallenge): ShowChallenge {
  let isOpen = false;
  return async (request) => {
    // Returned, not thrown: `runWithChallenge` turns any nonzero code into the refusal.
    if (isOpen) return { code: CHALLENGE_ERR.QUOTA_EXHAUSTED, msg: 'otp challenge busy' };
    isOpen = true;
    try {
      // Without this await, `finally` would clear the flag while the challenge is still open.
      return await showChallenge(request);
    } finally {
      isOpen = false;
    }
  };
}

function describeFailure(failure: unknown): Outcome {
  const { code, msg } = readFailure(failure);
  if (code === undefined) return { code: BRIDGE_ERR.NETWORK, msg: msg ?? 'network error' };
  return { code, msg };
}

/**
 * A server answer carries no code, so the default 0 stands for success.
 */
function trackLoanApplication({ method, path }: ServerCall, { code = 0 }: Outcome): void {
  if (method !== 'post' || !isFundraLoanApplyPath(path) || challengeCodes.includes(code)) return;
  // A repeat is neither success nor failure: 10022220 reports 'idempotent_replay' as result and as
  // submission type, with '10022220' as the error code.
  const isRepeated = code === REPEATED_SUBMISSION;
  const failed = isRepeated ? 'idempotent_replay' : 'failure';
  trackFundraApplication('applicationSubmitSubmitResult', {
    result: code === 0 ? 'success' : failed,
    submission_type: isRepeated ? 'idempotent_replay' : 'new',
    application_source: 'APP',
    error_code: code === 0 ? undefined : code === BRIDGE_ERR.NETWORK ? 'network' : String(code),
  });
}
