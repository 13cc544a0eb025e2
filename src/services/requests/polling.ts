import { isCancel } from 'axios';
import { appStore } from '@/engine/store/appStore';
import type { IntervalHandle } from '@/engine/store/records/intervalHandle';
import { globalSlice } from '@/engine/store/slices/globalSlice';

/** Whether to ask on after an answer or a failure. */
export type PollingStep = 'again' | 'stop';

export type PollingOptions<Subject, Answer> = {
  ask: (subject: Subject) => Promise<Answer>;
  onAnswer: (answer: Answer, subject: Subject) => PollingStep;
  /** Without it a failed question is asked again. A cancelled repeat of a request is no failure. */
  onFailure?: (failure: unknown, subject: Subject) => PollingStep;
  /** In milliseconds. */
  interval: number;
  /** Questions at most, counted from the start. */
  limit?: number;
  /** Looked at before each question, with the time at which the polling started. */
  isExpired?: (subject: Subject, startedAt: number) => boolean;
  /**
   * Runs in place of a question once the subject has expired, and at each later tick until another
   * start or a stop. Nothing else happens while its promise is pending.
   */
  onExpired?: (subject: Subject) => unknown;
} & Pace;

type Pace =
  /**
   * Asks at every tick of the interval, the first time after one. Shared, the interval is listed in
   * the global state, where `clearTimers` ends it.
   */
  | { pace?: 'ticks'; isShared?: boolean }
  /** Asks at once, then one interval after each answer. */
  | { pace: 'pauses'; isShared?: undefined };

export type Polling<Subject> = {
  /** Asks about this subject from now on, and no longer about the one before. */
  start: (subject: Subject) => void;
  stop: () => void;
};

type Round<Subject> = {
  subject: Subject;
  startedAt: number;
  questions: number;
  isBusy: boolean;
  timer?: IntervalHandle;
};

/**
 * Asks the server again and again until something has happened, one question at a time. An answer
 * counts only while its round is the present one and the screen is in front; behind another screen
 * nothing is asked, and the round goes on when the screen is back.
 */
export function createPolling<Subject, Answer>(
  getOptions: () => PollingOptions<Subject, Answer>,
  isInFront: () => boolean = () => true,
): Polling<Subject> {
  let present: Round<Subject> | undefined;

  function start(subject: Subject): void {
    stop();
    const { pace, isShared } = getOptions();
    const round: Round<Subject> = { subject, startedAt: Date.now(), questions: 0, isBusy: false };
    present = round;
    const timer = setTimer(round);
    if (isShared) appStore.dispatch(globalSlice.actions.setTimers(timer));
    if (pace === 'pauses') void tick(round);
  }

  function stop(): void {
    clearInterval(present?.timer);
    present = undefined;
  }

  function setTimer(round: Round<Subject>): IntervalHandle {
    clearInterval(round.timer);
    round.timer = setInterval(() => void tick(round), getOptions().interval);
    return round.timer;
  }

  async function tick(round: Round<Subject>): Promise<void> {
    if (round.isBusy || !isInFront()) return;
    round.isBusy = true;
    try {
      const { isExpired, onExpired } = getOptions();
      if (isExpired?.(round.subject, round.startedAt)) await onExpired?.(round.subject);
      else await ask(round);
    } finally {
      round.isBusy = false;
    }
  }

  async function ask(round: Round<Subject>): Promise<void> {
    round.questions += 1;
    const decide = await questionAbout(round.subject);
    if (!counts(round)) return;

    const step = decide();
    // What was decided may have begun another round.
    if (round !== present) return;
    const { limit = Number.POSITIVE_INFINITY, pace } = getOptions();
    if (step === 'stop' || round.questions >= limit) stop();
    else if (pace === 'pauses') setTimer(round);
  }

  async function questionAbout(subject: Subject): Promise<() => PollingStep> {
    try {
      const answer = await getOptions().ask(subject);
      return () => getOptions().onAnswer(answer, subject);
    } catch (failure) {
      if (isCancel(failure)) return () => 'again';
      return () => getOptions().onFailure?.(failure, subject) ?? 'again';
    }
  }

  function counts(round: Round<Subject>): boolean {
    if (round !== present || !isInFront()) return false;
    const { timerArr } = appStore.getState().global;
    return !getOptions().isShared || timerArr.some((timer) => timer === round.timer);
  }

  return { start, stop };
}
