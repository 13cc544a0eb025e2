/*
 * Generates the Android project anew for production, exports the application's bundle, and checks
 * both. The exported files and the project are searched for test settings and for texts of the
 * developers' tools; then the manifest, the Gradle files, the theme and the main classes are
 * compared with what the config plugins should have left there. Each check returns its faults as
 * texts instead of throwing, so that one error at the end can list them all.
 */
import { execFile } from 'node:child_process';
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { basename, join } from 'node:path';
import { promisify } from 'node:util';
import type { ExpoConfig } from 'expo/config';
import { AndroidConfig } from 'expo/config-plugins';
import { deploymentSettings, isForSandbox, listTestSettings } from '../deploymentSettings';
import { colors } from '../src/design/colors';
import { findPackageFaults } from './android-project/withChangedPackages';
import { packageChanges } from './android-project/withSafeAndroid';
import { requestedPermissions } from './androidDeclarations';
import { buildEnvironment, exportApplication, projectRoot, runExpo } from './expo';
import { runScript } from './runScript';
import { withTemporaryDirectory } from './withTemporaryDirectory';

type Manifest = AndroidConfig.Manifest.AndroidManifest;

/** One text of the developers' tools behind each way to them. */
const toolTexts = ['Debug Center', 'Design Tokens (src', '@velk_debug_net_prefs'];

/** Builds what customers get, but for the installable file, and checks what it holds and declares. */
async function android(): Promise<void> {
  // This has to come first, as the same object is later the environment of the program that writes
  // the configuration.
  buildEnvironment.VELK_APP_MODE = 'prod';
  // `--clean` drops the old native folder, so the checks below see what the plugins make of a
  // fresh template and no leftovers of an earlier run.
  await runExpo(['prebuild', '--platform', 'android', '--no-install', '--clean']);
  const testContent = await withTemporaryDirectory(async (directory) => {
    await exportApplication('android', directory);
    // The configuration is written into the same directory before the search in the next line
    // begins, so that search covers it as well.
    return [
      ...findTestSettings(await packConfiguration(directory)),
      ...findTestTools(directory),
      ...findTestTools(join(projectRoot, 'android')),
    ];
  });
  const faults = [...testContent, ...(await findFaults())];
  if (faults.length > 0) throw new Error(`The Android project:\n- ${faults.join('\n- ')}`);
  console.log('Android: the bundle is built, and the project declares what it should.');
  if (!isForSandbox(buildEnvironment)) return;
  console.log("This was a build for the sandbox. A deployment's settings check its own.");
}

/** Writes the file from which the installed application reads its settings, and tells what it holds. */
async function packConfiguration(directory: string): Promise<ExpoConfig> {
  const packages = join(projectRoot, 'node_modules');
  const program = join(packages, 'expo-constants', 'scripts', 'getAppConfig.js');
  // A program that ends with an error rejects here, before an absent or old file could be read.
  await promisify(execFile)(process.execPath, [program, projectRoot, directory], {
    env: buildEnvironment,
  });
  return JSON.parse(readFileSync(join(directory, 'app.config'), 'utf8'));
}

function findTestSettings({ extra = {} }: ExpoConfig): string[] {
  return listTestSettings(extra).map((name) => `carries "${name}", which is for test builds`);
}

/** Looks through all that goes into the installable file. */
function findTestTools(directory: string): string[] {
  const files = readdirSync(directory, { recursive: true, withFileTypes: true });
  return files
    .filter((file) => file.isFile())
    .flatMap(({ name, parentPath }) => {
      // Read without an encoding, the content stays a buffer, so compiled and other binary files
      // can be searched for the texts too.
      const content = readFileSync(join(parentPath, name));
      const found = toolTexts.filter((text) => content.includes(text));
      return found.map((text) => `holds "${text}" in ${name}, which is for test builds`);
    });
}

/**
 * Each check adds either nothing or one text that goes on from "The Android project:". Most of
 * them look for the very text that a plugin writes, so rewording a plugin's output means changing
 * its check here as well. Permissions are compared both ways: one that is declared but not
 * expected is a fault, and so is one that is expected but not declared.
 */
