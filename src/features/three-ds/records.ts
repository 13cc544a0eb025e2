import { flag, number } from '@/engine/http/readers';
import { amount } from '@/engine/http/wireAmounts';
import { ALL_REASON_CODES, deriveReasonCode, type ReasonCode } from '@/engine/store/reasonCodes';
import type {
  ChallengeDecision,
  ChallengeDetail,
  ChallengeDisplay,
  ChallengeStatus,
  DisplayItem,
  VerifyType,
} from '@/engine/store/records/challengeRecords';
import { isRecord } from '@/engine/utilities/isRecord';

export type PendingPage = { items: ChallengeDetail[]; total: number };
export type OtpSendResult = { otpRef: string; phoneMask: string | null; cooldownSec: number };
export type BiometricSignResult = { token: string };
export type AddCardOtpResult = { sessionId: string; phoneMask: string | null };

const DEFAULT_COOLDOWN_SEC = 60;
const ALL_VERIFY_TYPES: readonly VerifyType[] = ['BIOMETRIC', 'OTP'];
const DECISIONS: readonly ChallengeDecision[] = ['APPROVE', 'REJECT'];
const STATUSES: readonly ChallengeStatus[] = [
  'PENDING',
  'PROCESSING',
  'APPROVED',
  'REJECTED',
  'EXPIRED',
];

/**
 * What the server says of a challenge. Nothing in it is refused: a status that isn't known counts as
 * being processed, and whatever else can't be read as absent.
 */
export function toChallengeDetail(source: unknown, askedId = ''): ChallengeDetail {
  const data = membersOf(source);
  const status = toStatus(data.status);
  const decision = DECISIONS.find((known) => known === data.decision) ?? null;
  return {
    challengeId: filledText(data.challengeId) ?? askedId,
    cardLast4: filledText(data.cardLast4) ?? '',
    amount: String(amount(data.amount) ?? ''),
    currency: filledText(data.currency),
    merchantName: filledText(data.merchantName) ?? '',
    merchantCountry: filledText(data.merchantCountry),
    createTime: toTime(data.createTime),
    expiryTime: toTime(data.expiryTime),
    serverTime: toTime(data.serverTime),
    status,
    decision,
    reasonCode: toReasonCode(data, status, decision),
    display: toDisplay(data.display),
    biometricEnrolled: flag(data.biometricEnrolled) ?? null,
    phoneMask: filledText(data.phoneMask),
    redirectAppUrl: filledText(data.redirectAppUrl),
    allowedVerifyTypes: toVerifyTypes(data.allowedVerifyTypes),
  };
}

export function toDisplay(source: unknown): ChallengeDisplay {
  const data = membersOf(source);
  return {
    title: filledText(data.title),
    desc: filledText(data.desc),
    statusText: filledText(data.statusText),
    summary: membersList(data.summary).flatMap(toDisplayItem),
  };
}

export function toPendingPage(source: unknown): PendingPage {
  const data = membersOf(source);
  const items = membersList(data.records).map((item) => toChallengeDetail(item));
  const total = Number(data.total);
  return { items, total: Number.isFinite(total) && total >= 0 ? total : items.length };
}

export function toOtpSendResult(source: unknown): OtpSendResult {
  const data = membersOf(source);
  const cooldown = number(data.cooldownSec ?? data.cooldown) ?? DEFAULT_COOLDOWN_SEC;
  return {
    otpRef: filledText(data.otpRef) ?? '',
    phoneMask: filledText(data.phoneMask),
    cooldownSec: cooldown >= 0 ? cooldown : DEFAULT_COOLDOWN_SEC,
  };
}

export function toBiometricSignResult(source: unknown): BiometricSignResult {
  return { token: filledText(membersOf(source).token) ?? '' };
}

export function toAddCardOtpResult(source: unknown): AddCardOtpResult {
  const { sessionId, mobileNo } = membersOf(source);
  return { sessionId: filledText(sessionId) ?? '', phoneMask: filledText(mobileNo) };
}

/** The token that comes with a bound card, when the server gave one. */
export function toBiometricToken(source: unknown): { token: string | null } {
  return { token: filledText(membersOf(source).biometricToken) };
}

export function membersOf(source: unknown): Record<string, unknown> {
  return isRecord(source) ? source : {};
}

function membersList(source: unknown): Record<string, unknown>[] {
  return Array.isArray(source) ? source.filter(isRecord) : [];
}

/** Texts of a challenge are texts on the wire too: a number in place of one is a mistake. */
function filledText(value: unknown): string | null {
  return typeof value === 'string' && value !== '' ? value : null;
}

function toTime(value: unknown): number | null {
  const time = number(value) ?? 0;
  return time > 0 ? time : null;
}

function toStatus(value: unknown): ChallengeStatus {
  if (value === 'CANCELLED') return 'EXPIRED';
  return STATUSES.find((known) => known === value) ?? 'PROCESSING';
}

function toReasonCode(
  data: Record<string, unknown>,
  status: ChallengeStatus,
  decision: ChallengeDecision | null,
): ReasonCode | undefined {
  if (status === 'PENDING') return undefined;
  const known = ALL_REASON_CODES.find((code) => code === data.reasonCode);
  if (known) return known;
  const isCancelled = data.reasonCode === 'CANCELLED' || data.status === 'CANCELLED';
  return isCancelled ? 'MERCHANT_CANCELLED' : deriveReasonCode(status, decision);
}

function toDisplayItem({ key, label, value }: Record<string, unknown>): DisplayItem[] {
  const knownKey = filledText(key);
  if (!knownKey || typeof value !== 'string') return [];
  return [{ key: knownKey, label: filledText(label), value }];
}

function toVerifyTypes(value: unknown): VerifyType[] {
  const given: unknown[] = Array.isArray(value) ? value : [];
  const known = given.flatMap((type) => ALL_VERIFY_TYPES.filter((one) => one === type));
  return [...new Set(known.length > 0 ? known : ALL_VERIFY_TYPES)];
}
