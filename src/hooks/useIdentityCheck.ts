import { useEffect, useRef } from 'react';
import { type IdentityCheckResult, startIdentityCheck } from '@/platform/identityCheck';

const COMPLETED = '0000';

/**
 * Gives the function that has the identity vendor check somebody. It resolves with what came of it, or
 * with nothing when the vendor's own service failed. Whoever leaves the screen is told nothing more.
 */
export function useIdentityCheck() {
  const stop = useRef(() => {});
  useEffect(() => () => stop.current(), []);

  return (token: string, datacenter: string) =>
    new Promise<IdentityCheckResult | undefined>((resolve) => {
      stop.current = startIdentityCheck(token, datacenter, {
        onResult: resolve,
        onError: () => resolve(undefined),
      });
    });
}

/** Whether a check ran to its end. */
export const isCompletedCheck = ({ code }: IdentityCheckResult): boolean => code === COMPLETED;
