import { createRequestObject } from './requestBody';

test('empty values travel as null, a 0 as 0, and no record carries the content of a file', () => {
  const picture = { url: 'uploads/a/b', filename: 'QUJD' };
  const fields = {
    flag: false,
    text: '',
    missing: undefined,
    count: 0,
    ids: [],
    picture: { ...picture, data: 'data:image/png;base64,QUJD', raw: 'QUJD'.repeat(300) },
    'address.city': '京都',
  };
  expect(createRequestObject(fields)).toEqual({
    flag: null,
    text: null,
    missing: null,
    count: 0,
    ids: [],
    picture,
    address: { city: '京都' },
  });
});
