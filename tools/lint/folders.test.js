const { objection } = require('./folders.js');

test.each([
  ['app/screens/home/home', 'authoring/screen', true],
  ['app/screens/home/home', 'app/screens/shared/appBar', true],
  ['app/screens/home/home', 'app/screens/coupons/list', false],
  ['app/screens/index', 'app/screens/home/home', true],
  ['app/App', 'server/main', false],
  ['authoring/button', 'kits/material/AppBar/manifest', true],
  ['authoring/button', 'kits/material/AppBar/AppBar', false],
  ['runner/data/store/records', 'runner/data/services/request', false],
  ['runner/data/services/request', 'runner/data/store/records', true],
  ['runner/data/actions/run', 'runner/device/alerts', false],
  ['runner/data/wiring', 'runner/device/alerts', true],
  ['runner/objects/Label', 'app/settings', false],
  ['runner/Runner', 'runner/lib/components/List/List', true],
  ['runner/objects/Label.test', 'app/settings', true],
  ['kits/payments/CardForm', 'runner/definition/kit', true],
  ['kits/payments/CardForm', 'runner/definition/screen', false],
  ['server/records', 'app/schema', true],
  ['server/records', 'app/schemaless', false],
  ['tests/journeys/home', 'server/main', true],
])('%s imports %s: %s', (file, imported, allowed) => {
  expect(objection(file, imported) === undefined).toBe(allowed);
});
