/** The settings that are written into the app when it is built. */
module.exports = JSON.stringify(
  Object.keys(process.env)
    .filter(name => name.startsWith('EXPO_PUBLIC_'))
    .sort()
    .map(name => [name, process.env[name]]),
);
