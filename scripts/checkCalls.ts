import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { allAreas } from '../sandbox/areas/allAreas';
import { projectRoot } from './expo';
import { readAddresses } from './readAddresses';
import { runScript } from './runScript';

const answered = new Set(
  Object.values(allAreas).flatMap(({ open, signedIn }) => Object.keys({ ...open, ...signedIn })),
);

/** Part of `npm run check`: names the server calls that the sandbox doesn't know. */
async function checkCalls(): Promise<void> {
  const sources = readdirSync(join(projectRoot, 'src'), { recursive: true, encoding: 'utf8' })
    .map((name) => join('src', name))
    .filter((name) => /\.tsx?$/.test(name) && !/\.test\.|\.fixture\.|^src.testing/.test(name));
  const unknown = sources.flatMap((name) =>
    readAddresses(readFileSync(join(projectRoot, name), 'utf8'))
      .filter((address) => !answered.has(address))
      .map((address) => `  ${name}: ${address}`),
  );
  if (unknown.length === 0) return;
  throw new Error(`No area in sandbox/areas answers these calls:\n${unknown.join('\n')}`);
}

runScript(checkCalls);
