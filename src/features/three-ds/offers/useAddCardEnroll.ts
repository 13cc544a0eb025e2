import { useState, useSyncExternalStore } from 'react';
import { createObservable } from '@/engine/utilities/createObservable';
import { useLatest, useLocalization } from '@/hooks';
import { useToast } from '@/kit';
import { trackThreeDSOob } from '@/tracking/trackThreeDSOob';
import { sendAddCardOtp, verifyAddCardAndEnroll } from '../api';
import type { ThreeDSCallResult, ThreeDSFailure } from '../callResults';
import { ADD_CARD_CODE, MAX_ATTEMPTS, THREEDS_ENROLL_CODE } from '../codes';
import type { OtpFailNotice } from '../components/codeEntry';
import { getCurrentUserId } from '../credential/enrollRules';
import { useMarkEnrollFrozen } from '../enrollment/enrollFreeze';
import { useSaveEnrollToken } from '../enrollment/useSaveEnrollToken';
import type { AddCardOtpResult } from '../records';
import { countWrong } from '../wrongCodes';
import { getHomeEnrollMockOn, mockEnroll, mockSendEnrollOtp } from './enrollMock';
import type { EnrollOtpLayer } from './useStandaloneEnroll';

/** The code that is open. */
type AddCardOtpRecord = {
  cardNo: string;
  sessionId: string;
  phoneMask: string | null;
  /** In epoch milliseconds. */
  resendUntil: number;
  /** How often a wrong code was entered. */
  errCount: number;
};

type Binding = {
  record: AddCardOtpRecord | null;
  /** What the code layer was last told. */
  fail: OtpFailNotice | null;
  /** The code is being verified. */
  busy: boolean;
  /** What is on its way: the first code, or another one. */
  sending: 'first' | 'another' | null;
  /** How often another code was asked for. */
  resends: number;
};

/** 'cardOnly': the card is linked, but this device keeps no credential. */
export type AddCardOutcome = 'enrolled' | 'cardOnly';

const idle: Binding = { record: null, fail: null, busy: false, sending: null, resends: 0 };
const RESEND_MS = 60_000;
const SOURCE = { enroll_source: 'add_card' } as const;
const WRONG_CODES: readonly unknown[] = [
  ADD_CARD_CODE.OTP_INVALID,
  THREEDS_ENROLL_CODE.OTP_INVALID,
];

/**
 * Links a card and sets up approval by biometrics in one step, by one code. `onDone` is called once
 * the card is linked.
 */
