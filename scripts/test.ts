/*
 * Adds up the unit tests and the browser journeys, while the web build is made alongside Jest. A
 * failed build or a Jest run without a report counts as one failure, so the total is still
 * printed.
 */
import { exportedApplication } from '../e2e/ApplicationUnderTest';
import { type Outcome, runJourneys } from '../e2e/runJourneys';
import { runJest } from './runJest';
import { runScript } from './runScript';
import { provideWebBuild } from './webBuild';

/** Runs everything that can fail here; the last line printed counts all of it. */
async function test(): Promise<void> {
  // Settles to a function even when the build fails, so no rejection goes unhandled while Jest
  // still runs; the failure comes out in `tryJourneys`.
  const build = provideWebBuild().then(
    (built) => () => runJourneys(exportedApplication(built)),
    (failure) => () => Promise.reject(failure),
  );
  const outcomes = [await tryUnits(), await tryJourneys(await build)];
  const total = (member: keyof Outcome) => outcomes.reduce((sum, each) => sum + each[member], 0);
  console.log(`\n${total('passed')} passed, ${total('failed')} failed`);
  if (total('failed') > 0) process.exitCode = 1;
}

async function tryUnits(): Promise<Outcome> {
  const { exitCode, report } = await runJest();
  if (!report) return { passed: 0, failed: 1 };
  const failed = report.numFailedTests + report.numRuntimeErrorTestSuites;
  // Jest's exit code decides: 0 means no failures, any other at least one. Two failed tests and
  // one suite that couldn't run give 3.
  return { passed: report.numPassedTests, failed: exitCode === 0 ? 0 : Math.max(failed, 1) };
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
