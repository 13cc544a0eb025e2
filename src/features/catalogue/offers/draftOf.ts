import type { ApplicationRecord } from '@/engine/store/records/applicationRecords';

/** Files have to be given anew, and so has the limit, which is saved in another unit. */
const LEFT_OUT = [
  'identityFiles',
  'incomeProofFiles',
  'addressProofFiles',
  'studentIdFiles',
  'parentConsentFiles',
  'otherDetailsFiles',
  'passportFiles',
  'preCreditLimit',
];

/** What the form takes over of a saved application. Values that are no values stay as they are. */
export function draftOf(saved: ApplicationRecord): ApplicationRecord {
  const entries = Object.entries(saved);
  return Object.fromEntries(entries.filter(([name, value]) => !value || !LEFT_OUT.includes(name)));
}
