import { randomInt } from 'node:crypto';
import type { Currency } from '../../world/Customer';
import { payOutside } from '../../world/outside';
import { recordsOf } from '../../world/records';
import type { World } from '../../world/World';

const LIFETIME_MS = 5 * 60_000;

/** A code that any bank's application can pay, as long as it is valid and hasn't been paid. */
export type PayNowCode = {
  id: string;
  /** In cents. */
  amount: number;
  currency: Currency;
  /** Whose money it becomes, as payers read it. */
  receiver: string;
  /** The masked number that receives it. */
  number: string;
  requestedAt: Date;
  expiresAt: Date;
  end?: 'paid' | 'failed';
  /** Books the money. */
  onPaid: () => void;
};

/** The newest first. */
export const payNowCodesOf = recordsOf((_world: World): PayNowCode[] => []);

export function makePayNowCode(
  world: World,
  code: Omit<PayNowCode, 'id' | 'requestedAt' | 'expiresAt' | 'end'>,
): PayNowCode {
  const requestedAt = new Date();
  const made = {
    ...code,
    id: `PN${requestedAt.getTime()}${randomInt(100, 1000)}`,
    requestedAt,
    expiresAt: new Date(requestedAt.getTime() + LIFETIME_MS),
  };
  payNowCodesOf(world).unshift(made);
  return made;
}

export const canBePaid = ({ end, expiresAt }: PayNowCode) => !end && Date.now() < +expiresAt;

/** What a bank's customer did with a code. It is paid only once. */
export function endPayNowCode(world: World, code: PayNowCode, end: 'paid' | 'failed'): void {
  if (!canBePaid(code)) return;
  code.end = end;
  if (end === 'failed') return;
  payOutside(world, 'Another bank', -code.amount, code.currency);
  code.onPaid();
}
