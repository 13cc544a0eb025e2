/*
 * Turns the status codes of an order into what a screen can show: one colour for the whole order,
 * and a sign, text and time for each of its three stages. The stages depend on each other, because
 * a failed payment or transfer changes what is said of the later ones. Missing and unknown codes
 * fall back to a neutral look and never throw.
 */
import type { ColorText } from '@/design/colors';
import { familyKey } from '@/i18n/familyKey';
import type { MessageKey } from '@/i18n/locales';
import type { RemittoOrderRecord } from '../api';

const statusGroups: readonly { color: ColorText; codes: readonly string[] }[] = [
  { color: 'text-success', codes: ['RS', 'TS'] },
  { color: 'text-error', codes: ['PF', 'RF', 'TF'] },
  { color: 'text-link', codes: ['PP', 'PI', 'PS', 'TP', 'TI', 'RP', 'RI'] },
];

/** How an order as a whole stands: arrived or paid back, failed, under way. */
export function statusColor(currentStatus = ''): ColorText {
  // A code in no group, or none at all, gets the neutral colour.
  return statusGroups.find(({ codes }) => codes.includes(currentStatus))?.color ?? 'text-sec';
}

export type StageLook = { sign: 'clock' | 'check' | 'cross'; color: ColorText };

const UNDER_WAY: StageLook = { sign: 'clock', color: 'text-sec' };

const stageLooks: Readonly<Record<string, StageLook>> = {
  P: UNDER_WAY,
  S: { sign: 'check', color: 'text-link' },
  F: { sign: 'cross', color: 'text-error' },
  I: { sign: 'clock', color: 'text-error' },
  /** Handed to the bank. */
  STB: { sign: 'check', color: 'text-error' },
};

export type OrderStage = {
  name: 'payment' | 'transfer' | 'refund';
  look: StageLook;
  text: MessageKey | undefined;
  time: string | undefined;
};

/** What an order goes through. A stage of which nothing is told has yet to end. */
export function stagesOf(order: RemittoOrderRecord): OrderStage[] {
  const { paymentStatus, transferStatus, refundStatus } = order;
  // Uses || and not ??, so that an empty string counts as 'P' too.
  const payment = paymentStatus || 'P';
  const transfer = transferStatus || 'P';
  // A missing status looks like 'P', and a code without a look of its own gets the same clock.
  const lookOf = (status: string | undefined) => stageLooks[status || 'P'] ?? UNDER_WAY;
  return [
    {
      name: 'payment',
      look: lookOf(payment),
      text: familyKey('remitto_detail_payment_', payment),
      time: order.paymentDoneTime || order.paymentStartTime,
    },
    {
      name: 'transfer',
      look: lookOf(transfer),
      text: transferText(payment, transfer),
      time: order.transferDoneTime || order.transferStartTime,
    },
    {
      name: 'refund',
      look: lookOf(refundStatus),
      text: refundText(payment, transfer, refundStatus),
      time: order.refundDoneTime || order.refundStartTime,
    },
  ];
}

/** Nothing is sent on that couldn't be paid. */
function transferText(payment: string, transfer: string): MessageKey | undefined {
  // A transfer still at 'P' after a failed payment won't happen, so it reads as not needed. Any
  // other transfer code is told as it is.
  if (payment === 'F' && transfer === 'P') return 'remitto_detail_trand_pay_F';
  return familyKey('remitto_detail_trand_', transfer);
}

function refundText(
  payment: string,
  transfer: string,
  refund: string | undefined,
): MessageKey | undefined {
  const isUnpaid = payment === 'F' || payment === 'P';
  // The order of the checks matters. Payment 'F' with refund 'S' still reads as no refund needed,
  // while 'S', 'F' and no refund code falls through to the last line, whose text depends on the
  // transfer.
  const isOnItsWay = payment === 'S' && transfer !== 'F';
  if (isUnpaid || (isOnItsWay && !refund)) return 'remitto_detail_no';
  if (refund) return familyKey('remitto_detail_refund_', refund);
  return familyKey('remitto_detail_refund_payment_trand', transfer);
}

/** The customer is asked about some transfers whether the money is there, which proves the payee. */
export function awaitsConfirmation({
  currentStatus,
  mccCode,
  verifyFlag,
}: RemittoOrderRecord): boolean {
  // Number() makes '2' and 2 alike. A missing flag becomes NaN, which isn't 2, so the customer is
  // still asked.
  return currentStatus === 'TS' && mccCode === '0000' && Number(verifyFlag) !== 2;
}
