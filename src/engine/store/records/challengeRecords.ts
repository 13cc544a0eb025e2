import type { ReasonCode } from '../reasonCodes';

export type ChallengeStatus = 'PENDING' | 'PROCESSING' | 'APPROVED' | 'REJECTED' | 'EXPIRED';
export type ChallengeDecision = 'APPROVE' | 'REJECT';
export type VerifyType = 'BIOMETRIC' | 'OTP';

export type DisplayItem = { key: string; label: string | null; value: string };

/** Texts that the server made for a challenge. */
export type ChallengeDisplay = {
  title: string | null;
  desc: string | null;
  statusText: string | null;
  summary: DisplayItem[];
};

/** One online payment that waits, or waited, for the cardholder's approval. */
export type ChallengeDetail = {
  challengeId: string;
  cardLast4: string;
  /** Decimal text; '' while nobody knows it. */
  amount: string;
  currency: string | null;
  merchantName: string;
  merchantCountry: string | null;
  /** Times are in epoch milliseconds. */
  createTime: number | null;
  expiryTime: number | null;
  serverTime: number | null;
  status: ChallengeStatus;
  decision: ChallengeDecision | null;
  /** Always absent while the challenge is pending. */
  reasonCode?: ReasonCode;
  display: ChallengeDisplay;
  biometricEnrolled: boolean | null;
  phoneMask: string | null;
  redirectAppUrl: string | null;
  allowedVerifyTypes: VerifyType[];
};

/** The time to live as the server counted it, and the local time at which it was taken. */
export type RemainingAnchor = { seconds: number; anchorAt: number };
