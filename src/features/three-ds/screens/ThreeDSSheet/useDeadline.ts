import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { appStore } from '@/engine/store/appStore';
import { threeDSSlice } from '@/engine/store/slices/threeDSSlice';
import { useAppDispatch } from '@/engine/store/useAppDispatch';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { onApplicationState } from '@/platform/applicationState';
import { getThreeDSController } from '../../offers/getThreeDSController';
import { readDeadline } from './deadline';

const { setOtpLayerOpen, setView } = threeDSSlice.actions;

/**
 * Whether the time to answer is up. When it runs out, whatever was being entered ends, and the server
 * is asked what became of the payment.
 */
export function useDeadline(): boolean {
  const dispatch = useAppDispatch();
  const remaining = useAppSelector(({ threeDS }) => threeDS.remaining);
  const status = useAppSelector(({ threeDS }) => threeDS.status);
  const [isOver, setIsOver] = useState(() => readDeadline(remaining, Date.now(), 0).isOver);
  const checks = useRef(0);
  const isCheckOwed = useRef(false);

  const check = () => {
    // The controller asks nothing while an answer is being verified: that may still settle it.
    isCheckOwed.current = appStore.getState().threeDS.status === 'verifying';
    if (!isCheckOwed.current) void getThreeDSController().refreshRemaining();
  };

  const runOut = useEffectEvent(() => {
    setIsOver(true);
    dispatch(setOtpLayerOpen(false));
    dispatch(setView('confirm'));
    check();
  });

  useEffect(() => {
    const deadline = readDeadline(remaining, Date.now(), checks.current);
    checks.current = deadline.checks;
    setIsOver(deadline.isOver);
    if (deadline.checkInMs === null) return;
    const timer = setTimeout(runOut, deadline.checkInMs);
    return () => clearTimeout(timer);
  }, [remaining]);

  // While the phone sleeps the timer stands still, and the time runs out all the same.
  const lookAgain = useEffectEvent(() => {
    if (readDeadline(remaining, Date.now(), 0).isOver) runOut();
  });
  useEffect(
    () =>
      onApplicationState((state) => {
        if (state === 'active') lookAgain();
      }),
    [],
  );

  const checkIfOwed = useEffectEvent(() => {
    if (isCheckOwed.current) check();
  });
  useEffect(() => {
    if (status === 'pending') checkIfOwed();
  }, [status]);

  return isOver;
}
