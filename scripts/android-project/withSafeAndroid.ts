import type { ExpoConfig } from 'expo/config';
import { withFreshConnections } from './withFreshConnections';
import { withLatestIntent } from './withLatestIntent';
import { withOwnTasks } from './withOwnTasks';
import { withoutDataExtraction } from './withoutDataExtraction';
import { withoutFilmingPages } from './withoutFilmingPages';
import { withoutForcedDark } from './withoutForcedDark';
import { withPermissionLimits } from './withPermissionLimits';
import { withReleaseSigning } from './withReleaseSigning';

const changes = [
  withPermissionLimits,
  withOwnTasks,
  withoutDataExtraction,
  withReleaseSigning,
  withLatestIntent,
  withFreshConnections,
  withoutForcedDark,
  withoutFilmingPages,
];

/** Changes the generated Android project where its template isn't fit for an application with money. */
export function withSafeAndroid(config: ExpoConfig): ExpoConfig {
  return changes.reduce((changed, change) => change(changed), config);
}
