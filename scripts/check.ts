import { spawn } from 'node:child_process';
import { projectRoot } from './expo';
import { runScript } from './runScript';

/**
 * The cache goes by content: by git's word, a file in a new folder would pass unread. The long form
 * says of each rule what to do.
 */
const readImports =
  'depcruise --config .dependency-cruiser.cjs --cache node_modules/.cache/dependency-cruiser ' +
  '--cache-strategy content --output-type err-long src sandbox';

const steps = {
  'Format and lint (npm run format mends most)': 'biome check .',
  Imports: readImports,
  Names: 'tsx scripts/checkNames.ts',
  Types: 'tsc --noEmit',
  'Calls without an answer': 'tsx scripts/checkCalls.ts',
};

/** Runs every step whatever becomes of the others, then tells all that they found. */
async function check(): Promise<void> {
  const results = await Promise.all(
    Object.entries(steps).map(async ([name, command]) => ({ name, ...(await run(command)) })),
  );
  for (const { name, hasPassed, output } of results) {
    console.log(`${hasPassed ? 'Passed' : 'FAILED'}: ${name}`);
    if (!hasPassed) console.log(`\n${output.trim()}\n`);
  }
  if (results.some(({ hasPassed }) => !hasPassed)) process.exitCode = 1;
}

/** npm has the programs of the packages on the path. */
async function run(command: string): Promise<{ hasPassed: boolean; output: string }> {
  const child = spawn(command, { cwd: projectRoot, shell: true });
  let output = '';
  for (const stream of [child.stdout, child.stderr]) {
    stream.on('data', (chunk) => {
      output += chunk;
    });
  }
  const exitCode = await new Promise((resolve) => child.once('close', resolve));
  return { hasPassed: exitCode === 0, output };
}

runScript(check);
