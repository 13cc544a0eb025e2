import { randomUUID } from 'node:crypto';
import type { Language, Text } from '../../wire/Language';
import { toMajor } from '../../wire/money';
import type { Currency, Customer } from '../../world/Customer';
import { customerRecords } from '../../world/records';
import type { World } from '../../world/World';
import type { Card } from '../cards/records';
import { graceApprovals } from './demoData';

export type ApprovalEnd =
  | 'APPROVED_FINGERPRINT'
  | 'APPROVED_OTP'
  | 'USER_DENIED'
  | 'VERIFY_FAILED_LIMIT'
  | 'TIMEOUT'
  | 'MERCHANT_CANCELLED'
  /** The card has been locked or replaced since the shop asked. */
  | 'DECLINED';

/** A code by text message, under the name that its check asks for. */
export type SentCode = { otpRef: string; sentAt: number };

/** A payment in a web shop that its cardholder is asked to approve. */
export type Approval = {
  id: string;
  cardId: number;
  cardLast4: string;
  merchant: string;
  /** "SG" */
  country: string;
  /** In cents. */
  amount: number;
  currency: Currency;
  /** Both in epoch milliseconds. */
  createdAt: number;
  expiresAt: number;
  /** Absent while the shop waits. */
  end?: ApprovalEnd;
  /** Where the shop's own application takes the customer back. */
  returnAddress: string | null;
  wrongCodes: number;
  /** The latest code by text message. */
  code?: SentCode;
};

type Approvals = {
  /** The newest first. */
  all: Approval[];
  /** What approves in place of a code, by the device that keeps it. */
  credentials: Map<string, string>;
  /** The customer has approved by code, may like biometrics better, and wasn't told of them yet. */
  isInvited: boolean;
  enrolment: { otpRef?: string; sentAt: number; sent: number; wrong: number; frozenUntil: number };
};

export const approvalsOf = customerRecords<Approvals>(() => emptyApprovals([]), {
  grace: (today) => emptyApprovals(graceApprovals(today)),
});

function emptyApprovals(all: Approval[]): Approvals {
  return {
    all,
    credentials: new Map(),
    isInvited: false,
    enrolment: { sentAt: 0, sent: 0, wrong: 0, frozenUntil: 0 },
  };
}

/** What a device approves with in place of a code from now on. */
export function giveCredential(customer: Customer, deviceId: string) {
  const token = randomUUID();
  approvalsOf(customer).credentials.set(deviceId, token);
  return { token };
}

/** How a payment ended; undefined while it can still be approved. */
export function endOf(approval: Approval, now: Date): ApprovalEnd | undefined {
  if (!approval.end && approval.expiresAt <= now.getTime()) approval.end = 'TIMEOUT';
  return approval.end;
}

export const isApproved = ({ end }: Approval): boolean => end?.startsWith('APPROVED') ?? false;

export type Purchase = Pick<Approval, 'merchant' | 'country' | 'amount' | 'currency'>;

type AskOptions = {
  /** What the shop speaks. */
  language?: Language;
  /** How long the shop waits, in milliseconds. */
  lifetime?: number;
};

const FIVE_MINUTES = 5 * 60_000;

const pushTitle: Text = { en: 'Confirm your payment', zh: '请确认您的付款' };

/** A shop asks for a payment; the customer's phone hears of it. */
export function askForApproval(
  world: World,
  customer: Customer,
  card: Card,
  purchase: Purchase,
  { language = 'en', lifetime = FIVE_MINUTES }: AskOptions = {},
): Approval {
  const id = randomUUID();
  const createdAt = world.now().getTime();
  const approval: Approval = {
    ...purchase,
    id,
    cardId: card.id,
    cardLast4: card.number.slice(-4),
    createdAt,
    expiresAt: createdAt + lifetime,
    returnAddress: `demoshop://orders/${id}?language=${language}`,
    wrongCodes: 0,
  };
  approvalsOf(customer).all.unshift(approval);
  const amount = `${purchase.currency} ${toMajor(purchase.amount).toFixed(2)}`;
  world.push(customer, {
    title: pushTitle,
    body: { en: `${purchase.merchant}, ${amount}`, zh: `${purchase.merchant}，${amount}` },
    data: { type: '3ds', challengeId: id },
  });
  return approval;
}
