import { spawn } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { projectRoot } from './expo';
import { withTemporaryDirectory } from './withTemporaryDirectory';

/** What is read of Jest's own report. */
type JestReport = {
  numPassedTests: number;
  numFailedTests: number;
  numRuntimeErrorTestSuites: number;
  testResults: { assertionResults: { title: string; duration?: number | null }[] }[];
};

/** Nothing is reported when Jest itself fails. */
type JestRun = { exitCode: unknown; report?: JestReport };

export function runJest(options: string[] = []): Promise<JestRun> {
  return withTemporaryDirectory(async (directory) => {
    const program = join(projectRoot, 'node_modules', 'jest', 'bin', 'jest.js');
    const file = join(directory, 'jest.json');
    // The results go to the file; what people read comes on the other stream.
    const child = spawn(process.execPath, [program, '--json', `--outputFile=${file}`, ...options], {
      cwd: projectRoot,
      stdio: ['ignore', 'ignore', 'inherit'],
    });
    const exitCode = await new Promise((resolve) => child.once('close', resolve));
    return existsSync(file)
      ? { exitCode, report: JSON.parse(readFileSync(file, 'utf8')) }
      : { exitCode };
  });
}
