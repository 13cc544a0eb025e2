import { randomBytes } from 'node:crypto';

export const DOCUMENT_PATH = '/documents/';

/** Files that the server makes for one customer: whoever knows the address may fetch them. */
export class Documents {
  private readonly known = new Map<string, Buffer>();

  /** Gives the path under which the file is to be had. */
  publish(content: Buffer, extension: string): string {
    const path = `${DOCUMENT_PATH}${randomBytes(16).toString('hex')}.${extension}`;
    this.known.set(path, content);
    return path;
  }

  find(path: string): Buffer | undefined {
    return this.known.get(path);
  }
}
