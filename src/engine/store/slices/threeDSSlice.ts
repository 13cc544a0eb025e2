import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { type ReasonCode, type TerminalStatus, terminalStatusOf } from '../reasonCodes';
import type { ChallengeDetail, RemainingAnchor } from '../records/challengeRecords';
import { memberSetter } from './memberSetter';

export type ThreeDSStatus = 'idle' | 'loading' | 'pending' | 'verifying' | TerminalStatus;

/** Another code that was asked for. 'lost': nobody knows whether it was sent. */
export type NextCode = 'none' | 'onItsWay' | 'lost';

export type ThreeDSState = {
  status: ThreeDSStatus;
  challengeId: string | null;
  detail: ChallengeDetail | null;
  view: 'confirm' | 'bio';
  reasonCode: ReasonCode | null;
  /** It was answered here since it was opened: its end is news of that answer, also if that got lost. */
  isAnsweredHere: boolean;
  remaining: RemainingAnchor | null;
  /** Approval by biometrics is withheld for this challenge. */
  bioSuppressed: boolean;
  /** `resendUntil` is in epoch milliseconds. */
  otp: {
    sent: boolean;
    otpRef: string | null;
    resendUntil: number | null;
    errCount: number;
    nextCode: NextCode;
  };
  otpLayerOpen: boolean;
  /** The challenge that the pending bubble and the home bell point to. */
  bannerChallengeId: string | null;
  error: string | null;
};

const initialState: ThreeDSState = {
  status: 'idle',
  challengeId: null,
  detail: null,
  view: 'confirm',
  reasonCode: null,
  isAnsweredHere: false,
  remaining: null,
  bioSuppressed: false,
  otp: { sent: false, otpRef: null, resendUntil: null, errCount: 0, nextCode: 'none' },
  otpLayerOpen: false,
  bannerChallengeId: null,
  error: null,
};

/** The challenge has ended, in whatever way. */
export const isTerminal = ({ status }: ThreeDSState) =>
  status === 'approved' || status === 'denied' || status === 'expired';

/** It waits for its answer, or the answer is being verified. */
export const isLive = ({ status }: ThreeDSState) => status === 'pending' || status === 'verifying';

const setter = memberSetter<ThreeDSState>();

/**
 * The one challenge that this device works on. Every action is guarded by where the challenge
 * stands, so late answers, repeated pushes and a second way of approval can neither move a settled
 * challenge nor bring a stale one back.
 */
export const threeDSSlice = createSlice({
  name: 'threeDS',
  initialState,
  reducers: {
    start(state, { payload }: PayloadAction<string>) {
      if (state.status === 'verifying') return state;
      if (payload === state.challengeId && state.status !== 'idle') {
        // Whoever opens it again hears of an earlier answer.
        state.isAnsweredHere = false;
        return state;
      }
      return {
        ...initialState,
        status: 'loading',
        challengeId: payload,
        bannerChallengeId: state.bannerChallengeId,
      };
    },
    loaded(
      state,
      { payload }: PayloadAction<{ detail: ChallengeDetail; remaining: RemainingAnchor | null }>,
    ) {
      if (payload.detail.challengeId !== state.challengeId || isTerminal(state)) return;
      state.detail = payload.detail;
      state.remaining = payload.remaining;
      state.status = 'pending';
      state.view = 'confirm';
      state.otpLayerOpen = false;
      state.error = null;
    },
    detailSettled(state, { payload }: PayloadAction<ChallengeDetail>) {
      if (payload.challengeId !== state.challengeId || payload.status === 'PENDING') return;
      state.detail = payload;
    },
    setView(state, { payload }: PayloadAction<ThreeDSState['view']>) {
      if (isLive(state)) state.view = payload;
    },
    suppressBio(state) {
      if (!isTerminal(state)) state.bioSuppressed = true;
    },
    otpSent(state, { payload }: PayloadAction<{ otpRef: string; resendUntil: number }>) {
      if (!isLive(state)) return;
      state.otp.sent = true;
      state.otp.otpRef = payload.otpRef;
      state.otp.resendUntil = payload.resendUntil;
      state.otp.nextCode = 'none';
    },
    setNextCode(state, { payload }: PayloadAction<NextCode>) {
      if (isLive(state)) state.otp.nextCode = payload;
    },
    setOtpLayerOpen(state, { payload }: PayloadAction<boolean>) {
      if (isLive(state)) state.otpLayerOpen = payload;
    },
    closeOtpLayerByUser(state) {
      if (!isLive(state)) return;
      state.otpLayerOpen = false;
      state.bioSuppressed = false;
    },
    verifying(state) {
      if (state.status !== 'pending') return;
      state.status = 'verifying';
      state.isAnsweredHere = true;
    },
    verifyFailed(
      state,
      {
        payload,
      }: PayloadAction<{ otpWrong?: boolean; otpErrCount?: number; error?: string } | undefined>,
    ) {
      if (state.status !== 'verifying') return;
      state.status = 'pending';
      if (payload?.otpWrong) state.otp.errCount = payload.otpErrCount ?? state.otp.errCount + 1;
      state.error = payload?.error ?? null;
    },
    /** The first settlement of a challenge wins. */
    settle(state, { payload }: PayloadAction<{ challengeId: string; reasonCode: ReasonCode }>) {
      if (payload.challengeId !== state.challengeId) return;
      if (state.status === 'idle' || isTerminal(state)) return;
      state.reasonCode = payload.reasonCode;
      state.status = terminalStatusOf(payload.reasonCode);
      state.otpLayerOpen = false;
      state.remaining = null;
      if (state.bannerChallengeId === payload.challengeId) state.bannerChallengeId = null;
    },
    setRemaining(state, { payload }: PayloadAction<RemainingAnchor | null>) {
      if (!isTerminal(state)) state.remaining = payload;
    },
    setBanner: setter('bannerChallengeId'),
    setError: setter('error'),
    reset: () => initialState,
  },
});
