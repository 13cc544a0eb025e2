import { randomBytes } from 'node:crypto';

export const DOCUMENT_PATH = '/documents/';

/** Files that the server makes for one customer: whoever knows the address may fetch them. */
export class Documents {
  private readonly known = new Map<string, Buffer>();

  /** Gives the path under which the file is to be had. Its name is what the customer reads above it. */
  publish(content: Buffer, name: string): string {
    const path = `${DOCUMENT_PATH}${randomBytes(16).toString('hex')}/${name}`;
    this.known.set(path, content);
    return path;
  }

  find(path: string): Buffer | undefined {
    return this.known.get(path);
  }
}
