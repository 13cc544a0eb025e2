import 'tsx/cjs';
import type { ExpoConfig } from 'expo/config';
import { deploymentSettings } from './deploymentSettings';
import { blockedPermissions, requestedPermissions } from './scripts/androidDeclarations';

const { appScheme, trustedLinkHost, version, buildNumber } = deploymentSettings;

/**
 * Updates over the air run as code of this application, so a build takes them only when it can check
 * their signature: the server's address never comes without the certificate.
 */
function readUpdates({
  VELK_UPDATES_URL: url,
  VELK_UPDATES_CERTIFICATE: codeSigningCertificate,
}: NodeJS.ProcessEnv): ExpoConfig['updates'] {
  if (!url) return { enabled: false };
  if (!codeSigningCertificate) throw new Error('VELK_UPDATES_URL needs VELK_UPDATES_CERTIFICATE');
  return {
    url,
    codeSigningCertificate,
    codeSigningMetadata: { keyid: 'main', alg: 'rsa-v1_5-sha256' },
  };
}

const config: ExpoConfig = {
  name: 'Velk Card',
  slug: 'velk-card',
  version,
  runtimeVersion: { policy: 'appVersion' },
  updates: readUpdates(process.env),
  orientation: 'portrait',
  scheme: appScheme,
  platforms: ['android', 'web'],
  userInterfaceStyle: 'light',
  experiments: { reactCompiler: true },
  icon: './assets/icon.png',
  android: {
    package: 'com.velk.card',
    versionCode: Number(buildNumber),
    adaptiveIcon: {
      foregroundImage: './assets/adaptive-icon.png',
      monochromeImage: './assets/monochrome-icon.png',
      backgroundColor: '#1740FF',
    },
    allowBackup: false,
    permissions: Object.keys(requestedPermissions),
    blockedPermissions,
    // The push service's project file of this deployment, a path on the machine that builds.
    googleServicesFile: process.env.VELK_GOOGLE_SERVICES_FILE,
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
      { image: './assets/splash.png', imageWidth: 160, backgroundColor: '#F8F9FE' },
    ],
    [
      'expo-notifications',
      { icon: './assets/notification-icon.png', color: '#1740FF', defaultChannel: 'default' },
    ],
    ['expo-camera', { recordAudioAndroid: false }],
    'expo-secure-store',
  ],
  extra: { ...deploymentSettings },
};
export default config;
