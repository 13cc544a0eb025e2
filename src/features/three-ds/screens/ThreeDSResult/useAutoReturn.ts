import { useEffect, useEffectEvent, useReducer } from 'react';
import { getApplicationState, onApplicationState } from '@/platform/applicationState';
import { nextReturn, waitingReturn } from './autoReturn';

type AutoReturnOptions = {
  isReady: boolean;
  isInterrupted: boolean;
  onDue: () => void;
};

/** Gives the seconds that are left until the return to the merchant, while they are counted. */
export function useAutoReturn({ isReady, isInterrupted, onDue }: AutoReturnOptions) {
  const [state, send] = useReducer(nextReturn, waitingReturn);
  const isDue = state.name === 'due';
  const secondsLeft = state.name === 'counting' ? state.secondsLeft : undefined;

  useEffect(() => {
    if (isInterrupted) send('interrupted');
    else if (isReady) send('ready');
  }, [isReady, isInterrupted]);

  // Behind other applications the countdown stands still: whoever comes back later is left alone.
  useEffect(() => {
    if (getApplicationState() === 'background') send('interrupted');
    return onApplicationState((state) => {
      if (state !== 'active') send('interrupted');
    });
  }, []);

  useEffect(() => {
    if (secondsLeft === undefined) return;
    const timer = setTimeout(() => send('secondPassed'), 1000);
    return () => clearTimeout(timer);
  }, [secondsLeft]);

  const giveWay = useEffectEvent(onDue);
  useEffect(() => {
    if (isDue) giveWay();
  }, [isDue]);

  return secondsLeft;
}
