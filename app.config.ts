/*
 * Puts together the configuration from which Expo builds the Android application and the web site.
 * What differs between deployments comes from environment variables: they are checked first, then
 * read into the fields of `config`, and the settings that the running application reads travel
 * along in `extra`. The finished object goes through `withSafeAndroid` before Expo gets it. The
 * import of `tsx/cjs` lets Node load the project's other TypeScript files, so it has to stay ahead
 * of them.
 */
import 'tsx/cjs';
import type { ExpoConfig } from 'expo/config';
import {
  deploymentSettings,
  readPackagingSettings,
  requireSettings,
  settingsToPack,
} from './deploymentSettings';
import { withSafeAndroid } from './scripts/android-project/withSafeAndroid';
import { blockedPermissions, requestedPermissions } from './scripts/androidDeclarations';
import { locateUpdatesCertificate } from './scripts/updatesCertificate';
import { colors } from './src/design/colors';

// Throws with a list of all faults that count for this build. The two reads below it report
// nothing themselves: without this call, a missing setting would quietly become the sandbox's
// value.
requireSettings(process.env);

const { applicationId, appScheme, trustedLinkHost, version, buildNumber } = deploymentSettings;
const { googleServicesFile, updatesUrl, updatesCertificate } = readPackagingSettings(process.env);

/**
 * Updates over the air run as code of this application, so a build takes them only when it can check
 * their signature: the server's address never comes without the certificate.
 */
function readUpdates(): ExpoConfig['updates'] {
  if (!updatesUrl) return { enabled: false };
  if (!updatesCertificate) throw new Error('VELK_UPDATES_URL needs VELK_UPDATES_CERTIFICATE');
  // `keyid` has to be the name with which the server signs its manifests, or phones refuse the
  // update.
  return {
    url: updatesUrl,
    codeSigningCertificate: locateUpdatesCertificate(updatesCertificate),
    codeSigningMetadata: { keyid: 'main', alg: 'rsa-v1_5-sha256' },
  };
}

/** The framework finds them by their names: see src/platform/textFont.ts. */
const phoneFonts = ['Roboto', 'Roboto-Medium', 'Roboto-SemiBold', 'Roboto_bold'].map(
  (name) => `./assets/fonts/${name}.ttf`,
);

/**
 * `Number(buildNumber)` can't give NaN, as the check above lets only whole numbers through: '153'
 * becomes 153. `runtimeVersion` follows `version`, so a new version stops taking the updates of
 * the last one. In production `settingsToPack` empties the test settings before they reach
 * `extra`.
 */
const config: ExpoConfig = {
  name: 'Velk Card',
  slug: 'velk-card',
  version,
  runtimeVersion: { policy: 'appVersion' },
  updates: readUpdates(),
  orientation: 'portrait',
  scheme: appScheme,
  platforms: ['android', 'web'],
  userInterfaceStyle: 'light',
  experiments: { reactCompiler: true },
  icon: './assets/icon.png',
  android: {
    package: applicationId,
    versionCode: Number(buildNumber),
    adaptiveIcon: {
      foregroundImage: './assets/adaptive-icon.png',
      monochromeImage: './assets/monochrome-icon.png',
      backgroundColor: colors.brand.blue,
    },
    allowBackup: false,
    permissions: Object.keys(requestedPermissions),
    blockedPermissions,
    googleServicesFile,
    intentFilters: [
      {
        action: 'VIEW',
        autoVerify: true,
        data: [{ scheme: 'https', host: trustedLinkHost }],
        category: ['BROWSABLE', 'DEFAULT'],
      },
    ],
  },
  web: { bundler: 'metro', output: 'single', favicon: './assets/icon.png' },
  plugins: [
    ['expo-build-properties', { android: { usesCleartextTraffic: false } }],
    [
      'expo-splash-screen',
      { image: './assets/splash.png', imageWidth: 160, backgroundColor: colors.background.default },
    ],
    [
      'expo-notifications',
      {
        icon: './assets/notification-icon.png',
        color: colors.brand.blue,
        defaultChannel: 'default',
      },
    ],
    ['expo-camera', { recordAudioAndroid: false }],
    ['expo-secure-store', { configureAndroidBackup: false }],
    ['expo-font', { android: { fonts: phoneFonts } }],
  ],
  extra: { ...settingsToPack(deploymentSettings), otime: new Date().toISOString() },
};

export default withSafeAndroid(config);