async function findFaults(): Promise<string[]> {
  const application = join(projectRoot, 'android', 'app');
  const manifest = await AndroidConfig.Manifest.readAndroidManifestAsync(
    join(application, 'src', 'main', 'AndroidManifest.xml'),
  );
  const gradle = readFileSync(join(application, 'build.gradle'), 'utf8');
  const properties = readFileSync(join(projectRoot, 'android', 'gradle.properties'), 'utf8');
  const theme = readFileSync(
    join(application, 'src', 'main', 'res', 'values', 'styles.xml'),
    'utf8',
  );
  const activity = await AndroidConfig.Paths.getMainActivityAsync(projectRoot);
  const start = await AndroidConfig.Paths.getMainApplicationAsync(projectRoot);
  const declared = await listPermissions(manifest);
  const expected = Object.keys(requestedPermissions);
  const { appScheme, applicationId } = deploymentSettings;
  return [
    ...(gradle.includes(`applicationId '${applicationId}'`) ? [] : ['has another package name']),
    ...(opensScheme(manifest, appScheme) ? [] : [`doesn't open links of "${appScheme}"`]),
    ...(forbidsCleartext(manifest) ? [] : ['allows traffic without encryption']),
    ...(takesNoForeignScreens(manifest) ? [] : ["lets other applications' screens into its tasks"]),
    ...(keepsDataHere(manifest, application) ? [] : ['lets its data be moved to other phones']),
    ...(dropsForgedPushes(activity.contents) ? [] : ['takes links of web pages for pushes']),
    ...(followsLatestIntent(activity.contents) ? [] : ['opens something else than was tapped']),
    ...(dropsDeadConnections(start.contents) ? [] : ['goes on using connections that have died']),
    ...(freesSplash(activity.contents) ? [] : ['can stay behind its splash screen']),
    ...(brandsDialogs(theme) ? [] : ["shows the system's dialogs in teal"]),
    ...(drawsAsMeasured(theme) ? [] : ['cuts texts off from Android 15 on']),
    ...(startsLight(start.contents) ? [] : ['flashes dark at each change of page']),
    ...(findsFingerprints(gradle) ? [] : ['finds no fingerprints up to Android 10']),
    ...(hasBuildMemory(properties) ? [] : ['has too little memory to build a release']),
    ...findPackageFaults(projectRoot, packageChanges),
    ...(signsReleases(gradle) ? [] : ["doesn't sign releases with the deployment's own key"]),
    ...declared
      .filter((name) => !expected.includes(name))
      .map((name) => `declares ${name}, which no feature uses`),
    ...expected
      .filter((name) => !declared.includes(name))
      .map((name) => `lacks ${name}: ${requestedPermissions[name]}`),
  ];
}

/** What the built application will ask for: its own permissions and those its packages bring. */
async function listPermissions(manifest: Manifest): Promise<string[]> {
  const own = manifest.manifest['uses-permission'] ?? [];
  // An entry marked `remove` takes a permission away even if a package brings it. If the project
  // declares A and removes B, and packages bring B and C, the result is A and C. Entries marked
  // `replace`, as `withPermissionLimits` writes them, still count as declared.
  const removed = own.filter(({ $ }) => $['tools:node'] === 'remove').map(nameOf);
  const packages = await Promise.all(
    listPackageManifests().map((file) => AndroidConfig.Manifest.readAndroidManifestAsync(file)),
  );
  const brought = packages.flatMap(({ manifest }) => manifest['uses-permission'] ?? []);
  // Several packages may bring the same permission; the set keeps it from being reported twice.
  const names = new Set([...own, ...brought].map(nameOf));
  return [...names].filter((name) => !removed.includes(name)).sort();
}

function nameOf({ $ }: { $: { 'android:name': string } }): string {
  return $['android:name'];
}

function listPackageManifests(): string[] {
  const listFolder = (folder: string) => readdirSync(folder).map((name) => join(folder, name));
  // A folder whose name starts with `@` is a scope and holds its packages one level deeper.
  // Whatever else lies in `node_modules` falls out below, as it has no manifest at that path.
  const packages = listFolder(join(projectRoot, 'node_modules')).flatMap((folder) =>
    basename(folder).startsWith('@') ? listFolder(folder) : [folder],
  );
  // The project's own native modules count like packages. Their folder has to exist, or listing it
  // throws.
  return [...packages, ...listFolder(join(projectRoot, 'modules'))]
    .map((folder) => join(folder, 'android', 'src', 'main', 'AndroidManifest.xml'))
    .filter((file) => existsSync(file));
}

function opensScheme(manifest: Manifest, scheme: string): boolean {
  return AndroidConfig.Scheme.getSchemesFromManifest(manifest).includes(scheme);
}

function forbidsCleartext(manifest: Manifest): boolean {
  const application = AndroidConfig.Manifest.getMainApplicationOrThrow(manifest);
  // Attributes are texts in the parsed manifest, and one that is absent counts as a fault too.
  return application.$['android:usesCleartextTraffic'] === 'false';
}

