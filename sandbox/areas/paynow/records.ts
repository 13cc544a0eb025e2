import type { Currency } from '../../world/Customer';
import { millisecondsAfter } from '../../world/dates';
import { orderNumber } from '../../world/orderNumber';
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
  const requestedAt = world.now();
  const made = {
    ...code,
    id: orderNumber('PN', requestedAt),
    requestedAt,
    expiresAt: millisecondsAfter(requestedAt, LIFETIME_MS),
  };
  payNowCodesOf(world).unshift(made);
  return made;
}

export const canBePaid = ({ end, expiresAt }: PayNowCode, now: Date) => !end && now < expiresAt;

/** What a bank's customer did with a code. It is paid only once. */
export function endPayNowCode(world: World, code: PayNowCode, end: 'paid' | 'failed'): void {
  if (!canBePaid(code, world.now())) return;
  code.end = end;
  if (end === 'failed') return;
  payOutside(world, 'Another bank', -code.amount, code.currency);
  code.onPaid();
}
