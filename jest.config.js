const appTests = ending => [`<rootDir>/{app,authoring,runner,kits,ui}/**/*${ending}.{ts,tsx}`];
const inNode = (displayName, folder) => ({
  displayName,
  testEnvironment: 'node',
  testMatch: [`<rootDir>/${folder}/**/*.test.{js,ts}`],
});

/** The app's tests run as on Android; those named *.web.test run as in the browser. */
module.exports = {
  // A journey is long, and the machine may be busy.
  testTimeout: 60_000,
  projects: [
    {
      displayName: 'app',
      preset: 'jest-expo/android',
      testMatch: appTests('.test'),
      testPathIgnorePatterns: ['\\.web\\.test\\.'],
      // The phone's storage is native code: its library brings a stand-in for tests.
      moduleNameMapper: {
        '^@react-native-async-storage/async-storage$':
          '@react-native-async-storage/async-storage/jest/async-storage-mock',
      },
    },
    { displayName: 'browser', preset: 'jest-expo/web', testMatch: appTests('.web.test') },
    inNode('server', 'server'),
    inNode('tools', 'tools'),
    inNode('journeys', 'tests/journeys'),
  ],
};
