/*
 * Yields the path of a Chromium program, searching the machine first and installing one only when
 * the search finds nothing. An installation counts as done when the same search then finds a file,
 * whatever its commands reported. All of it is synchronous and holds up the caller, even during a
 * download.
 */
import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { chromium } from 'playwright-core';
import { projectRoot } from './expo';

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];

/** Finds a Chromium for the browser journeys, and gets one where there is none. */
export function findChromium(): string {
  return findInstalled() ?? install();
}

function findInstalled(): string | undefined {
  const chosen = process.env.CHROMIUM_PATH;
  // A wrong path stops everything here, before any other browser or an installation could quietly
  // replace the chosen one. An empty value counts as unset.
  if (chosen && !existsSync(chosen)) {
    throw new Error(`CHROMIUM_PATH names ${chosen}, which does not exist.`);
  }
  const directories: string[] = (process.env.PATH ?? '').split(delimiter);
  // Directories go before names: `google-chrome` in the first directory wins over `chromium` in
  // the second.
  const onPath = directories.flatMap((directory) => names.map((name) => join(directory, name)));
  return [chosen, ...onPath, chromium.executablePath()].find((file) => file && existsSync(file));
}

type CommandLine = [program: string, ...options: string[]];

const playwright = join(projectRoot, 'node_modules', 'playwright-core', 'cli.js');
const debianPackage: CommandLine[] = [
  ['apt-get', 'update'],
  ['apt-get', 'install', '--yes', '--no-install-recommends', 'chromium', 'fonts-noto-cjk'],
];
const playwrightsOwn: CommandLine[] = [[process.execPath, playwright, 'install', 'chromium']];

function install(): string {
  console.log('No Chromium found. Getting one …');
  // The package brings the libraries along, which a bare download may lack; it needs root.
  const ways = process.getuid?.() === 0 ? [debianPackage, playwrightsOwn] : [playwrightsOwn];
  for (const way of ways) {
    for (const [program, ...options] of way) {
      // A missing program or a failed command doesn't throw here, so without `apt-get` the loop
      // simply reaches Playwright's own download.
      spawnSync(program, options, {
        stdio: ['ignore', 'ignore', 'inherit'],
        env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
      });
    }
    const found = findInstalled();
    if (found) return found;
  }
  throw new Error(
    'The browser journeys need Chromium, and none could be downloaded. Install it (on Debian: ' +
      'apt-get install chromium) or set CHROMIUM_PATH to its program.',
  );
}
