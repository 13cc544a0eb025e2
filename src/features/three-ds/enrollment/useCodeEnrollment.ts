import { useState, useSyncExternalStore } from 'react';
import type { NextCode } from '@/engine/store/slices/threeDSSlice';
import { createObservable } from '@/engine/utilities/createObservable';
import { useLoadingToast } from '@/hooks';
import { useToast } from '@/kit';
import { trackThreeDSOob } from '@/tracking/trackThreeDSOob';
import type { ThreeDSCallResult, ThreeDSFailure } from '../callResults';
import type { OtpFailNotice } from '../components/codeEntry';
import type { OtpLayerProps } from '../components/OtpLayer';
import { getCurrentUserId } from '../credential/enrollRules';
import { getEnrollMock } from '../offers/enrollMock';
import type { OtpSendResult } from '../records';
import { countWrong } from '../wrongCodes';
import { useMarkEnrollFrozen } from './enrollFreeze';
import { useSaveEnrollToken } from './useSaveEnrollToken';

/** The code layer of an enrolment, as it is to be drawn. */
export type EnrollOtpLayer = Omit<OtpLayerProps, 'onInputStart'>;

/** What follows from a failure: the enrolment is over, or the customer hears of it and tries again. */
export type Setback =
  { kind: 'over'; msg?: string; isFrozen?: boolean } | Omit<OtpFailNotice, 'nonce'>;

/** What is particular to one way of setting up approval by biometrics. */
export type CodeEnrollment = {
  /** Where the customer asked for it, as reports name it. */
  source: string;
  sendCode: () => Promise<ThreeDSCallResult<OtpSendResult>>;
  /** The refusals to send a code that reports count as too many requests. */
  sendLimits: readonly unknown[];
  explainUnsent: (failure: ThreeDSFailure, isResend: boolean) => Setback;
  /** Gives the token of a new credential, or null where the server made none. */
  verifyCode: (
    otpRef: string,
    otpCode: string,
  ) => Promise<ThreeDSCallResult<{ token: string | null }>>;
  /** `errCount`: how often a wrong code was entered, should this be one. */
  explainRefused: (failure: ThreeDSFailure, errCount: number) => Setback;
  /** The code was right, and this device keeps the credential or doesn't. */
  onVerified: (isKept: boolean) => void;
  /** It is over before a code was right. */
  onFailed?: () => void;
  /** A layer that was closed opens again with its code, while that is too fresh for another. */
  reopens?: boolean;
};

/** The latest code. */
type EnrollOtpRecord = {
  otpRef: string;
  phoneMask: string | null;
  /** In epoch milliseconds. */
  resendUntil: number;
  errCount: number;
};

type Progress = {
  /** 'sending': the first code is on its way. 'saving': the device takes the credential. */
  step: 'idle' | 'sending' | 'open' | 'verifying' | 'saving';
  enrollment: CodeEnrollment | null;
  userId: string | null;
  record: EnrollOtpRecord | null;
  /** What the layer was last told. */
  fail: OtpFailNotice | null;
  nextCode: NextCode;
  /** How often another code was asked for. */
  resends: number;
};

const idle: Progress = {
  step: 'idle',
  enrollment: null,
  userId: null,
  record: null,
  fail: null,
  nextCode: 'none',
  resends: 0,
};

const LOGIN_LOST: ThreeDSFailure = { ok: false, kind: 'auth' };

/**
 * Sets up approval by biometrics: a code by text message, then a credential that this device keeps.
 * `start` resolves once the first code is sent or isn't; `layer` takes the code while there is one.
 */
