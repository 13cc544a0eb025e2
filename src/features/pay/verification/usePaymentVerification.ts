import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { failedLoads } from '@/engine/http/failedLoads';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { createRounds } from '@/engine/utilities/createRounds';
import { useOutcome } from '@/hooks';
import { isPasswordRefused } from '@/services/requests/errorPolicy';
import { BIOLOGY_ID, isProofRefused } from '@/services/requests/payPassword';

export type VerificationMode = 'biometric' | 'password';

/** Wrong passwords after which only a reset leads on. */
export const MAX_WRONG_TRIES = 3;

/** One time that the sheet is open in one mode: its tries count for it alone. */
type Showing = { isLocked: boolean; wrongTries: number };

const fresh: Showing = { isLocked: false, wrongTries: 0 };

type PaymentVerificationOptions = {
  isShown: boolean;
  /** Takes "BIOLOGY_ID" or the password. Resolves when it was dealt with, rejects a failed try. */
  onProof: (proof: string) => Promise<unknown>;
  /** The pad is ready for another password. */
  onClearPad: () => void;
  onTriesUsedUp: () => void;
};

/**
 * The steps of proving a payment, with one proof under way at a time. What becomes of a proof counts
 * only for the showing that it was given in: its owner may close the sheet first and open it for
 * another payment.
 */
export function usePaymentVerification({
  isShown,
  onProof,
  onClearPad,
  onTriesUsedUp,
}: PaymentVerificationOptions) {
  const hasBiometrics = useAppSelector((state) => state.global.hasOpenBiometricPay);
  const [mode, setMode] = useState<VerificationMode>(hasBiometrics ? 'biometric' : 'password');
  const [showing, setShowing] = useState<Showing>(fresh);
  const { tellFailure } = useOutcome();
  const [rounds] = useState(createRounds);
  const isRunning = useRef(false);

  /** Gives nothing when another proof is under way or the sheet was closed meanwhile. */
  async function prove(proof: string): Promise<'handled' | 'refused' | 'notJudged' | undefined> {
    if (isRunning.current) return;
    const isWanted = rounds.follow();
    isRunning.current = true;
    setShowing((state) => ({ ...state, isLocked: true }));
    const outcome = await onProof(proof).then(
      () => 'handled' as const,
      (failure) => {
        if (proof === BIOLOGY_ID) return 'refused' as const;
        if (!isPasswordRefused(failure)) {
          // The password disappears, and requests say nothing of most time-outs.
          if (isWanted()) tellFailure(failure);
          return 'notJudged' as const;
        }
        if (isProofRefused(failure)) failedLoads.note(failure);
        return 'refused' as const;
      },
    );
    if (!isWanted()) return;
    isRunning.current = false;
    setShowing((state) => ({ ...state, isLocked: false }));
    return outcome;
  }

  async function payByBiometrics(): Promise<void> {
    if ((await prove(BIOLOGY_ID)) === 'refused') setMode('password');
  }

  async function payByPassword(password: string): Promise<void> {
    if (showing.wrongTries >= MAX_WRONG_TRIES) {
      onClearPad();
      return onTriesUsedUp();
    }
    const outcome = await prove(password);
    if (!outcome) return;
    onClearPad();
    if (outcome !== 'refused') return;
    const wrongTries = showing.wrongTries + 1;
    setShowing({ isLocked: false, wrongTries });
    if (wrongTries >= MAX_WRONG_TRIES) onTriesUsedUp();
  }

  const begin = useEffectEvent(() => {
    setShowing(fresh);
    onClearPad();
    if (mode === 'biometric') void payByBiometrics();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each mode begins with all its tries
  useEffect(() => {
    if (!isShown) return;
    begin();
    return () => {
      rounds.begin();
      isRunning.current = false;
    };
  }, [isShown, mode]);

  return {
    ...showing,
    mode,
    hasBiometrics,
    switchMode: () => {
      if (!isRunning.current) setMode(mode === 'biometric' ? 'password' : 'biometric');
    },
    payByBiometrics,
    payByPassword,
  };
}
