const { objection } = require('./folders.js');

test.each([
  ['app/screens/home/home', 'authoring/screen', true],
  ['app/screens/home/home', 'app/screens/shared/bars', true],
  ['app/screens/home/home', 'app/screens/coupons/couponList', false],
  ['app/screens/index', 'app/screens/home/index', true],
  ['app/App', 'server/main', false],
  ['authoring/objects/kits', 'kits/material-components/AppBar/manifest', true],
  ['authoring/objects/kits', 'kits/material-components/AppBar/AppBar', false],
  ['runner/data/store/data', 'runner/data/services/request', false],
  ['runner/data/services/request', 'runner/data/store/data', true],
  ['runner/data/actions/startRun', 'runner/device/alerts', false],
  ['runner/data/appStore', 'runner/device/alerts', true],
  ['runner/objects/LabelObject', 'app/settings', false],
  ['runner/objects/LabelObject', 'runner/screen/Screen', false],
  ['runner/layout/solveLayout', 'runner/objects/Frame', false],
  ['runner/Runner', 'runner/navigation/Navigator', true],
  ['runner/objects/LabelObject.test', 'app/settings', true],
  ['kits/material-components/Button/Button', 'runner/definition/kit', true],
  ['kits/material-components/Button/Button', 'runner/definition/screen', false],
  ['server/makeApp', 'app/schema', true],
  ['server/makeApp', 'app/schemaless', false],
  ['tests/journeys/person', 'server/main', true],
])('%s imports %s: %s', (file, imported, allowed) => {
  expect(objection(file, imported) === undefined).toBe(allowed);
});
