import { mkdir, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { ExpoConfig } from 'expo/config';
import {
  AndroidConfig,
  withAndroidManifest,
  withAppBuildGradle,
  withDangerousMod,
  withMainActivity,
} from 'expo/config-plugins';
import { releaseSigningVariables } from '../deploymentSettings';
import { lastApiLevels } from './androidDeclarations';

/** Changes the generated Android project where its template isn't fit for an application with money. */
export function withSafeAndroid(config: ExpoConfig): ExpoConfig {
  const withManifest = withoutDataExtraction(withOwnTasks(withPermissionLimits(config)));
  return withReleaseSigning(withoutForgedPushes(withManifest));
}

/** Newer systems neither grant nor list what only older ones need. */
function withPermissionLimits(config: ExpoConfig): ExpoConfig {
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

/**
 * Screens of an application whose task has the same name as ours may be put into it, in place of the
 * real ones. A task without a name takes none.
 */
function withOwnTasks(config: ExpoConfig): ExpoConfig {
  return withAndroidManifest(config, (change) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(change.modResults);
    Object.assign(application.$, { 'android:taskAffinity': '' });
    return change;
  });
}

const EXTRACTION_RULES = 'data_extraction_rules';

/** `allowBackup` alone doesn't keep data from being moved to another phone. */
function withoutDataExtraction(config: ExpoConfig): ExpoConfig {
  const withRules = withDangerousMod(config, [
    'android',
    async (change) => {
      const directory = join(change.modRequest.platformProjectRoot, 'app/src/main/res/xml');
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

function writeExtractionRules(): string {
  const places = ['file', 'database', 'sharedpref', 'root'];
  const exclusions = ['external', ...places, ...places.map((place) => `device_${place}`)]
    .map((place) => `    <exclude domain="${place}" path="." />`)
    .join('\n');
  return `<?xml version="1.0" encoding="utf-8"?>
<data-extraction-rules>
  <cloud-backup>
${exclusions}
  </cloud-backup>
  <device-transfer>
${exclusions}
  </device-transfer>
</data-extraction-rules>
`;
}

/** A release is signed with the deployment's own key, never with the public one for debugging. */
function withReleaseSigning(config: ExpoConfig): ExpoConfig {
  return withAppBuildGradle(config, (change) => {
    change.modResults.contents = signRelease(change.modResults.contents);
    return change;
  });
}

const SIGNING_CONFIGS = /^ {4}signingConfigs \{\n/m;
const DEBUG_SIGNED_RELEASE =
  /(^ {8}release \{\n(?:(?!^ {8}\}).*\n)*?) {12}signingConfig signingConfigs\.debug\n/m;

function signRelease(gradle: string): string {
  if (gradle.includes('signingConfigs.release')) return gradle;
  if (!SIGNING_CONFIGS.test(gradle) || !DEBUG_SIGNED_RELEASE.test(gradle)) {
    throw new Error('The template of build.gradle has changed: a release would stay unsigned');
  }
  const { storeFile, ...texts } = releaseSigningVariables;
  const fields = Object.entries(texts).map(
    ([field, variable]) => `                ${field} System.getenv('${variable}')\n`,
  );
  const variables = Object.values(releaseSigningVariables).map((variable) => `'${variable}'`);
  const signing = `    signingConfigs {
        release {
            if (missingSigningSettings.isEmpty()) {
                storeFile file(System.getenv('${storeFile}'))
${fields.join('')}            }
        }
`;
  const refusal = `def missingSigningSettings = [${variables.join(', ')}].findAll { !System.getenv(it) }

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

/**
 * What starts the application with a message's id counts as the tap on a push. A web page can add one
 * to its link; but a link has an address, and a push has none.
 */
function withoutForgedPushes(config: ExpoConfig): ExpoConfig {
  return withMainActivity(config, (change) => {
    change.modResults.contents = dropForgedPushes(change.modResults.contents);
    return change;
  });
}

const END_OF_ON_CREATE = /^ {4}super\.onCreate\(null\)\n {2}\}\n/m;

function dropForgedPushes(activity: string): string {
  if (activity.includes('dropForgedPush')) return activity;
  if (!END_OF_ON_CREATE.test(activity)) {
    throw new Error('The template of MainActivity has changed: web pages could forge pushes');
  }
  const guarded = `    dropForgedPush(intent)
    super.onCreate(null)
  }

  override fun onNewIntent(intent: android.content.Intent) {
    dropForgedPush(intent)
    super.onNewIntent(intent)
  }

  private fun dropForgedPush(intent: android.content.Intent?) {
    if (intent?.data != null) intent.removeExtra("google.message_id")
  }
`;
  return activity.replace(END_OF_ON_CREATE, guarded);
}
