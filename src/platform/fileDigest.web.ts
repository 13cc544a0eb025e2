import { md5 } from '@noble/hashes/legacy.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { fromByteArray } from 'base64-js';
import type { DigestAlgorithm } from './fileDigest';

const algorithms = { md5, sha256 };

/** Browsers know no MD5 of their own, and theirs are fast enough for either. */
export async function fileDigest(localUri: string, algorithm: DigestAlgorithm): Promise<string> {
  const content = await (await fetch(localUri)).arrayBuffer();
  return fromByteArray(algorithms[algorithm](new Uint8Array(content)));
}
