import { hexToBytes } from '@noble/hashes/utils.js';
import { fromByteArray } from 'base64-js';
import ReactNativeBlobUtil from 'react-native-blob-util';

export type DigestAlgorithm = 'md5' | 'sha256';

/**
 * The digest of a file in Base64, as HTTP headers carry it. The system works it out beside the
 * application: JavaScript would stand still for most of a second per megabyte.
 */
export async function fileDigest(localUri: string, algorithm: DigestAlgorithm): Promise<string> {
  const path = localUri.startsWith('file://')
    ? decodeURIComponent(localUri.slice('file://'.length))
    : localUri;
  return fromByteArray(hexToBytes(await ReactNativeBlobUtil.fs.hash(path, algorithm)));
}
