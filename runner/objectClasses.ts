import type { ObjectClasses } from './context/baseProps';
import { ImageObject } from './lib/components/Image/ImageObject';
import { LibraryComponent } from './lib/components/LibraryComponent/LibraryComponent';
import { List } from './lib/components/List/List';
import { WebViewObject } from './lib/components/WebView/WebViewObject';
import { drawnClasses } from './objects/classes';

const delivered: Partial<ObjectClasses> = {
  ...drawnClasses,
  image: ImageObject,
  libraryComponent: LibraryComponent,
  list: List,
  'web-view': WebViewObject,
};

/** Which component draws which type of object. */
export const objectClasses = delivered as ObjectClasses;
