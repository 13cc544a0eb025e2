import { parseArgs } from 'node:util';
import { runScript } from '../scripts/runScript';
import { findApplication } from './ApplicationUnderTest';
import { runJourneys } from './runJourneys';

/**
 * npm run journeys -- [--port N] [PART OF A NAME]
 * Against what `npm start` serves, at the port or in this folder; where none runs, against a build.
 */
async function main(): Promise<void> {
  const { values, positionals } = parseArgs({
    options: { port: { type: 'string' } },
    allowPositionals: true,
  });
  const application = await findApplication(values.port ? Number(values.port) : undefined);
  const { passed, failed } = await runJourneys(application, positionals[0]);
  console.log(`Journeys: ${passed} passed, ${failed} failed`);
  if (failed > 0) process.exitCode = 1;
}

runScript(main);
