import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { fileDigest } from './fileDigest';

// As the native module answers: hexadecimal, for a path and not an address.
jest.mock('react-native-blob-util', () => ({
  fs: {
    hash: async (path: string, algorithm: string) =>
      require('node:crypto')
        .createHash(algorithm)
        .update(require('node:fs').readFileSync(path))
        .digest('hex'),
  },
}));

test.each([
  ['md5', 'kAFQmDzST7DWlj99KOF/cg=='],
  ['sha256', 'ungWv48Bz+pBQUDeXa4iI7ADYaOWF3qctBD/YfIAFa0='],
] as const)('gives the %s digest of a file in Base64', async (algorithm, digest) => {
  const directory = mkdtempSync(join(tmpdir(), 'digest-'));
  const file = join(directory, 'income proof 100%.txt');
  writeFileSync(file, 'abc');
  expect(await fileDigest(pathToFileURL(file).href, algorithm)).toBe(digest);
  rmSync(directory, { recursive: true });
});
