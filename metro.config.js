const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');
const { withNativeWind } = require('nativewind/metro');

const config = getDefaultConfig(__dirname);

// The web bundle carries the application's settings inside a cached module: other settings need
// another cache, or a build would keep the addresses and keys of the one before. The time of the build
// is none of them, and differs each time.
const { exp } = getConfig(__dirname, { skipSDKVersionRequirement: true });
config.cacheVersion = JSON.stringify(exp, (name, value) => (name === 'otime' ? undefined : value));

// A module runs when something of it is first used, so what isn't opened costs the start nothing.
// One imported for its effect alone (`import './name'`) still runs where the import stands.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

// What the wallet connection brings along for features that aren't used: signing in by a wallet, and a
// store of its own. Without them it is a third of the size, and none of it loads with the start.
const leftOut = new Set(['viem', '@walletconnect/keyvaluestorage']);
// Customers' builds hold none of the developers' tools. These are the ways to them, each imported by a
// module that asks for the mode before it uses them.
const waysToTools = ['./DebugLayers', './developerScreens', './networkChoices'];
if (exp.extra.appMode === 'prod') for (const name of waysToTools) leftOut.add(name);
config.resolver.resolveRequest = (context, name, platform) =>
  leftOut.has(name) ? { type: 'empty' } : context.resolveRequest(context, name, platform);

module.exports = withNativeWind(config, { input: './global.css' });
