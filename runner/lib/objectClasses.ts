import type { ObjectClasses } from '../context/baseProps';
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

/** Which component draws which type of object. */
export const objectClasses: ObjectClasses = {
  ...plainClasses,
  checkbox: Checkbox,
  datePicker: DatePicker,
  form: Form,
  image: ImageObject,
  imageUpload: ImageUpload,
  input: Input,
  libraryComponent: LibraryComponent,
  list: List,
  select: Select,
  'web-view': WebViewObject,
};
