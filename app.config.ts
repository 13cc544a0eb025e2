import type { ExpoConfig } from 'expo/config';

const config: ExpoConfig = {
  name: 'Velk Card',
  slug: 'velk-card',
  version: '3.0.0',
  orientation: 'portrait',
  scheme: 'tamrix',
  platforms: ['android', 'web'],
  userInterfaceStyle: 'light',
  experiments: { reactCompiler: true },
  android: { package: 'com.velk.card' },
  web: { bundler: 'metro', output: 'single' },
};
export default config;
