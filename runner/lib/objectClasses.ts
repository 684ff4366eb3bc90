import type { ObjectClasses } from './context/baseProps';
import { Checkbox } from './lib/components/Checkbox/Checkbox';
import { DatePicker } from './lib/components/DatePicker/DatePicker';
import { Form } from './lib/components/Form/Form';
import { ImageObject } from './lib/components/Image/ImageObject';
import { ImageUpload } from './lib/components/ImageUpload/ImageUpload';
import { Input } from './lib/components/Input/Input';
import { LibraryComponent } from './lib/components/LibraryComponent/LibraryComponent';
import { List } from './lib/components/List/List';
import { Select } from './lib/components/Select/Select';
import { WebViewObject } from './lib/components/WebView/WebViewObject';
import { drawnClasses } from './objects/drawnClasses';

/** Which component draws which type of object. */
export const objectClasses: ObjectClasses = {
  ...drawnClasses,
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
