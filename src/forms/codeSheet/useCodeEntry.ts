import { isAxiosError } from 'axios';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { createRounds } from '@/engine/utilities/createRounds';
import { resendIntervalOf, useCodeSubmission, useSecondsUntil } from '@/hooks';
import { useLocalization } from '@/i18n/useLocalization';
import type { PinInputHandle } from '@/kit/inputs/PinInput';
import { useToast } from '@/kit/overlays/useToast';
import { isUntold } from '@/services/requests/toldFailures';

export type CodeEntryOptions<Result> = {
  show: boolean;
  /** The number of digits. */
  length?: number;
  /** How long the resend button stays locked. */
  resendIntervalSeconds?: number;
  /** When a lock that began earlier ends, in epoch milliseconds. */
  countdownEndsAt?: number;
  /** Verifies the code. */
  onSubmit: (code: string) => Promise<Result>;
  /**
   * Called when the sheet is dismissed, which it can't be while a code is verified, and with the
   * result when the code was right.
   */
  onClose?: (result?: Result) => void;
  /** Called with every result that is truthy. */
  onOk?: (result: Result) => void;
  onOk2?: (result: Result) => void;
  /** Takes the JSON text of the failure. */
  onError?: (failure: string) => void;
  onChange?: (code: string) => void;
  /** Asks for a new code. */
  onResent?: (onSent: () => void, onFailed: (message?: string) => void) => void;
  /** Called when the answer to a code got lost, which may count as a wrong one from now on. */
  onUsedUp?: () => void;
};

/** What happens on the code sheet: typing, verifying and asking for another code. */
export function useCodeEntry<Result>(options: CodeEntryOptions<Result>) {
  const { show, length = 6, onChange } = options;
  const { t } = useLocalization();
  const toast = useToast();
  const cells = useRef<PinInputHandle>(null);
  const [code, setCode] = useState('');
  const [errorText, setErrorText] = useState('');
  const [isSubmitting, setSubmitting] = useState(false);
  // What fills a code in may do it twice before anything is drawn.
  const isVerifying = useRef(false);
  const [isResending, setResending] = useState(false);
  const [resends] = useState(createRounds);
  const [lockedUntil, lockUntil] = useState(0);
  const secondsLeft = useSecondsUntil(lockedUntil);

  const lockResending = (earlierEnd = Number.POSITIVE_INFINITY) => {
    lockUntil(Math.min(earlierEnd, Date.now() + resendIntervalOf(options) * 1000));
  };

  const startAfresh = useEffectEvent((isOpening: boolean) => {
    setCode('');
    setErrorText('');
    if (!isOpening) return;

    isVerifying.current = false;
    setSubmitting(false);
    resends.begin();
    setResending(false);
    lockResending(options.countdownEndsAt);
  });
  useEffect(() => startAfresh(show), [show]);

  const textOf = (failure: unknown): string => {
    const { msg }: { msg?: string | null } = Object(failure);
    if (msg) return msg;
    if (isAxiosError(failure)) {
      // The code may be used up, and count as a wrong one now.
      lockUntil(0);
      options.onUsedUp?.();
      // The request has told of the connection, or of the doubt, as well.
      toast.closeAll();
      return t('otp_outcome_unclear');
    }
    // The code is gone from the cells.
    return isUntold(failure) ? t('common_failed_try_again') : '';
  };

  const submit = async (complete: string) => {
    Keyboard.dismiss();
    isVerifying.current = true;
    setSubmitting(true);
    setErrorText('');
    const message = await verify(complete, options, textOf);
    setCode('');
    isVerifying.current = false;
    setSubmitting(false);
    if (message === null) return;

    setErrorText(message);
    cells.current?.focus();
  };

  const type = (typed: string) => {
    // The cells keep a code while it is being verified.
    if (isVerifying.current) return;

    setErrorText('');
    setCode(typed);
    onChange?.(typed);
  };
  useCodeSubmission(code, { isDue: code.length === length && !isResending, submit });

  /** Whoever got behind the sheet before the answer could order, pay or go elsewhere meanwhile. */
  const dismiss = () => {
    if (!isVerifying.current) options.onClose?.();
  };

  const resend = () => {
    // The finger may have been down before the code was complete.
    if (isVerifying.current) return;

    // A second tap may come before the first is drawn, and the sheet may have been opened anew.
    const isNewest = resends.begin();
    setResending(true);
    setErrorText('');
    options.onResent?.(
      () => {
        if (!isNewest()) return;
        setResending(false);
        lockResending();
        cells.current?.focus();
      },
      (reason) => {
        if (!isNewest()) return;
        setResending(false);
        // Unless the server has refused, a code that has waited may be the last or the new one.
        if (!reason) setCode((typed) => (typed.length === length ? '' : typed));
        // Requests say nothing of a time-out. What was told elsewhere leaves the sheet as it was: it may
        // have asked for the new code.
        setErrorText((reason ?? t('networl_timeout')) || errorText);
      },
    );
  };

  return {
    cells,
    code,
    type,
    errorText,
    isLoading: isSubmitting || isResending,
    secondsLeft,
    resend,
    dismiss,
  };
}

/** Verifies a code and tells the caller; gives the text of a failure, null after a success. */
async function verify<Result>(
  code: string,
  { onSubmit, onClose, onOk, onOk2, onError }: CodeEntryOptions<Result>,
  textOf: (failure: unknown) => string,
): Promise<string | null> {
  try {
    const result = await onSubmit(code);
    onClose?.(result);
    if (result) onOk?.(result);
    onOk2?.(result);
    return null;
  } catch (failure) {
    onError?.(JSON.stringify(failure));
    return textOf(failure);
  }
}
