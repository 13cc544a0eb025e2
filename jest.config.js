const { transform, transformIgnorePatterns } = require('jest-expo/jest-preset');

// Far from Singapore: what follows the customers' clock there may not follow the phone's.
process.env.TZ = 'America/New_York';

const application = {
  displayName: 'application',
  preset: 'jest-expo/android',
  // These come as ES modules, which Jest can't load as they are.
  transformIgnorePatterns: transformIgnorePatterns.map((pattern) =>
    pattern.replace(
      '(?!(',
      '(?!(@noble|immer|intl-messageformat|@formatjs|react-redux|d3-|yoga-layout|',
    ),
  ),
  transform: { ...transform, '\\.mjs$': transform['\\.[jt]sx?$'] },
  testMatch: ['<rootDir>/src/**/*.test.{ts,tsx}'],
  setupFiles: ['<rootDir>/jest.setup.ts'],
  moduleNameMapper: { '^@/(.*)$': '<rootDir>/src/$1' },
};

/** The server and the commands run on plain Node.js, and so do their tests. */
const sandbox = {
  displayName: 'sandbox',
  testEnvironment: 'node',
  transformIgnorePatterns: ['/node_modules/(?!@noble/)'],
  testMatch: ['<rootDir>/{sandbox,scripts}/**/*.test.ts'],
};

module.exports = {
  projects: [application, sandbox],
  // A busy machine may be slow, which is no fault of the code.
  testTimeout: 30_000,
  // Workers keep what earlier files have left, up to gigabytes: above this they start anew.
  workerIdleMemoryLimit: '1GB',
};
