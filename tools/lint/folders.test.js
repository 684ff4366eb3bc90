const { objection } = require('./folders.js');

test.each([
  ['app/screens/home/home', 'authoring/screen', true],
  ['app/screens/home/home', 'app/screens/shared/bars', true],
  ['app/screens/home/home', 'app/screens/coupons/couponList', false],
  ['app/screens/index', 'app/screens/home/index', true],
  ['app/App', 'server/main', false],
  ['authoring/objects/kits', 'kits/manifests', true],
  ['authoring/objects/kits', 'kits/material-components/AppBar/AppBar', false],
  ['runner/data/store/data', 'runner/data/services/request', false],
  ['runner/data/services/request', 'runner/data/store/data', true],
  ['runner/data/actions/startRun', 'runner/device/alerts', false],
  ['runner/data/appStore', 'runner/device/alerts', true],
  ['runner/objects/ObjectRenderer', 'app/settings', false],
  ['runner/objects/ObjectRenderer', 'runner/lib/components/Label/Label', false],
  ['runner/layout/solveLayout', 'runner/objects/Frame', false],
  ['runner/lib/components/Label/Label', 'ui/tap/Tappable', true],
  ['runner/Runner', 'runner/navigation/Navigator', true],
  ['runner/objects/ObjectRenderer.test', 'app/settings', true],
  ['kits/material-components/Button/Button', 'runner/definition/kit', true],
  ['kits/material-components/Button/Button', 'runner/definition/screen', false],
  ['ui/tap/Tappable', 'runner/definition/kit', true],
  ['ui/tap/Tappable', 'runner/views/ToastView', false],
  ['server/makeApp', 'app/schema', true],
  ['server/makeApp', 'app/schemaless', false],
  ['tests/journeys/person', 'server/main', true],
])('%s imports %s: %s', (file, imported, allowed) => {
  expect(objection(file, imported) === undefined).toBe(allowed);
});