export function useAddCardEnroll(onDone: (outcome: AddCardOutcome, cardNo: string) => void) {
  const toast = useToast();
  const { t } = useLocalization();
  const save = useSaveEnrollToken();
  const markFrozen = useMarkEnrollFrozen();
  const getDone = useLatest(onDone);
  const [binding] = useState(() => createObservable(idle));
  const { record, fail, busy } = useSyncExternalStore(binding.subscribe, binding.get);

  const change = (changes: Partial<Binding>) => binding.set({ ...binding.get(), ...changes });
  const report = (notice: Omit<OtpFailNotice, 'nonce'>) =>
    change({ fail: { ...notice, nonce: (binding.get().fail?.nonce ?? 0) + 1 } });

  const endFrozen = () => {
    markFrozen();
    change({ record: null });
    toast.show({ title: t('threeds_enroll_add_card_failed') });
  };

  /** Sends the first code, and resolves once that is answered. */
  const start = async (cardNo: string): Promise<void> => {
    if (binding.get().sending === 'first') return;
    change({ sending: 'first', resends: 0 });
    const sent = await sendCode(cardNo);
    change({ sending: null });
    if (sent.ok) {
      const opened = { cardNo, ...sent.data, resendUntil: Date.now() + RESEND_MS, errCount: 0 };
      change({ fail: null, record: opened });
      trackThreeDSOob('enrollmentOtpPageView', SOURCE);
    } else if (sent.code === THREEDS_ENROLL_CODE.FROZEN) {
      endFrozen();
    } else if (sent.kind !== 'auth') {
      toast.show({ title: refusalOf(sent) ?? t('threeds_otp_send_failed') });
    }
  };

  const onResend = async (): Promise<void> => {
    const { record: open, sending, resends } = binding.get();
    if (!open || sending) return;
    change({ sending: 'another', resends: resends + 1 });
    trackThreeDSOob('enrollmentOtpClickResendOtp', { ...SOURCE, attempt_no: resends + 1 });
    const sent = await sendCode(open.cardNo);
    // A layer that was closed meanwhile may have made way for the next one.
    const present = binding.get().record;
    if (present?.sessionId !== open.sessionId) return;
    change({ sending: null });

    if (sent.ok) {
      const { sessionId, phoneMask } = sent.data;
      const resendUntil = Date.now() + RESEND_MS;
      const renewed = { sessionId, phoneMask: phoneMask ?? present.phoneMask, resendUntil };
      change({ record: { ...present, ...renewed } });
    } else if (sent.kind === 'auth') {
      change({ record: null });
    } else if (sent.code === THREEDS_ENROLL_CODE.FROZEN) {
      endFrozen();
    } else {
      const isTooOften = sent.code === THREEDS_ENROLL_CODE.SEND_RATE_LIMITED;
      const text = isTooOften ? t('threeds_enroll_send_limit') : refusalOf(sent);
      report({ kind: 'notice', msg: text ?? t('threeds_otp_send_failed') });
    }
  };

  const onSubmit = async (code: string): Promise<void> => {
    const { record: open, busy: isVerifying } = binding.get();
    if (!open || isVerifying) return;
    const { cardNo, sessionId } = open;
    const userId = getCurrentUserId();
    change({ busy: true });
    const answer = await (getHomeEnrollMockOn()
      ? mockEnroll(code)
      : verifyAddCardAndEnroll({ cardNo, sessionId, otp: code }));
    change({ busy: false });

    if (userId !== getCurrentUserId()) change({ record: null });
    else if (answer.ok) await finish(cardNo, answer.data.token);
    else refuse(answer);
  };

  const finish = async (cardNo: string, token: string | null): Promise<void> => {
    change({ record: null });
    if (token) trackThreeDSOob('biometricSetupEnrollmentAttempt', SOURCE);
    const isKept = token !== null && (await save(token));
    getDone()(isKept ? 'enrolled' : 'cardOnly', cardNo);
  };

  const refuse = (failure: ThreeDSFailure): void => {
    const { record: open } = binding.get();
    const errCount = countWrong(failure) ?? (open?.errCount ?? 0) + 1;
    if (failure.kind === 'auth') {
      change({ record: null });
    } else if (failure.kind === 'network') {
      report({ kind: 'again' });
    } else if (failure.code === THREEDS_ENROLL_CODE.FROZEN) {
      endFrozen();
    } else if (!open || !WRONG_CODES.includes(failure.code)) {
      change({ record: null });
      toast.show({ title: failure.msg || t('common_failed_try_again') });
    } else if (errCount >= MAX_ATTEMPTS) {
      endFrozen();
    } else {
      change({ record: { ...open, errCount } });
      report({ kind: 'count' });
    }
  };

  const close = () => {
    if (!binding.get().busy) change({ record: null, sending: null });
  };

  const layer: EnrollOtpLayer | null = record && {
    phoneMask: record.phoneMask,
    resendUntil: record.resendUntil,
    errCount: record.errCount,
    fail,
    busy,
    onClose: close,
    onSubmit,
    onResend,
  };
  return { start, layer };
}

async function sendCode(cardNo: string): Promise<ThreeDSCallResult<AddCardOtpResult>> {
  const sent = await (getHomeEnrollMockOn() ? mockSendCode() : sendAddCardOtp(cardNo));
  trackThreeDSOob('enrollmentOtpOtpSendResult', {
    ...SOURCE,
    send_status: sendStatusOf(sent),
    delivery_channel: 'sms',
  });
  return sent;
}

async function mockSendCode(): Promise<ThreeDSCallResult<AddCardOtpResult>> {
  const sent = await mockSendEnrollOtp();
  if (!sent.ok) return sent;
  const { otpRef, phoneMask } = sent.data;
  return { ok: true, data: { sessionId: otpRef, phoneMask } };
}

function sendStatusOf(sent: ThreeDSCallResult) {
  if (sent.ok) return 'success';
  return sent.code === THREEDS_ENROLL_CODE.SEND_RATE_LIMITED ? 'rate_limited' : 'failure';
}

/** What the server says of its refusal. */
const refusalOf = ({ kind, msg }: ThreeDSFailure) => (kind === 'business' && msg) || undefined;
