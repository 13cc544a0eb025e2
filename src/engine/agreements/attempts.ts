import { LOGOUT_CODES } from '@/engine/http/responseStep';
import { TokenService } from '@/engine/session/TokenService';
import { waitAtMost } from '@/engine/utilities/waitAtMost';

const WAIT_LIMIT_MS = 2000;

/** The members that a refused call's envelope has and a transport failure may have. */
export type Failure = {
  code?: unknown;
  msg?: unknown;
  data?: unknown;
};

export function readFailure(failure: unknown): Failure {
  return typeof failure === 'object' && failure !== null ? failure : {};
}

/** Runs an attempt a second time when the first fails, unless its login has ended meanwhile. */
export async function retryOnce<T>(attempt: () => Promise<T>, label: string): Promise<T> {
  const login = TokenService.getInstance().getLogin();
  try {
    return await attempt();
  } catch (failure) {
    const hasLoginEnded = TokenService.getInstance().getLogin() !== login;
    if (hasLoginEnded || LOGOUT_CODES.includes(Number(readFailure(failure).code))) throw failure;
    console.warn(`[agreementConsent] ${label} 首次失败,重试一次`, failure);
    return attempt();
  }
}

/** Waits for a promise for a moment only; resolves with nothing when that has passed. */
export function raceWithTimeout<T>(
  promise: Promise<T>,
  timeoutMessage: string,
): Promise<T | undefined> {
  return waitAtMost(promise, WAIT_LIMIT_MS, () =>
    console.warn(timeoutMessage, { waitMs: WAIT_LIMIT_MS }),
  );
}
