import type { ExpoConfig } from 'expo/config';
import { withBrandedDialogs } from './withBrandedDialogs';
import { withChangedPackages } from './withChangedPackages';
import { withFreshConnections } from './withFreshConnections';
import { withLatestIntent } from './withLatestIntent';
import { withOwnTasks } from './withOwnTasks';
import { withoutApprovalCrashes } from './withoutApprovalCrashes';
import { withoutDataExtraction } from './withoutDataExtraction';
import { withoutDeadPickers } from './withoutDeadPickers';
import { withoutEmptyWindows } from './withoutEmptyWindows';
import { withoutFilmingPages } from './withoutFilmingPages';
import { withoutForcedDark } from './withoutForcedDark';
import { withoutPdfCrashes } from './withoutPdfCrashes';
import { withoutStuckPermissions } from './withoutStuckPermissions';
import { withoutStuckSplash } from './withoutStuckSplash';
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
  withoutStuckSplash,
  withBrandedDialogs,
];

export const packageChanges = [
  withoutFilmingPages,
  ...withoutEmptyWindows,
  withoutPdfCrashes,
  withoutApprovalCrashes,
  withoutDeadPickers,
  ...withoutStuckPermissions,
];

/** Changes the generated Android project where its template isn't fit for an application with money. */
export function withSafeAndroid(config: ExpoConfig): ExpoConfig {
  const packaged = withChangedPackages(config, packageChanges);
  return changes.reduce((changed, change) => change(changed), packaged);
}
