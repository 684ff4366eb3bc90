import { useRef } from 'react';
import { useRunnerContext } from '../../../context/RunnerContextLayer';
import { uploadImage } from '../../../data/services/uploads';
import { alerts } from '../../../device/alerts';
import { pictures, type PictureFailure } from '../../../device/pictures';
import { getLocalizedText } from '../../messages/getLocalizedText';
import {
  cameraPermissionsMessages,
  chooseFromLibraryMessages,
  errorUploadingImageMessages,
  takePhotoMessages,
  youCanChooseOneImageMessages,
} from '../../messages/pictureMessages';

/** Lets the person take or choose a picture and uploads it at once. Only the one picked last counts. */
export function usePictureChoice(inputId: string): () => Promise<void> {
  const { getStore, getBaseURL } = useRunnerContext();
  const asked = useRef(0);
  const newest = useRef(0);

  return async () => {
    const turn = ++asked.current;
    const way = await alerts.choose({
      title: getLocalizedText(youCanChooseOneImageMessages).body,
      choices: [
        { choice: 'take', label: getLocalizedText(takePhotoMessages).body },
        { choice: 'chooseFromLibrary', label: getLocalizedText(chooseFromLibraryMessages).body },
      ],
    });
    if (!way) return;
    const answer = await pictures[way]();
    if (!answer.ok) return tellFailure(answer.failure);
    // A large photo takes its time to be read: meanwhile another may have been picked.
    if (turn < newest.current) return;
    newest.current = turn;

    const { name, base64, uri } = answer.data;
    const reply = await getStore().dispatch(
      uploadImage(getBaseURL(), inputId, { filename: name, base64, uri }),
    );
    if (reply.ok || turn !== newest.current) return;
    console.log('ERROR:', reply.failure);
    const { title, body } = getLocalizedText(errorUploadingImageMessages);
    await alerts.show({ title, message: body });
  };
}

async function tellFailure(failure: PictureFailure): Promise<void> {
  switch (failure.kind) {
    case 'cancelled':
      return undefined;
    case 'refused':
      return console.log('Camera permission denied');
    case 'blocked': {
      const { title, body } = getLocalizedText(cameraPermissionsMessages);
      return alerts.show({ title, message: body });
    }
    case 'failed':
      return alerts.show({ title: 'Error', message: failure.message });
  }
}
