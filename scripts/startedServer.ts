import { existsSync, mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { projectRoot } from './expo';

export const DEFAULT_PORT = 4100;

/** The application's development server runs beside the sandbox. */
export const applicationPortFor = (sandboxPort: number) => sandboxPort + 1;

const note = join(projectRoot, '.cache', 'started.json');

/** Remembers that `npm start` runs in this folder, for the journeys to find it. */
export function noteStartedServer(port: number): void {
  mkdirSync(dirname(note), { recursive: true });
  writeFileSync(note, JSON.stringify({ port, process: process.pid }));
  process.once('exit', () => rmSync(note, { force: true }));
}

/** The port of the sandbox that `npm start` runs in this folder. */
export function findStartedServer(): number | undefined {
  if (!existsSync(note)) return undefined;
  const started = JSON.parse(readFileSync(note, 'utf8'));
  try {
    process.kill(started.process, 0);
    return started.port;
  } catch {
    return undefined;
  }
}

/** Asks for the page and its scripts, so that the browser's next visit finds them built. */
export async function buildFirstPage(address: string): Promise<void> {
  const page = await (await fetch(address)).text();
  const scripts = [...page.matchAll(/<script[^>]+src="([^"]+)"/g)].map(([, source]) => source);
  for (const source of scripts) {
    const answer = await fetch(new URL(source ?? '', address));
    const text = await answer.text();
    if (!answer.ok) console.error(`The application can't be built yet: ${text}`);
  }
}
