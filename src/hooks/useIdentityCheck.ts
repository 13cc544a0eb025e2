import { useEffect, useRef } from 'react';
import { type IdentityCheckResult, startIdentityCheck } from '@/platform/identityCheck';
import { askForCamera } from '@/services/phone/askForCamera';
import { useStaysOpen } from './useStaysOpen';

const COMPLETED = '0000';

/**
 * Gives the function that has the identity vendor check somebody. It resolves with what came of it, or
 * with nothing when the vendor's own service failed. Whoever leaves the screen is told nothing more.
 */
export function useIdentityCheck() {
  const isOpen = useStaysOpen();
  const stop = useRef(() => {});
  useEffect(() => () => stop.current(), []);

  return async (token: string, datacenter: string) => {
    // A vendor's service that has to ask for it may never tell how it ended. A refusal it does tell.
    await askForCamera().catch((failure) =>
      console.warn('[identity] could not ask for the camera', failure),
    );
    return new Promise<IdentityCheckResult | undefined>((resolve) => {
      if (!isOpen()) return;
      stop.current = startIdentityCheck(token, datacenter, {
        onResult: resolve,
        onError: () => resolve(undefined),
      });
    });
  };
}

/** Whether a check ran to its end. */
export const isCompletedCheck = ({ code }: IdentityCheckResult): boolean => code === COMPLETED;
