const rootDir = require('node:path').resolve(__dirname, '../..');

module.exports = {
  projects: [
    {
      rootDir,
      preset: 'jest-expo/android',
      testMatch: ['<rootDir>/{app,authoring,runner,kits}/**/*.bench.{ts,tsx}'],
    },
    { rootDir, testEnvironment: 'node', testMatch: ['<rootDir>/{server,tests}/**/*.bench.ts'] },
  ],
};
