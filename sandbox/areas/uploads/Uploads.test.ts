/*
 * Runs each row against an Uploads of its own: a file is announced, sent with the given headers,
 * and must get the expected status and be kept only on 200.
 */
import { Uploads } from './Uploads';

const content = Buffer.from('abc');
/**
 * In lower case it still has 24 characters, so it is compared as MD5 and fails by its value. The
 * SHA-256 digest has 44.
 */
const md5 = 'kAFQmDzST7DWlj99KOF/cg==';
const sha256 = 'ungWv48Bz+pBQUDeXa4iI7ADYaOWF3qctBD/YfIAFa0=';

it.each([
  { announced: {}, headers: {}, status: 200 },
  { announced: { checksum: md5 }, headers: { 'content-md5': md5 }, status: 200 },
  { announced: { checksum: sha256 }, headers: { 'x-amz-checksum-sha256': sha256 }, status: 200 },
  // The digest that was announced counts, whatever the headers say.
  { announced: { checksum: sha256.toLowerCase() }, headers: {}, status: 400 },
  { announced: {}, headers: { 'content-md5': md5.toLowerCase() }, status: 400 },
  { announced: { contentType: 'image/png' }, headers: { 'content-type': 'a/b' }, status: 403 },
])('answers $status to a file announced as $announced with $headers', (one) => {
  const uploads = new Uploads();
  const address = uploads.openFor({ name: 'F1', ...one.announced });
  expect(uploads.receive(address, one.headers, content)).toBe(one.status);
  expect(uploads.received.has('F1')).toBe(one.status === 200);
  // An address is good for one file.
  if (one.status === 200) expect(uploads.receive(address, one.headers, content)).toBe(403);
});
