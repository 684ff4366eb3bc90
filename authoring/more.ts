/** Objects that few screens need. Apart from the others, they cost only those apps that have them. */
export { feed } from './objects/feed';
export { fileUpload, locationInput } from './objects/moreInputs';
export { table } from './objects/table';
export { video } from './objects/video';
