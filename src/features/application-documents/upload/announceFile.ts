/*
 * Turns a picked file and its optional checksum into the description that opens an upload and into
 * the headers that go with the file's bytes. Both hooks return builders and take their switches
 * from the app configuration, so the two sides must be changed together: the address is signed for
 * exactly these headers.
 */
import { useAppConfig } from '@/engine/configuration/useAppConfig';
import type { FileDescription } from '../api';
import { CHECK } from './fileHash';
import type { PickedFile } from './pickedFile';

/** What the server is told of a document before it is sent. */
export function useBuildUploadParams() {
  // Only whether fileMimeType is empty matters here; the type that is sent comes from the file.
  const isTyped = useAppConfig((config) => config.fileMimeType.length > 0);
  return ({ fileName, fileSuffix, mimeType }: PickedFile, checksum?: string): FileDescription => ({
    fileSuffix,
    attachedName: fileName,
    ...(isTyped && mimeType && { contentType: mimeType }),
    ...(checksum && { checksum }),
  });
}

/** The headers that a document's upload address is signed for. */
export function useBuildUploadHeaders() {
  const isTyped = useAppConfig((config) => config.fileMimeType.length > 0);
  // Decides which header carries the checksum: 1 gives Content-MD5, 2 the pair of SHA-256 headers.
  const algorithm = useAppConfig((config) => config.fileCheckAlgorithm);
  return ({ mimeType }: PickedFile, checksum?: string): Record<string, string> => ({
    ...(isTyped && { 'Content-Type': mimeType }),
    ...(checksum && algorithm === CHECK.md5 && { 'Content-MD5': checksum }),
    ...(checksum &&
      algorithm === CHECK.sha256 && {
        'x-amz-sdk-checksum-algorithm': 'SHA256',
        'x-amz-checksum-sha256': checksum,
      }),
  });
}