export function useCodeEnrollment() {
  const toast = useToast();
  const showLoading = useLoadingToast();
  const save = useSaveEnrollToken();
  const markFrozen = useMarkEnrollFrozen();
  const [progress] = useState(() => createObservable(idle));
  const { step, record, fail, nextCode } = useSyncExternalStore(progress.subscribe, progress.get);
  const change = (changes: Partial<Progress>) => progress.set({ ...progress.get(), ...changes });

  const open = (enrollment: CodeEnrollment, opened: EnrollOtpRecord) => {
    change({ step: 'open', enrollment, record: opened, fail: null });
    trackThreeDSOob('enrollmentOtpPageView', { enroll_source: enrollment.source });
  };

  const start = async (enrollment: CodeEnrollment): Promise<void> => {
    const last = progress.get();
    const userId = getCurrentUserId();
    if (last.step !== 'idle') return;
    if (last.record && last.userId === userId) {
      const isFresh = last.nextCode === 'onItsWay' || Date.now() < last.record.resendUntil;
      if (isFresh) return open(enrollment, last.record);
    }
    progress.set({ ...idle, step: 'sending', userId });
    const sent = await showLoading(() => sendCode(enrollment));
    if (sent.ok) open(enrollment, { ...readCode(sent.data), errCount: 0 });
    else suffer(enrollment, enrollment.explainUnsent(sent, false));
  };

  /** Ends the enrolment, or tells the customer: in the layer, or beside it as long as there is none. */
  const suffer = (enrollment: CodeEnrollment, setback: Setback) => {
    const present = progress.get();
    if (setback.kind === 'over') {
      progress.set(idle);
      if (setback.isFrozen) markFrozen();
      if (setback.msg) toast.show({ title: setback.msg });
      enrollment.onFailed?.();
    } else if (present.step === 'sending') {
      progress.set(idle);
      toast.show({ title: setback.msg });
    } else change({ fail: { ...setback, nonce: (present.fail?.nonce ?? 0) + 1 } });
  };

  const onResend = async () => {
    const { step: asked, enrollment, record: last, nextCode: earlier, resends } = progress.get();
    if (asked !== 'open' || !enrollment || !last || earlier === 'onItsWay') return;
    change({ nextCode: 'onItsWay', resends: resends + 1 });
    trackThreeDSOob('enrollmentOtpClickResendOtp', {
      enroll_source: enrollment.source,
      attempt_no: resends + 1,
    });
    const sent = await sendCode(enrollment);
    // It may be over by now, and the next one under way.
    const present = progress.get().record;
    if (present?.otpRef !== last.otpRef) return;
    if (!sent.ok) {
      change({ nextCode: sent.kind === 'network' ? 'lost' : 'none' });
      return suffer(enrollment, enrollment.explainUnsent(sent, true));
    }
    const renewed = readCode(sent.data);
    change({
      nextCode: 'none',
      record: { ...present, ...renewed, phoneMask: renewed.phoneMask ?? present.phoneMask },
    });
  };

  const onSubmit = async (otpCode: string) => {
    const { step: present, enrollment, userId, record: entered } = progress.get();
    if (present !== 'open' || !enrollment || !entered) return;
    change({ step: 'verifying' });
    const answer = await (getEnrollMock()?.mockEnroll(otpCode) ??
      enrollment.verifyCode(entered.otpRef, otpCode));

    const isSameCustomer = userId === getCurrentUserId();
    if (answer.ok && isSameCustomer) return keep(enrollment, answer.data.token);
    refuse(enrollment, answer.ok || !isSameCustomer ? LOGIN_LOST : answer);
  };

  const keep = async (enrollment: CodeEnrollment, token: string | null) => {
    progress.set({ ...idle, step: 'saving' });
    const { source: enroll_source } = enrollment;
    if (token) trackThreeDSOob('biometricSetupEnrollmentAttempt', { enroll_source });
    const isKept = token !== null && (await save(token));
    progress.set(idle);
    enrollment.onVerified(isKept);
  };

  const refuse = (enrollment: CodeEnrollment, failure: ThreeDSFailure) => {
    const { record: entered } = progress.get();
    if (!entered) return;
    const errCount = countWrong(failure) ?? entered.errCount + 1;
    const setback = enrollment.explainRefused(failure, errCount);
    const isWrong = setback.kind === 'count';
    change({ step: 'open', record: isWrong ? { ...entered, errCount } : entered });
    suffer(enrollment, setback);
  };

  const onClose = () => {
    const { step: present, enrollment } = progress.get();
    if (present !== 'open') return;
    if (enrollment?.reopens) change({ step: 'idle' });
    else progress.set(idle);
  };

  const isOpen = step === 'open' || step === 'verifying';
  const layer: EnrollOtpLayer | null =
    isOpen && record
      ? { ...record, nextCode, fail, busy: step === 'verifying', onClose, onSubmit, onResend }
      : null;
  return { start, layer };
}

async function sendCode({ source, sendCode: send, sendLimits }: CodeEnrollment) {
  const sent = await (getEnrollMock()?.mockSendEnrollOtp() ?? send());
  const refusal = !sent.ok && sendLimits.includes(sent.code) ? 'rate_limited' : 'failure';
  trackThreeDSOob('enrollmentOtpOtpSendResult', {
    enroll_source: source,
    send_status: sent.ok ? 'success' : refusal,
    delivery_channel: 'sms',
  });
  return sent;
}

const readCode = ({ otpRef, phoneMask, cooldownSec }: OtpSendResult) => ({
  otpRef,
  phoneMask,
  resendUntil: Date.now() + cooldownSec * 1000,
});
