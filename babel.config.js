module.exports = (api) => {
  const isWeb = api.caller((caller) => caller?.platform === 'web');
  // Tests load a screen when it is first opened, as the builds do: most of them open one of many.
  const isTest = api.caller((caller) => caller?.bundler === 'jest');
  const lazyImports = isTest && ((name) => /^\..*screens/i.test(name));
  return {
    presets: [
      ['babel-preset-expo', { jsxImportSource: 'nativewind', lazyImports }],
      'nativewind/babel',
    ],
    // Animations carry their source along for the phone's own thread, which a browser doesn't have.
    plugins: isWeb
      ? [
          [
            'react-native-worklets/plugin',
            { omitNativeOnlyData: true, substituteWebPlatformChecks: true },
          ],
        ]
      : [],
  };
};
