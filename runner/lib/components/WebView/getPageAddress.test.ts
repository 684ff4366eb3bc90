import { binding, contextWith, field, me, stateWith } from '../../../data/testing/salon';
import type { LayoutObjectOf } from '../../../definition/object';
import { getPageAddress } from './getPageAddress';
import { getSandbox } from './getSandbox';

const state = stateWith({
  userId: 7,
  tables: { users: [{ id: 7, link: 'example.com/予約 1', photo: 'a.png', file: 'a.pdf', icon: null }] },
});
const context = contextWith({
  getImageUploadsBaseURL: () => 'https://salon.test/images',
  getFileUploadsBaseURL: () => 'https://salon.test/files',
});

const mine = (fieldId: string, dataType: 'text' | 'image' | 'file' = 'text') => field(me, fieldId, dataType);
const upload = (fieldId: string, dataType: 'image' | 'file') =>
  binding('b', { ...mine(fieldId, dataType), isUploadURL: true }, { bindingType: 'setUri' });

test.each<[string, unknown, LayoutObjectOf<'web-view'>['dataBinding'], string]>([
  ['completes an address', [binding('b', mine('link'))], null, 'https://example.com/予約%201'],
  ['has none without a value', [binding('b', mine('icon'))], null, ''],
  ['runs no code', 'javascript:alert(1)', null, ''],
  ['opens no file of the phone', 'file:///data/app', null, ''],
  ['opens an uploaded picture', '', upload('photo', 'image'), 'https://salon.test/images/a.png?orient'],
  ['opens an uploaded file', '', upload('file', 'file'), 'https://salon.test/files/a.pdf'],
])('%s', (_, uri, dataBinding, expected) => {
  const object = { id: 'page', attributes: { uri }, dataBinding } as unknown as LayoutObjectOf<'web-view'>;
  expect(getPageAddress(state, object, context)).toBe(expected);
});

test.each([
  ['https://booking.example/', true],
  ['http://salon.test/files/a.html', false],
  ['http://someone@salon.test/', false],
  ['http://[', false],
])('the framed page %s has its own storage: %p', (address, expected) => {
  const rights = getSandbox(address, 'salon.test').split(' ');
  expect(rights).toEqual(expect.arrayContaining(['allow-scripts', 'allow-forms', 'allow-popups']));
  expect(rights.includes('allow-same-origin')).toBe(expected);
});
