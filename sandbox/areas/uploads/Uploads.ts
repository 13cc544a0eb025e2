import { randomBytes } from 'node:crypto';
import { recordsOf } from '../../world/records';
import type { World } from '../../world/World';

const UPLOAD_PATH = '/uploads/';

/** Files that arrive by PUT at addresses which the server gave out, each good for one file. */
export class Uploads {
  private readonly expected = new Map<string, string>();
  readonly received = new Map<string, Buffer>();

  openFor(fileName: string): string {
    const address = `${UPLOAD_PATH}${randomBytes(16).toString('hex')}`;
    this.expected.set(address, fileName);
    return address;
  }

  receive(address: string, content: Buffer): boolean {
    const fileName = this.expected.get(address);
    if (fileName === undefined) return false;
    this.expected.delete(address);
    this.received.set(fileName, content);
    return true;
  }
}

export const uploadsOf = recordsOf((_world: World) => new Uploads());
