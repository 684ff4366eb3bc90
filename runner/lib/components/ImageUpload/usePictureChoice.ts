import { useRunnerContext } from '../../../context/runnerContext';
import type { Failure } from '../../../data/pure/reply';
import { beginUpload, finishUpload, uploadImage } from '../../../data/services/uploads';
import { getRawValue, type PendingUpload } from '../../../data/store/formInputs';
import { alerts } from '../../../device/alerts';
import { pictures, type PictureFailure } from '../../../device/pictures';
import { getLocalizedText } from '../../../messages/getLocalizedText';
import type { LocalizedMessages, TitledMessage } from '../../../messages/localizedMessages';
import {
  cameraPermissionsMessages,
  chooseFromLibraryMessages,
  errorUploadingImageMessages,
  takePhotoMessages,
  unusablePictureMessages,
  youCanChooseOneImageMessages,
} from '../../../messages/pictureMessages';

/** Lets the person take or choose a picture and uploads it at once. Only the one picked last counts. */
export function usePictureChoice(inputId: string): () => Promise<void> {
  const runner = useRunnerContext();

  return async () => {
    const { dispatch, getState } = runner.getStore();
    const way = await alerts.choose({
      title: getLocalizedText(youCanChooseOneImageMessages).body,
      choices: [
        { choice: 'take', label: getLocalizedText(takePhotoMessages).body },
        { choice: 'chooseFromLibrary', label: getLocalizedText(chooseFromLibraryMessages).body },
      ],
    });
    if (!way) return;

    let pending: PendingUpload | undefined;
    const answer = await pictures[way](() => {
      pending = dispatch(beginUpload(inputId));
    });
    // While a large photo was read, another one may have been picked, or the screen been left.
    if (pending && getRawValue(getState(), inputId) !== pending) return;
    if (!answer.ok) {
      if (pending) dispatch(finishUpload(inputId, pending));
      return tellFailure(answer.failure);
    }

    const { name, base64, uri } = answer.data;
    const upload = await dispatch(uploadImage(runner, inputId, { filename: name, base64, uri }));
    if (upload.ok || !upload.counts) return;
    console.log('ERROR:', upload.failure);
    await tell(isUnusable(upload.failure) ? unusablePictureMessages : errorUploadingImageMessages);
  };
}

/** The service refuses the picture itself: another try would end the same. */
const isUnusable = (failure: Failure) =>
  failure.kind === 'refused' && (failure.status === 400 || failure.status === 413);

function tell(messages: LocalizedMessages<TitledMessage>): Promise<void> {
  const { title, body } = getLocalizedText(messages);
  return alerts.show({ title, message: body });
}

async function tellFailure(failure: PictureFailure): Promise<void> {
  switch (failure.kind) {
    case 'cancelled':
      return undefined;
    case 'refused':
      return console.log('Camera permission denied');
    case 'blocked':
      return tell(cameraPermissionsMessages);
    case 'unreadable':
      return tell(unusablePictureMessages);
    case 'failed':
      return alerts.show({ title: 'Error', message: failure.message });
  }
}
