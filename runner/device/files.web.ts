import { toAnswer } from './toAnswer';
import { chooseFile, readAsBase64 } from './chooseFile';
import type { Files } from './contracts/files';

export type * from './contracts/files';

export const files: Files = {
  async choose() {
    const file = await chooseFile();
    if (!file) return { ok: false, failure: { kind: 'cancelled' } };
    const { name, size } = file;
    return { ok: true, data: { name, size, readAsBase64: () => toAnswer(() => readAsBase64(file)) } };
  },
  readAsBase64: address => toAnswer(async () => readAsBase64(await (await fetch(address)).blob())),
};
