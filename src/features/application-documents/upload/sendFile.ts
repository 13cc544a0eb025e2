import type { MessageKey } from '@/i18n/locales';
import { putFile } from '@/platform/fileSystem';
import { isRequestFailure } from '@/services/requests/isRequestFailure';
import type { UploadPlace } from '../api';
import type { PickedFile } from './pickedFile';

const LARGEST_FILE = 10 * 1024 * 1024;

/** Who keeps the files of a field, and what it wants to know of them. */
export type FileKeeper = {
  /** In bytes. */
  smallestFile?: number;
  /** Undefined where files aren't checked. */
  digest: (file: PickedFile) => Promise<string | undefined>;
  open: (file: PickedFile, checksum?: string) => Promise<UploadPlace>;
  headers?: (file: PickedFile, checksum?: string) => Record<string, string>;
};

export type Sending =
  | { kind: 'sent'; fileId: string }
  /** Without a message, the customer has heard why. */
  | { kind: 'failed'; message?: MessageKey };

const LOST: Sending = { kind: 'failed', message: 'common_try_again' };

/** Brings a file to the place that the server names for it. Never rejects. */
export async function sendFile(file: PickedFile, keeper: FileKeeper): Promise<Sending> {
  const { smallestFile = 0, digest, open, headers } = keeper;
  if (file.size > LARGEST_FILE) {
    return { kind: 'failed', message: 'apply_manual_upload_to_large' };
  }
  if (file.size < smallestFile) {
    return { kind: 'failed', message: 'apply_manual_upload_to_small' };
  }

  let checksum: string | undefined;
  try {
    checksum = await digest(file);
  } catch {
    return { kind: 'failed', message: 'apply_manual_file_hash_error' };
  }

  let place: UploadPlace;
  try {
    place = await open(file, checksum);
  } catch (failure) {
    return isRequestFailure(failure) ? { kind: 'failed' } : LOST;
  }

  try {
    const { status } = await putFile(place.address, file.uri, headers?.(file, checksum));
    if (status >= 200 && status < 300) return { kind: 'sent', fileId: place.fileId };
    console.warn(`[upload] failed with status ${status}`);
  } catch (error) {
    console.warn('[upload] failed', error);
  }
  return LOST;
}
