import { encodeBase64 } from '../pure/base64';

export const sessionTokenOf = (userId: number) =>
  `head.${encodeBase64(JSON.stringify({ userId }))}.signature`;
