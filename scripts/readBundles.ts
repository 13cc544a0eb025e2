import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

/** The code of an exported Android application. */
export function readBundles(directory: string): Buffer[] {
  return readdirSync(directory, { recursive: true, encoding: 'utf8' })
    .filter((name) => name.endsWith('.hbc'))
    .map((name) => readFileSync(join(directory, name)));
}
