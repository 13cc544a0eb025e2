import { useEffect, useRef } from 'react';
import { TokenService } from '@/engine/session/TokenService';
import { useLatest } from '@/hooks';

/**
 * Keeps what was typed when a step is left without a save, so that it is there on the way back.
 * Gives the function that says that the step is saved.
 */
export function useStepDraft<Values>(
  keep: (values: Values) => void,
  getValues: () => Values,
): () => void {
  const isSaved = useRef(false);
  const getLatest = useLatest({ keep, getValues });

  useEffect(() => {
    const login = TokenService.getInstance().getLogin();
    return () => {
      // A form that goes because its customer was signed out leaves nothing for the next one.
      if (isSaved.current || TokenService.getInstance().getLogin() !== login) return;
      const latest = getLatest();
      latest.keep(latest.getValues());
    };
  }, [getLatest]);

  return () => {
    isSaved.current = true;
  };
}
