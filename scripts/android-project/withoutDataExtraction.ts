/*
 * Keeps the application's data out of cloud backups and transfers between phones. One step writes
 * an XML resource that excludes every place listed here, and the other makes the manifest's main
 * application point to it. Both are needed, as the attribute names a resource that must exist when
 * the project is built.
 */
import { mkdir, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { ExpoConfig } from 'expo/config';
import { AndroidConfig, withAndroidManifest, withDangerousMod } from 'expo/config-plugins';

/**
 * Resources are referred to without their file extension, so it is added only for the file's path.
 * `keepsDataHere` in `scripts/android.ts` spells this name out again and has to change with it.
 */
const EXTRACTION_RULES = 'data_extraction_rules';

/** `allowBackup` alone doesn't keep data from being moved to another phone. */
export function withoutDataExtraction(config: ExpoConfig): ExpoConfig {
  const withRules = withDangerousMod(config, [
    'android',
    async (change) => {
      const directory = join(change.modRequest.platformProjectRoot, 'app/src/main/res/xml');
      // The folder may be there already or not; `recursive` accepts both.
      await mkdir(directory, { recursive: true });
      await writeFile(join(directory, `${EXTRACTION_RULES}.xml`), writeExtractionRules());
      return change;
    },
  ]);
  return withAndroidManifest(withRules, (change) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(change.modResults);
    Object.assign(application.$, { 'android:dataExtractionRules': `@xml/${EXTRACTION_RULES}` });
    return change;
  });
}

/** Lint ends a release over a place that it doesn't know, and not every version knows the `device_` ones. */
function writeExtractionRules(): string {
  const places = ['file', 'database', 'sharedpref', 'root'];
  // `external` gets no `device_` twin, so this makes nine lines: one for it, four for the places
  // and four for their twins. Both sections below take the same nine.
  const exclusions = ['external', ...places, ...places.map((place) => `device_${place}`)]
    .map((place) => `    <exclude domain="${place}" path="." />`)
    .join('\n');
  return `<?xml version="1.0" encoding="utf-8"?>
<data-extraction-rules xmlns:tools="http://schemas.android.com/tools" tools:ignore="FullBackupContent">
  <cloud-backup>
${exclusions}
  </cloud-backup>
  <device-transfer>
${exclusions}
  </device-transfer>
</data-extraction-rules>
`;
}
