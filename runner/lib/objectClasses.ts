import type { ComponentType } from 'react';
import { lazily } from '../../ui/lazily';
import type { BaseProps, ObjectClasses } from '../context/baseProps';
import { lazyRecord } from '../definition/lazyRecord';
import type { ObjectType } from '../definition/object';
import { Checkbox } from './components/Checkbox/Checkbox';
import { DatePicker } from './components/DatePicker/DatePicker';
import { Form } from './components/Form/Form';
import { ImageObject } from './components/Image/ImageObject';
import { ImageUpload } from './components/ImageUpload/ImageUpload';
import { Input } from './components/Input/Input';
import { LibraryComponent } from './components/LibraryComponent/LibraryComponent';
import { List } from './components/List/List';
import { Select } from './components/Select/Select';
import { WebViewObject } from './components/WebView/WebViewObject';
import { plainClasses } from './plainClasses';

type Plain = keyof typeof plainClasses;
type Rare = keyof typeof import('./rareClasses').rareClasses;

const rare = <T extends Rare>(type: T) =>
  lazily<BaseProps<T>>(
    async () => (await import('./rareClasses')).rareClasses[type] as ComponentType<BaseProps<T>>,
  );

const otherClasses: { readonly [T in Exclude<ObjectType, Plain>]: () => ObjectClasses[T] } = {
  checkbox: () => Checkbox,
  datePicker: () => DatePicker,
  fileUpload: () => rare('fileUpload'),
  form: () => Form,
  image: () => ImageObject,
  imageUpload: () => ImageUpload,
  input: () => Input,
  libraryComponent: () => LibraryComponent,
  list: () => List,
  listBody: () => rare('listBody'),
  locationInput: () => rare('locationInput'),
  select: () => Select,
  socialMediaList: () => rare('socialMediaList'),
  table: () => rare('table'),
  video: () => rare('video'),
  'web-view': () => WebViewObject,
};

/** Which component draws which type of object. */
export const objectClasses = lazyRecord(
  [...Object.keys(plainClasses), ...Object.keys(otherClasses)],
  type => plainClasses[type as Plain] ?? otherClasses[type as Exclude<ObjectType, Plain>](),
) as unknown as ObjectClasses;
