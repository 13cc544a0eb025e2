/*
 * Sends one tracking event when a range of limits first becomes available.
 */
import { useEffect, useEffectEvent } from 'react';
import { trackCardApplication } from '@/tracking/trackCardApplication';
import type { LimitRange } from './limits';

/** Reports once that limits are offered, and which. */
export function useLimitsShown(limits: LimitRange | undefined): void {
  const isOffered = limits !== undefined;
  const report = useEffectEvent(() =>
    trackCardApplication('creditLimitModuleView', {
      form_step: 'card_personalization',
      is_visible: true,
      min_limit: limits?.preCreditLimitMin,
      max_limit: limits?.preCreditLimitMax,
    }),
  );
  // Depending on the boolean rather than on the range keeps a new object with other limits from
  // being reported again.
  useEffect(() => {
    if (isOffered) report();
  }, [isOffered]);
}
