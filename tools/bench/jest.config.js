const rootDir = require('node:path').resolve(__dirname, '../..');
const [app] = require('../../jest.config').projects;

module.exports = {
  testTimeout: 300_000,
  projects: [
    { ...app, rootDir, testMatch: ['<rootDir>/{app,authoring,runner,kits}/**/*.bench.{ts,tsx}'] },
    { rootDir, testEnvironment: 'node', testMatch: ['<rootDir>/{server,tests}/**/*.bench.ts'] },
  ],
};
