const rootDir = require('node:path').resolve(__dirname, '../..');
const { projects } = require('../../jest.config');
const [app] = projects;
const journeys = projects.find(({ displayName }) => displayName === 'journeys');

module.exports = {
  testTimeout: 300_000,
  projects: [
    { ...app, rootDir, testMatch: ['<rootDir>/{app,authoring,runner,kits}/**/*.bench.{ts,tsx}'] },
    { ...journeys, rootDir, testMatch: ['<rootDir>/{server,tests}/**/*.bench.ts'] },
  ],
};
