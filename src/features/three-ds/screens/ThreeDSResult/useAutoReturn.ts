import { useEffect, useEffectEvent, useReducer } from 'react';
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
