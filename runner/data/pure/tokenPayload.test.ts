import { encodeBase64 } from './base64';
import { getPayload } from './tokenPayload';

const token = (payload: unknown) =>
  `head.${encodeBase64(JSON.stringify(payload)).replaceAll('+', '-').replaceAll('/', '_').replaceAll('=', '')}.sign`;

test.each([
  ['a member', token({ userId: 7 }), { userId: 7 }],
  ['Japanese', token({ userId: 7, name: '美容室〜' }), { userId: 7, name: '美容室〜' }],
  ['nothing', undefined, null],
  ['no token', 'abc', null],
  ['nonsense', 'a.%%%.c', null],
  ['no record', token('text'), null],
])('a session token of %s', (_, text, payload) => expect(getPayload(text)).toEqual(payload));
