import { customerRecords } from '../../world/records';

/** An application by the manual form that was left before its end. */
export type SavedApplication = { number: string; values: Record<string, unknown> };

export const savedApplicationsOf = customerRecords((): SavedApplication[] => [], {
  mei: () => [
    {
      number: 'A2026110009',
      values: { email: 'mei.lim@example.com', maritalStatus: 'S', preCreditLimit: 3_000_00 },
    },
  ],
});
