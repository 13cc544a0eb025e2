import { act } from '@testing-library/react-native/pure';
import * as front from '@/platform/applicationState';
import { pass } from './pass';

type Timer = { callAt: number };

const listTimers = (): Timer[] => {
  const { clock }: { clock?: { timers?: Record<string, Timer> } } = Object(setTimeout);
  return Object.values(clock?.timers ?? {});
};

/**
 * Stands in for the phone where the application leaves the front. Until it is back its timers stand
 * still, while the clock goes on and answers arrive. For files of screen tests, after
 * `prepareScreenTests`.
 *
 *     await leave();
 *     await comeBack(60_000);
 */
export function preparePhoneFront() {
  const listeners = new Set<(state: front.ApplicationState) => void>();
  let present: front.ApplicationState;

  beforeEach(() => {
    listeners.clear();
    present = 'active';
    jest.spyOn(front, 'getApplicationState').mockImplementation(() => present);
    jest.spyOn(front, 'onApplicationState').mockImplementation((listener) => {
      listeners.add(listener);
      return () => listeners.delete(listener);
    });
  });

  const tell = (state: front.ApplicationState) =>
    act(async () => {
      present = state;
      for (const listener of listeners) listener(state);
    });

  /** `tap`: what brings the customer back, if it isn't the icon. The application hears of it first. */
  const wake = async (after: number, tap?: () => void) => {
    jest.setSystemTime(Date.now() + after);
    if (tap) await act(async () => tap());
    await tell('active');
  };

  return {
    /** The customer turns to another application, or switches the phone off. */
    leave: () => tell('background'),
    /** They are back after this time. What was due meanwhile comes now, each timer once. */
    comeBack: async (after: number, tap?: () => void) => {
      const timers = listTimers();
      await wake(after, tap);
      for (const timer of timers) timer.callAt = Math.max(Date.now(), timer.callAt - after);
      await pass();
    },
    /** The phone has slept for this time. Its timers have as long to go as they had before. */
    wake: async (after: number, tap?: () => void) => {
      await wake(after, tap);
      await pass();
    },
  };
}
