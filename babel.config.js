module.exports = (api) => {
  api.cache(true);
  return {
    presets: [['babel-preset-expo', { jsxImportSource: 'nativewind' }], 'nativewind/babel'],
    overrides: [
      {
        // Route tables name every screen there is: each is loaded when it is first opened.
        // The bundler asks for the settings before it names a file: an expression alone would fail.
        test: (file) => /[\\/]src[\\/].*[\\/]routes([\\/][^\\/]+)?\.ts$/.test(file ?? ''),
        plugins: [['@babel/plugin-transform-modules-commonjs', { lazy: () => true }]],
      },
    ],
  };
};
