import { messageOf } from '@/engine/utilities/messageOf';
import { fileDigest } from '@/platform/fileDigest';
import { ANALYTICS_EVENTS, reportFun } from '@/tracking/reportFun';
import type { PickedFile } from './pickedFile';

/** How the configuration has files checked on their way; every number above these means SHA-256. */
export const CHECK = { none: 0, md5: 1, sha256: 2 } as const;

/** The digest of the file's bytes in Base64. */
export async function calculateFileHash(uri: string, algorithm: number): Promise<string> {
  try {
    return await fileDigest(uri, algorithm === CHECK.md5 ? 'md5' : 'sha256');
  } catch (error) {
    console.error('Error calculating file hash:', error);
    throw error;
  }
}

type HashReport = {
  componentType: string;
  attachedType: string;
  file: PickedFile;
  fileCheckAlgorithm: number;
};

export function reportHashError(error: unknown, { file, ...circumstances }: HashReport): void {
  reportFun('logEvent', {
    name: ANALYTICS_EVENTS.FILE_HASH_CALCULATION_ERROR,
    params: { error_message: messageOf(error), ...circumstances, ...file },
  });
}
