import { screen } from '@testing-library/react-native';
import { Camera } from 'expo-camera';
import type { ComponentType } from 'react';
import { definition } from '../../../../app/definition';
import { getAssetURL } from '../../../../app/getAssetURL';
import { libraries } from '../../../../kits/registry';
import type { RunnerContext } from '../../../context/runnerContext';
import { drawScreen } from '../../testing/drawScreen';
import { ImageObject } from '../Image/ImageObject';
import { List } from '../List/List';
import { LibraryComponent } from './LibraryComponent';

const components: Readonly<Record<string, Readonly<Record<string, ComponentType<never>>>>> = libraries;

const context: Partial<RunnerContext> = {
  getApp: () => definition,
  getDatasources: () => definition.datasources,
  getAssetURL,
  getImageUploadsBaseURL: () => '',
  getFileUploadsBaseURL: () => '',
  getLibraryComponent: (library, component) => components[library]?.[component] ?? null,
  getFlags: () => ({}),
  getBaseURL: () => '',
};

/** These need a phone. */
const nothing = () => null;
const classes = {
  checkbox: nothing,
  datePicker: nothing,
  form: nothing,
  imageUpload: nothing,
  input: nothing,
  select: nothing,
  image: ImageObject,
  libraryComponent: LibraryComponent,
  list: List,
  'web-view': nothing,
};

// The test environment has no camera, and would answer nothing at all.
beforeEach(() =>
  jest.spyOn(Camera, 'requestCameraPermissionsAsync').mockResolvedValue({ granted: false } as never),
);

test.each(Object.values(definition.components).map(component => [component.name, component]))(
  'the kits know every component on the screen "%s"',
  async (_, component) => {
    await drawScreen(component, { context, classes });
    const complaints = screen.queryAllByText(/Missing component|Error rendering/);
    expect(complaints.map(({ props }) => props.children as unknown)).toEqual([]);
  },
);
