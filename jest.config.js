const appTests = ending => [`<rootDir>/{app,authoring,runner,kits,ui}/**/*${ending}.{ts,tsx}`];
// On a busy machine what is waited for may take long: the test's own time-out ends a wait in vain.
const setupFilesAfterEnv = ['<rootDir>/tests/patience.ts'];
const inNode = (displayName, folder) => ({
  displayName,
  testEnvironment: 'node',
  testMatch: [`<rootDir>/${folder}/**/*.test.{js,ts}`],
  transformIgnorePatterns: translated,
});

/** Comes as an ES module only, which tests can't load. So they take its source. */
const qr = { '^qr$': '<rootDir>/node_modules/qr/src/index.ts' };
const { transformIgnorePatterns } = require('jest-expo/android/jest-preset');
const translated = transformIgnorePatterns.map(pattern => pattern.replace('(?!(', '(?!(qr|'));

/** The app's tests run as on Android; those named *.web.test run as in the browser. */
const projects = [
  {
    displayName: 'app',
    preset: 'jest-expo/android',
    testMatch: appTests('.test'),
    testPathIgnorePatterns: ['\\.web\\.test\\.'],
    setupFilesAfterEnv,
    // The phone's storage is native code: its library brings a stand-in for tests.
    moduleNameMapper: {
      ...qr,
      '^@react-native-async-storage/async-storage$':
        '@react-native-async-storage/async-storage/jest/async-storage-mock',
    },
    transformIgnorePatterns: translated,
  },
  {
    displayName: 'browser',
    preset: 'jest-expo/web',
    testMatch: appTests('.web.test'),
    setupFilesAfterEnv,
  },
  inNode('server', 'server'),
  inNode('tools', 'tools'),
  {
    ...inNode('journeys', 'tests/journeys'),
    globalSetup: '<rootDir>/tools/prepareJourneys.ts',
    moduleNameMapper: qr,
  },
];

module.exports = {
  // A journey is long, and the machine may be busy.
  testTimeout: 120_000,
  // Many tests have a server and a browser of their own, which need room beside them.
  maxWorkers: '50%',
  projects: projects.map(project => ({ cacheDirectory: '<rootDir>/.cache/jest', ...project })),
};
