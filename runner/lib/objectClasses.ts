import type { ComponentType } from 'react';
import { lazily } from '../../ui/lazily';
import type { BaseProps, ObjectClasses } from '../context/baseProps';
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

type Rare = keyof typeof import('./rareClasses').rareClasses;

const rare = <T extends Rare>(type: T) =>
  lazily<BaseProps<T>>(
    async () => (await import('./rareClasses')).rareClasses[type] as ComponentType<BaseProps<T>>,
  );

/** Which component draws which type of object. The larger ones wait until a screen has one. */
export const objectClasses: ObjectClasses = {
  ...plainClasses,
  get checkbox() {
    return Checkbox;
  },
  get datePicker() {
    return DatePicker;
  },
  fileUpload: rare('fileUpload'),
  get form() {
    return Form;
  },
  image: ImageObject,
  get imageUpload() {
    return ImageUpload;
  },
  get input() {
    return Input;
  },
  libraryComponent: LibraryComponent,
  list: List,
  listBody: rare('listBody'),
  locationInput: rare('locationInput'),
  get select() {
    return Select;
  },
  socialMediaList: rare('socialMediaList'),
  table: rare('table'),
  video: rare('video'),
  get 'web-view'() {
    return WebViewObject;
  },
};
