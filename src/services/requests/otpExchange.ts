import { number, text } from '@/engine/http/readers';
import { createRounds } from '@/engine/utilities/createRounds';
import { isUntold } from './toldFailures';

/** What answers to the sending of a code have in common. */
export const sentCode = { otpPrefix: text, resendIntervalSeconds: number };

/** What the server tells about a code that it sent. Further members travel along for the caller. */
export type OtpSession = {
  /** Shown before the cells: the message carries it too. */
  otpPrefix?: string;
  phoneNum?: string;
  phoneCode?: string;
  /** Seconds before another code may be asked for. */
  resendIntervalSeconds?: number;
};

export type OtpState<Session extends OtpSession> = {
  show: boolean;
  session?: Session;
  /** When another code may be asked for, in epoch milliseconds. */
  countdownEndsAt?: number;
};

type ExchangeOptions<Session extends OtpSession> = {
  send: () => Promise<Session>;
  /** Names the exchange beyond the life of its screen. */
  getResumeKey: () => string | undefined;
  /** The sheet can't open. One that is open says itself that no other code was sent. */
  onUnsent: (failure: unknown) => void;
  onChange: (changes: Partial<OtpState<Session>>) => void;
};

type AcceptedAnswer<Session> = { session: Session; countdownEndsAt: number };

export const DEFAULT_RESEND_INTERVAL_SECONDS = 60;

/** Exchanges that a screen may come back to while their countdown runs. */
const resumable = new Map<string, AcceptedAnswer<OtpSession>>();

export function resendIntervalOf({ resendIntervalSeconds }: OtpSession): number {
  const isUsable = typeof resendIntervalSeconds === 'number' && resendIntervalSeconds > 0;
  return isUsable ? resendIntervalSeconds : DEFAULT_RESEND_INTERVAL_SECONDS;
}

/**
 * The exchange of codes behind one screen. Only the answer to the newest send counts; a later send that
 * fails, or a reset, makes an answer stale all the same.
 */
export function createOtpExchange<Session extends OtpSession>({
  send,
  getResumeKey,
  onUnsent,
  onChange,
}: ExchangeOptions<Session>) {
  const sends = createRounds();
  let pendingStart: Promise<Session> | undefined;

  const open = () => onChange({ show: true });

  async function sendCode(): Promise<{ session: Session; isStale: boolean }> {
    const isNewest = sends.begin();
    const session = await send();
    const isStale = !isNewest();
    if (!isStale) accept(session);
    return { session, isStale };
  }

  function accept(session: Session): void {
    const countdownEndsAt = Date.now() + resendIntervalOf(session) * 1000;
    const resumeKey = getResumeKey();
    if (resumeKey) resumable.set(resumeKey, { session, countdownEndsAt });
    onChange({ session, countdownEndsAt });
  }

  async function sendFirst(): ReturnType<typeof sendCode> {
    const sending = sendCode();
    const isNewest = sends.follow();
    try {
      return await sending;
    } catch (failure) {
      // Whoever has dropped the exchange wants no code any more.
      if (isNewest()) onUnsent(failure);
      throw failure;
    }
  }

  async function request(): Promise<Session> {
    return (await sendFirst()).session;
  }

  async function begin(): Promise<Session> {
    const live = takeLive<Session>(getResumeKey());
    if (live) {
      onChange({ ...live, show: true });
      return live.session;
    }
    const { session, isStale } = await sendFirst();
    if (!isStale) open();
    return session;
  }

  /** Opens the sheet for a live exchange or a new one. Calls at the same time share one start. */
  function start(): Promise<Session> {
    if (pendingStart) return pendingStart;
    const ownStart = begin().finally(() => {
      if (pendingStart === ownStart) pendingStart = undefined;
    });
    pendingStart = ownStart;
    return ownStart;
  }

  /** Whoever comes back gets another code: this one may be used up. */
  function forget(): void {
    const resumeKey = getResumeKey();
    if (resumeKey) resumable.delete(resumeKey);
  }

  function reset(): void {
    pendingStart = undefined;
    sends.begin();
    forget();
    onChange({ show: false, session: undefined, countdownEndsAt: undefined });
  }

  /** The sheet's resend. A stale answer calls neither back: what made it stale is under way. */
  async function resend(onSent: () => void, onFailed: (message?: string) => void): Promise<void> {
    try {
      const { isStale } = await sendCode();
      if (!isStale) onSent();
    } catch (failure) {
      onFailed(unsentReason(failure));
    }
  }

  return { request, start, open, close: () => onChange({ show: false }), forget, reset, resend };
}

/** What the code's sheet says when no other code was sent: nothing beside what the request has told. */
export function unsentReason(failure: unknown): string | undefined {
  const { msg }: { msg?: string } = Object(failure);
  return msg ?? (isUntold(failure) ? undefined : '');
}

function takeLive<Session extends OtpSession>(
  resumeKey: string | undefined,
): AcceptedAnswer<Session> | undefined {
  const entry = resumeKey ? resumable.get(resumeKey) : undefined;
  if (!resumeKey || !entry) return undefined;
  // A resume key belongs to one flow, whose answers all have the same members.
  if (entry.countdownEndsAt > Date.now()) return entry as AcceptedAnswer<Session>;
  resumable.delete(resumeKey);
  return undefined;
}
