/**
 * Where a payment stands. Only the events that a phase names do anything in it, so a second tap, or
 * an answer that comes after the payer has moved on, can't send a payment again.
 */
const phases = {
  /** The amount is being entered. */
  amount: { locate: 'locating', choose: 'choosing' },
  locating: { choose: 'choosing', stop: 'amount' },
  /** The sheet with the accounts to pay from is open, here and in the next five. */
  choosing: {
    ask: 'asking',
    sendCode: 'sendingCode',
    pay: 'paying',
    verify: 'verifying',
    stop: 'amount',
  },
  asking: { pay: 'paying', stop: 'choosing' },
  sendingCode: { codeSent: 'enteringCode', fail: 'choosing' },
  enteringCode: { pay: 'payingByCode', stop: 'choosing' },
  payingByCode: { fail: 'enteringCode', giveUp: 'choosing', settle: 'settled' },
  paying: { fail: 'choosing', giveUp: 'choosing', settle: 'settled' },
  /** The sheet for the password or biometrics is open, here and in the next one. */
  verifying: { prove: 'proving', stop: 'amount' },
  proving: { fail: 'verifying', settle: 'settled' },
  /** It was paid, or ended otherwise: this payment is never sent again. */
  settled: {},
} as const;

export type PayPhase = keyof typeof phases;

type EventsOf<Phase> = Phase extends PayPhase ? keyof (typeof phases)[Phase] : never;
export type PayEvent = EventsOf<PayPhase>;

/** The next phase; undefined when the event means nothing in this one. */
export function nextPhase(phase: PayPhase, event: PayEvent): PayPhase | undefined {
  const events: Partial<Record<PayEvent, PayPhase>> = phases[phase];
  return events[event];
}

const withMethods: readonly PayPhase[] = [
  'choosing',
  'asking',
  'sendingCode',
  'enteringCode',
  'payingByCode',
  'paying',
];

export const isMethodSheetOpen = (phase: PayPhase) => withMethods.includes(phase);

export const isVerificationOpen = (phase: PayPhase) => phase === 'verifying' || phase === 'proving';

export const isPaying = (phase: PayPhase) => phase === 'paying' || phase === 'payingByCode';
