/*
 * Checks that `fileDigest` turns the hexadecimal digest of the native module into Base64, with
 * Node's own hashing in the module's place.
 */
import { fileDigest } from './fileDigest';

// As the native module answers: hexadecimal, for a path and not an address.
jest.mock('react-native-blob-util', () => {
  const files: Record<string, string> = { '/data/user/0/income proof 100%.txt': 'abc' };
  return {
    fs: {
      hash: async (path: string, algorithm: string) => {
        const text = files[path];
        if (text === undefined) throw new Error(`No such file '${path}'`);
        return require('node:crypto').createHash(algorithm).update(text).digest('hex');
      },
    },
  };
});

test.each([
  ['md5', 'kAFQmDzST7DWlj99KOF/cg=='],
  ['sha256', 'ungWv48Bz+pBQUDeXa4iI7ADYaOWF3qctBD/YfIAFa0='],
] as const)('gives the %s digest of a file in Base64', async (algorithm, digest) => {
  // Decoded once, `%20` is a blank and `%25` a percent sign, which gives the one path that `files`
  // knows; an address left encoded would make `hash` throw.
  const address = 'file:///data/user/0/income%20proof%20100%25.txt';
  expect(await fileDigest(address, algorithm)).toBe(digest);
});
