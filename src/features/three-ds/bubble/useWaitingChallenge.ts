import { useEffect, useState } from 'react';
import type { RemainingAnchor } from '@/engine/store/records/challengeRecords';
import { threeDSSlice } from '@/engine/store/slices/threeDSSlice';
import { useAppDispatch } from '@/engine/store/useAppDispatch';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { usePolling } from '@/hooks';
import { getThreeDSApi } from '../api';
import { remainingFromDetail, secondsLeft } from '../controller/remaining';
import { isBubbleFirstTime, markReviewTapped } from '../offers/hintMarks';
import { useNow } from '../useNow';

const { setBanner } = threeDSSlice.actions;
const TICK_MS = 1000;
const ASK_AGAIN_MS = 10_000;

/**
 * The challenge that the customer has closed with time left, as the server knows it. One that can't be
 * answered any more is forgotten.
 */
export function useWaitingChallenge() {
  const dispatch = useAppDispatch();
  const challengeId = useAppSelector(({ threeDS }) => threeDS.bannerChallengeId);
  const [anchor, setAnchor] = useState<RemainingAnchor | null>(null);
  const now = useNow(anchor && TICK_MS, anchor);
  const seconds = secondsLeft(anchor, now);
  const isOver = anchor !== null && seconds === 0;

  // It may be answered elsewhere, or by an answer that took long.
  const { start, stop } = usePolling({
    ask: (id: string) => getThreeDSApi().fetchChallengeDetail(id),
    onAnswer: (answer) => {
      if (answer.ok && answer.data.status === 'PENDING') {
        setAnchor(remainingFromDetail(answer.data, Date.now()));
        return 'again';
      }
      if (anchor && !answer.ok && answer.kind === 'network') return 'again';
      dispatch(setBanner(null));
      return 'stop';
    },
    interval: ASK_AGAIN_MS,
    pace: 'pauses',
  });
  useEffect(() => {
    if (!challengeId) return undefined;
    start(challengeId);
    return () => {
      stop();
      setAnchor(null);
    };
  }, [challengeId, start, stop]);

  useEffect(() => {
    if (isOver) dispatch(setBanner(null));
  }, [isOver, dispatch]);

  return { challengeId, seconds };
}

/** Whether the hint at the history is due, asked anew for each challenge; null until that is known. */
export function useFirstTimeHint(challengeId: string | null) {
  const [isFirstTime, setIsFirstTime] = useState<boolean | null>(null);

  useEffect(() => {
    if (!challengeId) return undefined;
    let isAwaited = true;
    isBubbleFirstTime().then(
      (answer) => isAwaited && setIsFirstTime(answer),
      () => {},
    );
    return () => {
      isAwaited = false;
    };
  }, [challengeId]);

  const endHint = () => {
    markReviewTapped();
    setIsFirstTime(false);
  };
  return { isFirstTime, endHint };
}
