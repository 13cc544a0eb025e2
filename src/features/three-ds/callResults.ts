import type { ChallengeDetail } from '@/engine/store/records/challengeRecords';
import type { BiometricSignResult, OtpSendResult, PendingPage } from './records';

export type ThreeDSFailure = {
  ok: false;
  /** 'auth': the login has ended. 'business': the server refused. 'network': nobody knows. */
  kind: 'auth' | 'business' | 'network';
  code?: number;
  msg?: string;
  /** What the server sent along with its refusal. */
  data?: unknown;
};

/** No call of online approval throws or shows anything: its caller decides what a failure means. */
export type ThreeDSCallResult<Data = unknown> = { ok: true; data: Data } | ThreeDSFailure;

/** Approve with this device's credential, approve with a code by SMS, or reject. */
export type ConfirmMethod = 'FINGERPRINT' | 'OTP' | 'REJECT';

/** What goes with an approval: the credential's token, or the code and the reference it came with. */
export type ConfirmProof = { token?: string; otpCode?: string; otpRef?: string };

export type Confirmation = ConfirmProof & { challengeId: string; method: ConfirmMethod };

export type PendingQuery = { status?: string; size?: number; current?: number };

/** The calls about challenges, which a mock back end can answer too. */
export type ThreeDSApi = {
  fetchChallengeDetail(challengeId: string): Promise<ThreeDSCallResult<ChallengeDetail>>;
  submitChallenge(confirmation: Confirmation): Promise<ThreeDSCallResult>;
  fetchPendingList(query?: PendingQuery): Promise<ThreeDSCallResult<PendingPage>>;
  sendOtp(challengeId: string): Promise<ThreeDSCallResult<OtpSendResult>>;
  /** Gives the token of a new credential for this device. */
  signBiometric(challenge: {
    challengeId: string;
  }): Promise<ThreeDSCallResult<BiometricSignResult>>;
  /** The server forgets this device's credential. */
  unsignBiometric(): Promise<ThreeDSCallResult>;
};
