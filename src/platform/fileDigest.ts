import { hexToBytes } from '@noble/hashes/utils.js';
import { fromByteArray } from 'base64-js';
import ReactNativeBlobUtil from 'react-native-blob-util';
import { filePath } from './filePath';

export type DigestAlgorithm = 'md5' | 'sha256';

/**
 * The digest of a file in Base64, as HTTP headers carry it. The system works it out beside the
 * application: JavaScript would stand still for most of a second per megabyte.
 */
export async function fileDigest(localUri: string, algorithm: DigestAlgorithm): Promise<string> {
  const digest = await ReactNativeBlobUtil.fs.hash(filePath(localUri), algorithm);
  return fromByteArray(hexToBytes(digest));
}
