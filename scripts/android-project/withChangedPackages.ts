import { readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { ExpoConfig } from 'expo/config';
import { withDangerousMod } from 'expo/config-plugins';

/**
 * What a source of a package says, and what it has to say. The build has to compile the package: of
 * Expo's, those with a folder `local-maven-repo` come built.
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

function changePackage(projectRoot: string, { file, from, to, fault }: PackageChange): void {
  const path = join(projectRoot, 'node_modules', file);
  const source = readFileSync(path, 'utf8');
  if (source.includes(to)) return;
  if (!source.includes(from)) throw new Error(`${file} has changed: the application ${fault}`);
  writeFileSync(
    path,
    source.replace(from, () => to),
  );
}

export function findPackageFaults(projectRoot: string, changes: PackageChange[]): string[] {
  const isMissing = ({ file, to }: PackageChange) =>
    !readFileSync(join(projectRoot, 'node_modules', file), 'utf8').includes(to);
  return changes.filter(isMissing).map(({ fault }) => fault);
}
