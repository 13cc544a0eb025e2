import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { allAreas } from '../sandbox/areas/allAreas';
import { projectRoot } from './expo';
import { runScript } from './runScript';

const answered = Object.values(allAreas).flatMap(({ open, signedIn }) =>
  Object.keys({ ...open, ...signedIn }),
);

/** A path may be given in two parts; the first is then the beginning of others. */
const isAnswered = (path: string) =>
  answered.some((known) => known === path || known.startsWith(`${path}/`));

/** Where server calls are made for the sake of features. */
const floors = ['src/features', 'src/money', 'src/services'];

/** Part of `npm run check`: names the server calls that the sandbox doesn't know. */
async function checkCalls(): Promise<void> {
  const sources = floors
    .flatMap((floor) =>
      readdirSync(join(projectRoot, floor), { recursive: true, encoding: 'utf8' }).map((name) =>
        join(floor, name),
      ),
    )
    .filter((name) => /\.tsx?$/.test(name) && !name.includes('.test.'));
  const unknown = sources.flatMap((name) => {
    const paths = readFileSync(join(projectRoot, name), 'utf8').match(/(?<=['`])\/velk-[\w/-]+/g);
    return (paths ?? []).filter((path) => !isAnswered(path)).map((path) => `  ${name}: ${path}`);
  });
  if (unknown.length === 0) return;
  throw new Error(`No area in sandbox/areas answers these calls:\n${unknown.join('\n')}`);
}

runScript(checkCalls);
