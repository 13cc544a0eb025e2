import { useEffect, useState } from 'react';
import { useAppSelector } from '@/engine/store/useAppSelector';

/** As long as it takes to see that it is another payment, and to hold back a finger on its way. */
const SEEING_MS = 1000;

/**
 * The payment that the user has had before their eyes. A newer one may take the sheet at any moment,
 * with its buttons where those of the last one were.
 */
export function useSeenPayment(): string | null {
  const shownId = useAppSelector(({ threeDS }) => threeDS.detail?.challengeId ?? null);
  const [seenId, setSeenId] = useState<string | null>(null);

  useEffect(() => {
    const timer = setTimeout(() => setSeenId(shownId), SEEING_MS);
    return () => {
      clearTimeout(timer);
      setSeenId(null);
    };
  }, [shownId]);

  return seenId;
}
