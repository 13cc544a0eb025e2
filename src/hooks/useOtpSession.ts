import { useState } from 'react';
import { createOtpExchange, type OtpSession, type OtpState } from '@/services/requests/otpExchange';
import { useLatest } from './useLatest';
import { useOutcome } from './useOutcome';
import { useStaysOpen } from './useStaysOpen';

export { DEFAULT_RESEND_INTERVAL_SECONDS, resendIntervalOf } from '@/services/requests/otpExchange';

/**
 * Holds the exchange of a code by text message for a screen: `send` makes the server send one. With
 * a `resumeKey`, coming back while the countdown runs reopens the sheet instead of sending another.
 */
export function useOtpSession<Session extends OtpSession>(
  send: () => Promise<Session>,
  { resumeKey }: { resumeKey?: string } = {},
) {
  const { tellFailure } = useOutcome();
  const isOpen = useStaysOpen();
  const getSend = useLatest(send);
  const getResumeKey = useLatest(resumeKey);
  const [state, setState] = useState<OtpState<Session>>({ show: false });
  const [exchange] = useState(() =>
    createOtpExchange<Session>({
      send: () => getSend()(),
      getResumeKey,
      onUnsent: (failure) => {
        if (isOpen()) tellFailure(failure);
      },
      onChange: (changes) => setState((previous) => ({ ...previous, ...changes })),
    }),
  );
  const { show, session, countdownEndsAt } = state;
  const { request, start, open, close, forget, reset, resend } = exchange;

  return {
    show,
    session,
    request,
    start,
    open,
    close,
    reset,
    /** For the sheet in which the code is typed. */
    panelProps: {
      show,
      optPrefix: session?.otpPrefix,
      phoneNum: session?.phoneNum,
      phoneCode: session?.phoneCode,
      resendIntervalSeconds: session?.resendIntervalSeconds,
      countdownEndsAt,
      onClose: close,
      onResent: resend,
      onUsedUp: forget,
    },
  };
}
