import { createHash, randomBytes } from 'node:crypto';
import type { IncomingHttpHeaders } from 'node:http';
import { recordsOf } from '../../world/records';
import type { World } from '../../world/World';

const UPLOAD_PATH = '/uploads/';

/** What a file was announced as, which its address holds it to. */
type AnnouncedFile = {
  name: string;
  /** In Base64: MD5 or SHA-256, as its length tells. */
  checksum?: string;
  contentType?: string;
};

/** Files that arrive by PUT at addresses which the server gave out, each good for one file. */
export class Uploads {
  private readonly expected = new Map<string, AnnouncedFile>();
  /** What the customer's phone calls the documents, by their ids. */
  readonly titles = new Map<string, string>();
  readonly received = new Map<string, Buffer>();

  openFor(file: AnnouncedFile): string {
    const address = `${UPLOAD_PATH}${randomBytes(16).toString('hex')}`;
    this.expected.set(address, file);
    return address;
  }

  /** Gives the status to answer with; a file that isn't what was announced is not kept. */
  receive(address: string, headers: IncomingHttpHeaders, content: Buffer): 200 | 400 | 403 {
    const file = this.expected.get(address);
    if (!file || (file.contentType && headers['content-type'] !== file.contentType)) return 403;
    const digests = [file.checksum, headers['content-md5'], headers['x-amz-checksum-sha256']];
    if (!digests.every((digest) => digest === undefined || isDigestOf(content, digest))) return 400;
    this.expected.delete(address);
    this.received.set(file.name, content);
    return 200;
  }
}

const MD5_LENGTH = 24;

function isDigestOf(content: Buffer, digest: string | string[]): boolean {
  const algorithm = digest.length === MD5_LENGTH ? 'md5' : 'sha256';
  return createHash(algorithm).update(content).digest('base64') === digest;
}

export const uploadsOf = recordsOf((_world: World) => new Uploads());
