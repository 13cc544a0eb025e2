import { useRef } from 'react';
import { useOtpSession, useSubmit } from '@/hooks';
import type { OtpSession } from '@/services/requests/otpExchange';

/** How the server refuses a code that `sendTaggedOtp` sent: mistyped, used up or out of date. */
export const CODE_REFUSALS = ['12060330', '12060050', '12060070', '12060370', '12060040'];

/** The code that confirms a number. Both are empty as long as none was asked for. */
export type TypedCode = { otp: string; otpPrefix: string };

type ConfirmedSave<Saved extends object> = {
  /** The number as the form holds it now: area code, a blank, number. */
  getMobile: () => string;
  /** The customer's own number, for one, needs no code. */
  needsCode: (mobile: string) => boolean;
  sendCode: (mobile: string) => Promise<OtpSession>;
  /** The refusals that make a code worthless, so that another one has to be sent. */
  restartCodes: readonly string[];
  save: (code: TypedCode) => Promise<Saved>;
  /** Runs once for each save that succeeded, when the code sheet has closed. */
  onSaved: (saved: Saved) => void;
};

/**
 * Saves what holds a phone number. A number that isn't known yet is confirmed by a code first, and
 * then the code sheet saves.
 */
export function useConfirmedSave<Saved extends object>({
  getMobile,
  needsCode,
  sendCode,
  restartCodes,
  save,
  onSaved,
}: ConfirmedSave<Saved>) {
  const codeSentFor = useRef('');
  const typed = useRef('');
  const session = useOtpSession(() => sendCode(getMobile()));

  const saveNow = () => save({ otp: typed.current, otpPrefix: session.session?.otpPrefix ?? '' });

  const askForCode = async (mobile: string) => {
    codeSentFor.current = mobile;
    try {
      await session.start();
    } catch (failure) {
      codeSentFor.current = '';
      throw failure;
    }
  };

  /** A worthless code may be replaced, but nothing is saved without being asked for. */
  const replaceCode = async (failure: string) => {
    if (!restartCodes.some((code) => failure.includes(code))) return;
    codeSentFor.current = '';
    const mobile = getMobile();
    if (!session.show && needsCode(mobile)) await askForCode(mobile);
  };

  const { isBusy, submit } = useSubmit(async (isConfirmed: boolean) => {
    const mobile = getMobile();
    if (!isConfirmed && needsCode(mobile) && mobile !== codeSentFor.current) {
      return askForCode(mobile);
    }
    let saved: Saved;
    try {
      saved = await saveNow();
    } catch (failure) {
      await replaceCode(JSON.stringify(failure) ?? '');
      throw failure;
    }
    session.close();
    codeSentFor.current = '';
    onSaved(saved);
  });

  return {
    isBusy,
    /** Saves, or asks for a code first. */
    submit: () => submit(false),
    /** Saves once more with the code of the last time. */
    submitAgain: () => submit(true),
    /** For `OTPInputPanel`. */
    panelProps: {
      ...session.panelProps,
      onSubmit: (code: string) => {
        typed.current = code;
        return saveNow();
      },
      onOk: onSaved,
      onError: (failure: string) => void replaceCode(failure).catch(() => {}),
      onClose: () => {
        codeSentFor.current = '';
        session.close();
      },
      onResent: (...callbacks: Parameters<typeof session.panelProps.onResent>) => {
        codeSentFor.current = getMobile();
        return session.panelProps.onResent(...callbacks);
      },
    },
  };
}
