import { type FSWatcher, readdirSync, watch } from 'node:fs';
import { join, sep } from 'node:path';
import type { Sandbox, SandboxOptions } from './createSandbox';

const SETTLING_MS = 200;

/**
 * Runs the sandbox at a port, and anew whenever one of its files changes: the demo data starts over,
 * whoever is signed in stays so.
 */
export async function runSandbox(
  options: SandboxOptions & { report: (line: string) => void },
  port: number,
): Promise<void> {
  let sandbox = loadSandbox(options);
  await sandbox.listen(port);

  const restart = async () => {
    try {
      const next = loadSandbox(options);
      next.world().logins.takeOver(sandbox.world().logins);
      await sandbox.close();
      sandbox = next;
      await sandbox.listen(port);
      options.report('The sandbox has new files: its demo data starts over.');
    } catch (error) {
      options.report(`The sandbox goes on as it was: ${error}`);
    }
  };
  followChanges(restart);
}

/**
 * Watches every folder by itself: told to watch all that is below one, Node.js loses files on Linux that
 * others took the place of, as a change of branch and some editors do.
 */
function followChanges(onChange: () => Promise<void>): void {
  let watchers: FSWatcher[] = [];
  let timer: NodeJS.Timeout | undefined;
  const settle = () => {
    clearTimeout(timer);
    timer = setTimeout(() => {
      for (const watcher of watchers) watcher.close();
      begin();
      void onChange();
    }, SETTLING_MS);
  };
  const begin = () => {
    watchers = foldersIn(__dirname).map((folder) => watch(folder, settle));
  };
  begin();
}

function foldersIn(folder: string): string[] {
  const below = readdirSync(folder, { withFileTypes: true, recursive: true });
  return [
    folder,
    ...below.flatMap((entry) => (entry.isDirectory() ? [join(entry.parentPath, entry.name)] : [])),
  ];
}

/** Reads every file of the sandbox again. */
function loadSandbox(options: SandboxOptions): Sandbox {
  for (const file of Object.keys(require.cache)) {
    if (file.startsWith(__dirname + sep) && file !== __filename) delete require.cache[file];
  }
  const { createSandbox }: typeof import('./createSandbox') = require('./createSandbox');
  return createSandbox(options);
}
