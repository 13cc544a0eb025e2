import { existsSync } from 'node:fs';
import { join } from 'node:path';
import { parseArgs } from 'node:util';
import { exportApplication } from '../scripts/expo';
import { runScript } from '../scripts/runScript';
import { withTemporaryDirectory } from '../scripts/withTemporaryDirectory';
import { runJourneys } from './runJourneys';

/**
 * npm run journeys -- [--build FOLDER] [PART OF A NAME]
 * Uses the export in the folder, or makes it there first; without a folder it makes a passing one.
 */
async function main(): Promise<void> {
  const { values, positionals } = parseArgs({
    options: { build: { type: 'string' } },
    allowPositionals: true,
  });
  const run = async (build: string) => {
    if (!existsSync(join(build, 'index.html'))) await exportApplication('web', build);
    const { passed, failed } = await runJourneys(build, positionals[0]);
    console.log(`Journeys: ${passed} passed, ${failed} failed`);
    if (failed > 0) process.exitCode = 1;
  };
  await (values.build ? run(values.build) : withTemporaryDirectory(run));
}

runScript(main);
