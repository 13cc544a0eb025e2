import type { ApplicationRecord } from '@/engine/store/records/applicationRecords';
import { readAttachedFiles } from '@/features/application-documents/offers/attachedFiles';
import type { DeclarationFiles } from '@/features/application-documents/offers/DeclarationFormSection';
import type { MessageKey } from '@/i18n/locales';

/** A value of the application as a row shows it. */
export const textOf = (value: unknown): string => (value == null ? '' : String(value));

/** The documents of one kind, unless they don't belong to this applicant or there are none. */
export function filesOf(
  info: ApplicationRecord,
  name: string,
  lable: MessageKey,
  isWanted = true,
): DeclarationFiles {
  const files = readAttachedFiles(info[name]);
  return { value: files, lable, show: isWanted && files.length > 0 };
}
