import { useEffect, useState } from 'react';
import { useToast } from '@/kit';
import type { ToastOptions } from '@/kit/overlays/createToastHost';

/**
 * Gives the function that shows a loading toast for as long as something is under way, at the longest
 * until the screen closes. A message that has taken the toast's place by then stays.
 */
export function useLoadingToast(look: Omit<ToastOptions, 'duration'> = { isLoading: true }) {
  const toast = useToast();
  const [shown] = useState(() => new Set<string>());
  useEffect(
    () => () => {
      for (const id of shown) toast.close(id);
    },
    [shown, toast],
  );

  return async <Result>(work: () => Promise<Result>): Promise<Result> => {
    const id = toast.show({ ...look, duration: null });
    shown.add(id);
    try {
      return await work();
    } finally {
      shown.delete(id);
      toast.close(id);
    }
  };
}
