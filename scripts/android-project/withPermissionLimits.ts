import type { ExpoConfig } from 'expo/config';
import { withAndroidManifest } from 'expo/config-plugins';
import { lastApiLevels } from '../androidDeclarations';

/** Newer systems neither grant nor list what only older ones need. */
export function withPermissionLimits(config: ExpoConfig): ExpoConfig {
  return withAndroidManifest(config, (change) => {
    const { manifest } = change.modResults;
    const others = (manifest['uses-permission'] ?? []).filter(
      ({ $ }) => !(($['android:name'] ?? '') in lastApiLevels),
    );
    const limited = Object.entries(lastApiLevels).map(([name, level]) => ({
      // Packages name other limits for the same permission.
      $: { 'android:name': name, 'android:maxSdkVersion': String(level), 'tools:node': 'replace' },
    }));
    manifest['uses-permission'] = [...others, ...limited];
    return change;
  });
}
