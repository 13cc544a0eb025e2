import type { MyInfoRecord } from '../myInfoValues';

/** Whether the applicant owns private property, in the register's words with a capital first. */
export const ownershipText = ({ proOwnStatus = '' }: MyInfoRecord): string =>
  proOwnStatus.charAt(0).toUpperCase() + proOwnStatus.slice(1);
