/*
 * Chains the single changes into one config plugin. The changes to installed packages are handed
 * over first, as data, and the resulting config then passes through each plugin in `changes`,
 * which takes what the one before returned. The plugins shown register their edits with Expo,
 * which carries them out when the native project is generated.
 */
import type { ExpoConfig } from 'expo/config';
import { withBrandedDialogs } from './withBrandedDialogs';
import { withBuildMemory } from './withBuildMemory';
import { withChangedPackages } from './withChangedPackages';
import { withFreshConnections } from './withFreshConnections';
import { withLatestIntent } from './withLatestIntent';
import { withOwnTasks } from './withOwnTasks';
import { withoutApprovalCrashes } from './withoutApprovalCrashes';
import { withoutCutTexts } from './withoutCutTexts';
import { withoutDarkFlashes } from './withoutDarkFlashes';
import { withoutDataExtraction } from './withoutDataExtraction';
import { withoutDeadPhotoFields } from './withoutDeadPhotoFields';
import { withoutDeadPickers } from './withoutDeadPickers';
import { withoutEmptyWindows } from './withoutEmptyWindows';
import { withoutFilmingPages } from './withoutFilmingPages';
import { withoutForcedDark } from './withoutForcedDark';
import { withoutJumpingForms } from './withoutJumpingForms';
import { withoutLostFingerprints } from './withoutLostFingerprints';
import { withoutMissingAlbum } from './withoutMissingAlbum';
import { withoutPdfCrashes } from './withoutPdfCrashes';
import { withoutReplacedPages } from './withoutReplacedPages';
import { withoutStuckPermissions } from './withoutStuckPermissions';
import { withoutStuckSplash } from './withoutStuckSplash';
import { withoutTouchCrashes } from './withoutTouchCrashes';
import { withPermissionLimits } from './withPermissionLimits';
import { withReleaseSigning } from './withReleaseSigning';

/**
 * Several of these edit the same file, so each has to leave alone the text that another looks for.
 * In `build.gradle`, for instance, `withReleaseSigning` replaces lines of the template, while
 * `withoutLostFingerprints` only appends to the end.
 */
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
  withBuildMemory,
  withoutLostFingerprints,
  withoutCutTexts,
  withoutDarkFlashes,
];

/**
 * `scripts/android.ts` looks for faults with this same list, so an entry added here is checked
 * there too. Two entries are arrays and are spread, as their parts belong together:
 * `withoutStuckPermissions` sets the listener to null in one part, and the other part makes the
 * package bear that null.
 */
export const packageChanges = [
  withoutFilmingPages,
  ...withoutEmptyWindows,
  withoutPdfCrashes,
  withoutApprovalCrashes,
  withoutDeadPickers,
  ...withoutStuckPermissions,
  withoutMissingAlbum,
  withoutDeadPhotoFields,
  withoutReplacedPages,
  withoutTouchCrashes,
  withoutJumpingForms,
];

/** Changes the generated Android project where its template isn't fit for an application with money. */
export function withSafeAndroid(config: ExpoConfig): ExpoConfig {
  const packaged = withChangedPackages(config, packageChanges);
  // A plugin that didn't return its config would leave the next one without any.
  return changes.reduce((changed, change) => change(changed), packaged);
}