function takesNoForeignScreens(manifest: Manifest): boolean {
  const application = AndroidConfig.Manifest.getMainApplicationOrThrow(manifest);
  // Gives undefined where the attribute is absent, which for the application differs from the
  // empty name that is wanted.
  const nameOfTask = ({ $ }: { $: object }) => Object.entries($).find(isTaskName)?.[1];
  // An activity without the attribute takes over the application's empty name, and one with an
  // empty name is fine as well. Only an activity that names a task, such as `com.example.pay`,
  // fails here.
  return (
    nameOfTask(application) === '' &&
    !application.activity?.some((activity) => nameOfTask(activity))
  );
}

const isTaskName = ([attribute]: [string, unknown]) => attribute === 'android:taskAffinity';

/**
 * `directory` is the `app` folder of the Android project. All three conditions must hold: backups
 * are off, some attribute points to the rules, and the file with the rules is there.
 */
function keepsDataHere(manifest: Manifest, directory: string): boolean {
  const { $ } = AndroidConfig.Manifest.getMainApplicationOrThrow(manifest);
  const rules = join(directory, 'src', 'main', 'res', 'xml', 'data_extraction_rules.xml');
  return (
    $['android:allowBackup'] === 'false' &&
    Object.entries($).some(([, value]) => value === '@xml/data_extraction_rules') &&
    existsSync(rules)
  );
}

/** However a link comes, it has lost the mark of a push before any package sees it. */
function dropsForgedPushes(activity: string): boolean {
  const guarded = activity.matchAll(/ dropForgedPush\(intent\)\n +super\.(\w+)/g);
  return (
    [...guarded].map(([, entry]) => entry).join() === 'onCreate,onNewIntent' &&
    activity.includes('if (intent.data != null) intent.removeExtra("google.message_id")')
  );
}

function followsLatestIntent(activity: string): boolean {
  // One of the two lines alone isn't enough, but where they stand in the activity isn't checked.
  return ['intent = Intent(Intent.ACTION_MAIN)', 'setIntent(intent)'].every((line) =>
    activity.includes(line),
  );
}

/** The package has taken it over in the line before. */
function freesSplash(activity: string): boolean {
  // The two lines skipped between are the end mark of the splash screen's generated block and the
  // `if` on the Android version that `withoutStuckSplash` writes.
  return /registerOnActivity\(this\)\n.*\n.*\n +splashScreen\.clearOnExitAnimationListener\(\)\n/.test(
    activity,
  );
}

const brandsDialogs = (theme: string) =>
  theme.includes(`<item name="colorAccent">${colors.brand.blue}</item>`);

/**
 * The attribute for the API level is part of the text, so the `targetApi` that `withoutCutTexts`
 * passes has to stay the same as here.
 */
const drawsAsMeasured = (theme: string) =>
  theme.includes('<item name="android:useBoundsForWidth" tools:targetApi="35">false</item>');

/** Before any window is there. */
const startsLight = (application: string) =>
  /super\.onCreate\(\)\n +AppCompatDelegate\.setDefaultNightMode\(\S+MODE_NIGHT_NO\)/.test(
    application,
  );

/**
 * The versions are those that `withoutLostFingerprints` forces; raising them there alone would
 * make this report a fault.
 */
const findsFingerprints = (gradle: string) =>
  gradle.includes("force 'androidx.core:core:1.17.0', 'androidx.core:core-ktx:1.17.0'");

/**
 * Further options may follow on the same line, but these two have to come first and in this order.
 */
const hasBuildMemory = (properties: string) =>
  properties.includes('org.gradle.jvmargs=-Xmx4096m -XX:MaxMetaspaceSize=1024m');

/** The network client is made while React Native loads. */
function dropsDeadConnections(application: string): boolean {
  // The order counts: any lines may lie between the two, but the connections have to be set up
  // before React Native is loaded.
  return /latestConnections\.compareAndSet\([\s\S]*\n +loadReactNative\(this\)/.test(application);
}

/** The debug key signs the debug build, and no other. */
function signsReleases(gradle: string): boolean {
  // Collects the signer of each build type in the order of the file. The untouched template would
  // give `debug,debug`, and a file without signers an empty text; both are faults. The block
  // `signingConfigs {` itself doesn't match, as no name follows it after a dot.
  const signers = gradle.match(/(?<= signingConfig signingConfigs\.)\w+/g) ?? [];
  return signers.join() === 'debug,release';
}

// All faults arrive here as a single rejection, after every check has run.
runScript(android);
