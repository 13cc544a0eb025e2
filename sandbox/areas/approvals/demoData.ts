import type { Approval } from './records';

const DAY = 86_400_000;

const madeWith = { cardId: 5001, cardLast4: '1848' };
const travel = { cardId: 5003, cardLast4: '4092' };

const first: Pick<
  Approval,
  'cardId' | 'cardLast4' | 'merchant' | 'country' | 'amount' | 'currency' | 'end'
>[] = [
  {
    ...madeWith,
    merchant: 'Harbour Books',
    country: 'SG',
    amount: 64_90,
    currency: 'SGD',
    end: 'APPROVED_OTP',
  },
  {
    ...travel,
    merchant: 'Northline Air',
    country: 'US',
    amount: 412_00,
    currency: 'USD',
    end: 'APPROVED_FINGERPRINT',
  },
  {
    ...madeWith,
    merchant: 'Unknown Gadget Outlet International Marketplace',
    country: 'HK',
    amount: 1_899_00,
    currency: 'SGD',
    end: 'USER_DENIED',
  },
  {
    ...madeWith,
    merchant: 'Lantern Tea House',
    country: 'SG',
    amount: 23_50,
    currency: 'SGD',
    end: 'TIMEOUT',
  },
  {
    ...travel,
    merchant: 'City Hostel',
    country: 'JP',
    amount: 96_00,
    currency: 'USD',
    end: 'MERCHANT_CANCELLED',
  },
  {
    ...madeWith,
    merchant: 'Orchid Market',
    country: 'SG',
    amount: 118_20,
    currency: 'SGD',
    end: 'VERIFY_FAILED_LIMIT',
  },
];

/** Every way in which an approval ends, and enough of them for more than one page. */
export function graceApprovals(today: Date): Approval[] {
  const groceries = Array.from({ length: 9 }, (_, index) => ({
    ...madeWith,
    merchant: 'Orchid Market',
    country: 'SG',
    amount: 31_40 + index * 4_15,
    currency: 'SGD' as const,
    end: 'APPROVED_OTP' as const,
  }));
  return [...first, ...groceries].map((approval, index) => {
    const createdAt = today.getTime() - (index + 1) * 3 * DAY;
    return {
      ...approval,
      id: `approval-${index + 1}`,
      createdAt,
      expiresAt: createdAt + 5 * 60_000,
      returnAddress: null,
      wrongCodes: 0,
    };
  });
}
