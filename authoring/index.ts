/** What screens are written with. */
export * from './actions';
export * from './objects/containers';
export { createForm, editForm, logInForm, signUpForm } from './objects/form';
export { image } from './objects/image';
export { numberInput, select, textInput } from './objects/inputs';
export * from './objects/kits';
export { label } from './objects/label';
export { list } from './objects/list';
export type { Content, ScreenObject } from './objects/object';
export { webView } from './objects/webView';
export { screen } from './screen';
export { adding, removing } from './values/changes';
export type { RecordOf, Records } from './values/records';
export { all, created, one, routeRecord } from './values/tables';
export type { Text } from './values/text';
export { handedOver, not, now, randomNumber, today } from './values/values';
export type { Test } from './values/values';
export { when } from './when';
