import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { projectRoot } from './expo';
import { runScript } from './runScript';

const folders = ['src', 'sandbox', 'scripts', 'e2e'];

/**
 * Part of `npm run check`: names modules that an import can't tell apart. Macs and Windows don't mind
 * the case of a name, and no import names the ending.
 */
async function checkNames(): Promise<void> {
  const modules = folders.flatMap((folder) =>
    readdirSync(join(projectRoot, folder), { recursive: true, encoding: 'utf8' })
      .filter((name) => /\.tsx?$/.test(name))
      .map((name) => join(folder, name)),
  );
  const known = new Map<string, string>();
  const twins = modules.flatMap((name) => {
    const imported = name.replace(/\.tsx?$/, '').toLowerCase();
    const other = known.get(imported);
    known.set(imported, name);
    return other ? [`  ${other} and ${name}`] : [];
  });
  if (twins.length === 0) return;
  throw new Error(`Not every machine tells these names apart:\n${twins.join('\n')}`);
}

runScript(checkNames);
