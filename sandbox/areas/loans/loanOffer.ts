/** What is offered. */
export const loanOffer = { most: 20_000_00, fee: 30_00, monthlyRate: 0.0039 };

/**
 * Rounded to whole cents: 1,920.00 gives 7.488, so 7.49.
 */
export const interestOf = (amount: number) => Math.round(amount * loanOffer.monthlyRate);
