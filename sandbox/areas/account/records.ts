import type { Currency } from '../../world/Customer';
import { customerRecords } from '../../world/records';

/** Every amount is in cents. */
export type Account = { number: string; balance: number; withheld: number };

/** The stored-value accounts that a customer has opened. */
export const accountsOf = customerRecords((): Partial<Record<Currency, Account>> => ({}), {
  grace: () => ({
    SGD: { number: '8850010000231', balance: 5_320_75, withheld: 120_00 },
    USD: { number: '8850020000232', balance: 1_875_20, withheld: 0 },
  }),
});

export const accountAgreementOf = customerRecords(() => ({ isAccepted: false }), {
  grace: () => ({ isAccepted: true }),
});
