import type { ExpoConfig } from 'expo/config';
import { AndroidConfig, withAndroidManifest } from 'expo/config-plugins';

/**
 * Screens of an application whose task has the same name as ours may be put into it, in place of the
 * real ones. A task without a name takes none.
 */
export function withOwnTasks(config: ExpoConfig): ExpoConfig {
  return withAndroidManifest(config, (change) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(change.modResults);
    Object.assign(application.$, { 'android:taskAffinity': '' });
    return change;
  });
}
