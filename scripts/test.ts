import { spawn } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { exportedApplication } from '../e2e/ApplicationUnderTest';
import { type Outcome, runJourneys } from '../e2e/runJourneys';
import { projectRoot } from './expo';
import { runScript } from './runScript';
import { provideWebBuild } from './webBuild';
import { withTemporaryDirectory } from './withTemporaryDirectory';

/** Runs everything that can fail here; the last line printed counts all of it. */
async function test(): Promise<void> {
  const outcomes = await withTemporaryDirectory(async (directory) => {
    const build = provideWebBuild().then(
      (built) => () => runJourneys(exportedApplication(built)),
      (failure) => () => Promise.reject(failure),
    );
    const jest = await runJest(join(directory, 'jest.json'));
    return [jest, await tryJourneys(await build)];
  });
  const total = (member: keyof Outcome) => outcomes.reduce((sum, each) => sum + each[member], 0);
  console.log(`\n${total('passed')} passed, ${total('failed')} failed`);
  if (total('failed') > 0) process.exitCode = 1;
}

async function runJest(resultFile: string): Promise<Outcome> {
  const program = join(projectRoot, 'node_modules', 'jest', 'bin', 'jest.js');
  const options = [program, '--json', `--outputFile=${resultFile}`];
  // The results go to the file; what people read comes on the other stream.
  const child = spawn(process.execPath, options, {
    cwd: projectRoot,
    stdio: ['ignore', 'ignore', 'inherit'],
  });
  const exitCode = await new Promise((resolve) => child.once('close', resolve));
  if (!existsSync(resultFile)) return { passed: 0, failed: 1 };
  const result = JSON.parse(readFileSync(resultFile, 'utf8'));
  const failed = result.numFailedTests + result.numRuntimeErrorTestSuites;
  return { passed: result.numPassedTests, failed: exitCode === 0 ? 0 : Math.max(failed, 1) };
}

function tryJourneys(run: () => Promise<Outcome>): Promise<Outcome> {
  console.log('\nJourneys in the browser');
  return run().catch(tellFailure);
}

function tellFailure(error: Error): Outcome {
  console.error(error.message);
  return { passed: 0, failed: 1 };
}

runScript(test);
