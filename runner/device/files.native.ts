import { getDocumentAsync } from 'expo-document-picker';
import { File } from 'expo-file-system';
import { toAnswer } from './toAnswer';
import type { Files } from './contracts/files';

export type * from './contracts/files';

// Ends in .native.ts so that the browser's type check leaves it out: there the library's `File` is another one.

export const files: Files = {
  async choose() {
    const answer = await toAnswer(() => getDocumentAsync({ base64: false }));
    if (!answer.ok) return { ok: false, failure: { kind: 'failed', ...answer.failure } };
    const picked = answer.data.assets?.[0];
    if (!picked) return { ok: false, failure: { kind: 'cancelled' } };
    const file = new File(picked.uri);
    return {
      ok: true,
      data: {
        name: picked.name,
        size: picked.size ?? file.size,
        readAsBase64: () => toAnswer(() => file.base64()),
      },
    };
  },
  readAsBase64: address => toAnswer(() => new File(address).base64()),
};
