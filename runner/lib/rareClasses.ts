import type { ObjectClasses } from '../context/baseProps';
import { FileUpload } from './components/FileUpload/FileUpload';
import { ListBody } from './components/ListBody/ListBody';
import { LocationInput } from './components/LocationInput/LocationInput';
import { SocialMediaList } from './components/SocialMediaList/SocialMediaList';
import { Table } from './components/Table/Table';
import { Video } from './components/Video/Video';

/** The objects that few apps use. They come together: what only they share would else weigh on every start. */
export const rareClasses = {
  fileUpload: FileUpload,
  listBody: ListBody,
  locationInput: LocationInput,
  socialMediaList: SocialMediaList,
  table: Table,
  video: Video,
} satisfies Partial<ObjectClasses>;
