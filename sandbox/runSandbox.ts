import { sep } from 'node:path';
import type { Sandbox, SandboxOptions } from './createSandbox';
import { followChanges } from './followChanges';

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
  followChanges(__dirname, () => void restart());
}

/** Reads every file of the sandbox again. */
function loadSandbox(options: SandboxOptions): Sandbox {
  for (const file of Object.keys(require.cache)) {
    if (file.startsWith(__dirname + sep) && file !== __filename) delete require.cache[file];
  }
  const { createSandbox }: typeof import('./createSandbox') = require('./createSandbox');
  return createSandbox(options);
}
