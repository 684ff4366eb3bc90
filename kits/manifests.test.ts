import { libraryComponentManifests } from './manifests';
import { libraries } from './registry';

const names = (known: Readonly<Record<string, object>>) =>
  Object.entries(known).flatMap(([library, components]) =>
    Object.keys(components).map(component => `${library}.${component}`),
  );

test('a component that can be drawn has a manifest, and the other way round', () => {
  expect(names(libraryComponentManifests).toSorted()).toEqual(names(libraries).toSorted());
});

test('what each record has of its own says which list it belongs to', () => {
  const { props, childComponents } =
    libraryComponentManifests['@corvelapp/material-components']!['SimpleList']!;
  const perRecord = { role: 'listItem', reference: 'items' };
  expect(props).toContainEqual({ name: 'items', type: 'list' });
  expect(props).toContainEqual({ name: 'onPress', type: 'action', ...perRecord });
  expect(childComponents).toContainEqual(expect.objectContaining({ name: 'firstLine', ...perRecord }));
  expect(childComponents).toContainEqual(
    expect.not.objectContaining({ reference: expect.anything() as unknown }),
  );
});
