import type { ExpoConfig } from 'expo/config';
import { withGradleProperties } from 'expo/config-plugins';

/** A release doesn't fit into the memory that the template gives to its build. */
export function withBuildMemory(config: ExpoConfig): ExpoConfig {
  return withGradleProperties(config, (change) => {
    for (const line of change.modResults) {
      if (line.type !== 'property' || line.key !== 'org.gradle.jvmargs') continue;
      line.value = '-Xmx4096m -XX:MaxMetaspaceSize=1024m';
    }
    return change;
  });
}
