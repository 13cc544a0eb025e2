/*
 * Rewrites the text of the generated `build.gradle` so that a release is signed with a key that
 * environment variables describe. `signRelease` swaps the signer of the release build, adds the
 * signing config it now refers to, and puts a check in front of the `android` block. Only the
 * variables' names are written into the file; Gradle reads their values when it runs.
 */
import type { ExpoConfig } from 'expo/config';
import { withAppBuildGradle } from 'expo/config-plugins';
import { releaseSigningVariables } from '../../deploymentSettings';

/** A release is signed with the deployment's own key, never with the public one for debugging. */
export function withReleaseSigning(config: ExpoConfig): ExpoConfig {
  return withAppBuildGradle(config, (change) => {
    change.modResults.contents = signRelease(change.modResults.contents);
    return change;
  });
}

const SIGNING_CONFIGS = /^ {4}signingConfigs \{\n/m;
/**
 * The lookahead stops at the brace that closes the `release` block, so the debug build's own
 * signer is never the one replaced.
 */
const DEBUG_SIGNED_RELEASE =
  /(^ {8}release \{\n(?:(?!^ {8}\}).*\n)*?) {12}signingConfig signingConfigs\.debug\n/m;

/** Build servers hand secrets over with the line break that ends them. */
const readVariable = (variable: string) => `System.getenv('${variable}').trim()`;

function signRelease(gradle: string): string {
  // A text that was changed before comes back as it is, or a second run would throw below.
  if (gradle.includes('signingConfigs.release')) return gradle;
  // `replace` would quietly change nothing if a pattern didn't match, so both are tested first.
  if (!SIGNING_CONFIGS.test(gradle) || !DEBUG_SIGNED_RELEASE.test(gradle)) {
    throw new Error('The template of build.gradle has changed: a release would stay unsigned');
  }
  // The store's path has to be wrapped in `file(...)`, while the other fields take plain text.
  const { storeFile, ...texts } = releaseSigningVariables;
  const fields = Object.entries(texts).map(
    ([field, variable]) => `                ${field} ${readVariable(variable)}\n`,
  );
  const variables = Object.values(releaseSigningVariables).map((variable) => `'${variable}'`);
  const signing = `    signingConfigs {
        release {
            if (missingSigningSettings.isEmpty()) {
                storeFile file(${readVariable(storeFile)})
${fields.join('')}            }
        }
`;
  // Debug builds must work without a key, so a missing or blank variable ends the build only once
  // a release is to be packaged. The signing block above asks the same list first, because
  // `trim()` on an unset variable would fail.
  const refusal = `def missingSigningSettings = [${variables.join(', ')}].findAll { !System.getenv(it)?.trim() }

gradle.taskGraph.whenReady { graph ->
    def isRelease = ['packageRelease', 'packageReleaseBundle'].any { graph.hasTask("\${project.path}:\${it}") }
    if (isRelease && !missingSigningSettings.isEmpty()) {
        throw new GradleException("A release needs a key to sign it. Set \${missingSigningSettings.join(', ')}")
    }
}

`;
  return gradle
    .replace(DEBUG_SIGNED_RELEASE, '$1            signingConfig signingConfigs.release\n')
    .replace(SIGNING_CONFIGS, () => signing)
    .replace(/^android \{\n/m, (start) => refusal + start);
}
