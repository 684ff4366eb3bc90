/*
 * Checks which source an image object ends up with, which file is taken for a pixel density, and
 * how a BlurHash is decoded. The lookups share one state with a single user and a context whose
 * addresses are easy to recognise: an asset gets a prefix, an upload gets the base address.
 * Nothing is loaded, as the sources are compared as plain values.
 */
import { binding, contextWith, field, me, stateWith } from '../../../data/testing/salon';
import type { ImageAttributes, LayoutObjectOf } from '../../../definition/object';
import { decodeBlurHash } from './decodeBlurHash';
import { getPicture, uploadedFor } from './getPicture';

const metadata = { blurHash: 'abc' };
const photo = { url: 'hana.jpg', metadata };
/**
 * The user's fields cover the cases: an upload with metadata, an empty picture, a host to compose
 * an address from, and a picture still held as data.
 */
const state = stateWith({
  userId: 7,
  tables: { users: [{ id: 7, photo, icon: null, host: 'example.com', upload: 'data:image/png;base64,' }] },
});
/**
 * The base address is http on purpose: it shows that the app's own addresses are left as they are,
 * while others become https.
 */
const context = contextWith({
  getAssetURL: asset => `asset:${asset}`,
  getImageUploadsBaseURL: () => 'http://salon.test/images',
});

const mine = (fieldId: string) => binding(fieldId, field(me, fieldId, 'image'));
const dynamic = (fieldId: string, options = {}) =>
  ({ imageType: 'dynamic', imageBinding: { ...mine(fieldId), options } }) as const;
const standIn = { placeholderImageEnabled: true, placeholderImage: 'empty.png' };
/**
 * With a file for one density only, the result is the same on whatever pixel ratio the tests run.
 */
const uploaded = { imageType: 'uploaded', filename1x: 'own.png' } as const;
/**
 * With includeDefault an empty binding falls back to the uploaded file, otherwise it shows
 * nothing.
 */
const bound = (fieldId: string, includeDefault = false) =>
  ({ ...mine(fieldId), bindingType: 'setImage', includeDefault }) as const;

test.each<[string, ImageAttributes, LayoutObjectOf<'image'>['dataBinding'], string | undefined]>([
  ['an upload of the record', dynamic('photo'), null, 'http://salon.test/images/hana.jpg?orient'],
  ['an empty field', dynamic('icon'), null, undefined],
  ['an empty field with a stand-in', dynamic('icon', standIn), null, 'asset:empty.png'],
  [
    'an address exactly as written',
    { imageType: 'url', imageURL: 'http://example.com/a.png' },
    null,
    'http://example.com/a.png',
  ],
  [
    'a composed address',
    { imageType: 'url', imageURL: ['http://', mine('host'), '/a.png'] },
    null,
    'https://example.com/a.png',
  ],
  [
    'one of the app itself',
    { imageType: 'url', imageURL: ['http://salon.test/images', '/a.png'] },
    null,
    'http://salon.test/images/a.png',
  ],
  ['no address', { imageType: 'url', imageURL: [mine('icon')] }, null, undefined],
  ['a picture of the app', uploaded, null, 'asset:own.png'],
  ['a bound one in its place', uploaded, bound('photo'), 'http://salon.test/images/hana.jpg?orient'],
  ['a bound one that was just taken', uploaded, bound('upload'), 'data:image/png;base64,'],
  ['an empty bound one', uploaded, bound('icon'), undefined],
  ['an empty bound one that falls back', uploaded, bound('icon', true), 'asset:own.png'],
])('%s', (_, attributes, dataBinding, expected) => {
  const object = { id: 'image', attributes, dataBinding } as unknown as LayoutObjectOf<'image'>;
  // Where nothing is expected, both sides are undefined.
  expect(getPicture(state, object, context)?.source).toEqual(expected && { uri: expected });
});

test.each([
  [1, '123', 1],
  [2, '123', 2],
  [2, '13', 3],
  [2.6, '123', 3],
  [3.5, '12', 2],
  [3, '1', 1],
])('with %d pixels a point and the files %s, file %d shows', (pixelRatio, files, expected) => {
  // '13' becomes filename1x: '1' and filename3x: '3', so the value found tells which file was
  // taken.
  const named = Object.fromEntries(files.split('').map(density => [`filename${density}x`, density]));
  const attributes = { imageType: 'uploaded', ...named } as const;
  expect(uploadedFor({ attributes }, pixelRatio)).toBe(String(expected));
});

test('a picture that is known by its id has a file for each density', () => {
  const file = (pixelRatio: number) => uploadedFor({ imageId: 'logo', attributes: uploaded }, pixelRatio);
  // The id wins over the file named in the attributes, and a ratio of 4 is held to 3.
  expect([1, 2.6, 4].map(file)).toEqual(['logo@1x.png', 'logo@3x.png', 'logo@3x.png']);
});

test('a BlurHash tells the colours of its picture', () => {
  // A light sky above a dark meadow.
  const sky = [231, 241, 255];
  // This is the average colour that the hash holds. In the lower of two rows the only other wave
  // is at cos(π / 2) = 0, so the average shows alone; in the upper row the wave is added in full.
  const meadow = [149, 166, 189];
  expect(decodeBlurHash('9~HCsK~q', 2)).toEqual([sky, sky, meadow, meadow]);
  // The first digit asks for 8 characters, and here are 7.
  expect(decodeBlurHash('9~HCsK~', 2)).toBeNull();
  // The length is right, but a quotation mark is no digit of a BlurHash.
  expect(decodeBlurHash('9~HCsK"q', 2)).toBeNull();
});
