import { Refusal } from '../../wire/answerCodes';
import type { Customer } from '../../world/Customer';
import { customerRecords } from '../../world/records';

/** As the calls name the forms: filled in by the register, by hand, after the vendor's check, short. */
export type FormType = 2 | 3 | 4 | 6;

/** An application that isn't handed in yet. */
export type SavedApplication = {
  number: string;
  form: FormType;
  /** What the steps have saved, under the names that they gave. */
  values: Record<string, unknown>;
};

const leftByMei = (): SavedApplication => ({
  number: 'A2026110009',
  form: 3,
  values: { email: 'MEI.LIM@EXAMPLE.COM', maritalStatus: 'S', preCreditLimit: 3_000_00 },
});

/** The latest one comes first. */
export const savedApplicationsOf = customerRecords((): SavedApplication[] => [], {
  mei: () => [leftByMei()],
});

export function findSavedApplication(customer: Customer, number: string): SavedApplication {
  const found = savedApplicationsOf(customer).find((saved) => saved.number === number);
  if (found) return found;
  throw new Refusal(12060010, { en: 'The application does not exist.', zh: '该申请不存在。' });
}
