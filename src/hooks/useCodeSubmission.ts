import { useEffect, useEffectEvent } from 'react';

/**
 * Submits the code that is typed once it is complete and no other is on its way. Only the answer to
 * “Resend” tells by what reference the server knows the new code, so one that is typed earlier waits
 * for it, and can be changed until then.
 */
export function useCodeSubmission(
  code: string,
  { isDue, submit }: { isDue: boolean; submit: (code: string) => void },
): void {
  const submitNow = useEffectEvent(submit);
  useEffect(() => {
    if (!isDue) return;
    // The last digit is drawn before anything sets to work. What has gone by then submits nothing.
    const timer = setTimeout(() => submitNow(code));
    return () => clearTimeout(timer);
  }, [code, isDue]);
}
