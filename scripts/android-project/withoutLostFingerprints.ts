import type { ExpoConfig } from 'expo/config';
import { withAppBuildGradle } from 'expo/config-plugins';

/**
 * Up to Android 10, the library for biometrics finds no fingerprint beside `androidx.core` 1.18. Packages
 * bring that, and nothing needs what is new in it. Expo has an open issue about it, with the number 49330.
 */
export function withoutLostFingerprints(config: ExpoConfig): ExpoConfig {
  return withAppBuildGradle(config, (change) => {
    const { contents } = change.modResults;
    if (!contents.includes(OLDER_CORE)) change.modResults.contents = contents + OLDER_CORE;
    return change;
  });
}

const OLDER_CORE = `
configurations.configureEach {
    resolutionStrategy.force 'androidx.core:core:1.17.0', 'androidx.core:core-ktx:1.17.0'
}
`;
