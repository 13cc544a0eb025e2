const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');
const { withNativeWind } = require('nativewind/metro');

const config = getDefaultConfig(__dirname);

// The web bundle carries the application's settings inside a cached module: other settings need
// another cache, or a build would keep the addresses and keys of the one before.
config.cacheVersion = JSON.stringify(getConfig(__dirname, { skipSDKVersionRequirement: true }).exp);

module.exports = withNativeWind(config, { input: './global.css' });
