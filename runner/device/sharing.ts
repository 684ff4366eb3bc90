import { Share } from 'react-native';
import { toAnswer } from './toAnswer';
import type { Sharing } from './contracts/sharing';

export const sharing: Sharing = {
  share: text =>
    toAnswer(async () => {
      await Share.share({ message: text }).catch(unlessClosed);
    }),
};

/** Browsers report a closed offer as a failure of this name. */
function unlessClosed(error: unknown) {
  if (!(error instanceof Error && error.name === 'AbortError')) throw error;
}
