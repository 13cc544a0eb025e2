import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, statSync } from 'node:fs';
import { mkdir, rename, rm } from 'node:fs/promises';
import { join, relative } from 'node:path';
import { buildEnvironment, exportApplication, projectRoot } from './expo';

/** Everything that ends up in the application, or decides how it is built. */
const sources = [
  'app.config.ts',
  'assets',
  'babel.config.js',
  'deploymentSettings.ts',
  'global.css',
  'index.ts',
  'metro.config.js',
  'package-lock.json',
  'public',
  'scripts/androidDeclarations.ts',
  'src',
  'tailwind.config.js',
];
const KEPT = 4;
const keptBuilds = join(projectRoot, '.cache', 'web');

/**
 * The application built for the browser as the sources are now. Builds are kept under the sum of
 * their sources, so a new one is made only after a change that no earlier build knew.
 */
export async function provideWebBuild(): Promise<string> {
  const build = join(keptBuilds, sumSources());
  if (existsSync(build)) return build;

  console.log('Building the application …');
  const unfinished = `${build}.${process.pid}`;
  try {
    await exportApplication('web', unfinished);
    // Somebody else may have made the same one meanwhile.
    if (!existsSync(build)) await rename(unfinished, build);
  } finally {
    await rm(unfinished, { recursive: true, force: true });
  }
  await removeOldBuilds();
  return build;
}

function sumSources(): string {
  const sum = createHash('sha256');
  for (const source of sources) {
    const path = join(projectRoot, source);
    const files = statSync(path).isDirectory() ? listFiles(path) : [path];
    for (const file of files)
      sum.update(`${relative(projectRoot, file)}\n`).update(readFileSync(file));
  }
  const settings = Object.entries(buildEnvironment).filter(([name]) => /^(VELK|EXPO)_/.test(name));
  return sum.update(JSON.stringify(settings.sort())).digest('hex').slice(0, 16);
}

function listFiles(directory: string): string[] {
  return readdirSync(directory, { recursive: true, withFileTypes: true })
    .filter((entry) => entry.isFile() && !/\.test\.tsx?$/.test(entry.name))
    .map((entry) => join(entry.parentPath, entry.name))
    .sort();
}

async function removeOldBuilds(): Promise<void> {
  await mkdir(keptBuilds, { recursive: true });
  const builds = readdirSync(keptBuilds)
    .map((name) => join(keptBuilds, name))
    .sort((one, other) => statSync(other).mtimeMs - statSync(one).mtimeMs);
  for (const build of builds.slice(KEPT)) await rm(build, { recursive: true, force: true });
}
