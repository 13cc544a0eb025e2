import { readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { ExpoConfig } from 'expo/config';
import { withDangerousMod } from 'expo/config-plugins';

/**
 * What a source of a package says, and what it has to say. An installation of the packages undoes it, so
 * the project is generated after it, and updates are bundled after that. Many of Expo's packages come
 * built; "buildFromSource" in package.json names those that are compiled here nevertheless.
 */
export type PackageChange = {
  file: string;
  from: string;
  to: string;
  /** What the application does without the change. */
  fault: string;
};

export function withChangedPackages(config: ExpoConfig, changes: PackageChange[]): ExpoConfig {
  return withDangerousMod(config, [
    'android',
    (change) => {
      for (const entry of changes) changePackage(change.modRequest.projectRoot, entry);
      return change;
    },
  ]);
}

function changePackage(projectRoot: string, change: PackageChange): void {
  const { file, from, to, fault } = change;
  const path = join(projectRoot, 'node_modules', file);
  const source = readFileSync(path, 'utf8');
  if (isChanged(source, change)) return;
  if (!source.includes(from)) throw new Error(`${file} has changed: the application ${fault}`);
  writeFileSync(
    path,
    source.replace(from, () => to),
  );
}

/** What it has to say may be a part of what it said. */
const isChanged = (source: string, { from, to }: PackageChange) =>
  source.includes(to) && !source.includes(from);

export function findPackageFaults(projectRoot: string, changes: PackageChange[]): string[] {
  const { expo } = JSON.parse(readFileSync(join(projectRoot, 'package.json'), 'utf8'));
  const compiled: string[] = expo.autolinking.buildFromSource;
  const isMissing = (change: PackageChange) =>
    !isChanged(readFileSync(join(projectRoot, 'node_modules', change.file), 'utf8'), change);
  const isLeftOut = ({ file }: PackageChange) =>
    file.startsWith('expo-') && !compiled.some((name) => file.startsWith(`${name}/`));
  return changes
    .filter((change) => isMissing(change) || isLeftOut(change))
    .map(({ fault }) => fault);
}
