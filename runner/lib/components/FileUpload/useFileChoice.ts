import { useRunnerContext } from '../../../context/runnerContext';
import { beginUpload, finishUpload, uploadFile } from '../../../data/services/uploads';
import { getRawValue } from '../../../data/store/formInputs';
import { alerts } from '../../../device/alerts';
import { files } from '../../../device/files';
import { errorUploadingFileMessages, fileTooLargeMessages } from '../../../messages/fileMessages';
import { getLocalizedText } from '../../../messages/getLocalizedText';
import { closeMessages } from '../../../messages/otherMessages';

/** In bytes: a file of this size is refused. */
const DATA_LIMIT = 50 * 1024 * 1024;

/** Lets the person choose a file of any kind and uploads it at once. */
export function useFileChoice(inputId: string): () => Promise<void> {
  const runner = useRunnerContext();

  return async () => {
    const { dispatch, getState } = runner.getStore();
    const choice = await files.choose();
    if (!choice.ok) return choice.failure.kind === 'cancelled' ? undefined : fail('ERROR:', choice.failure);

    const { name, size, readAsBase64 } = choice.data;
    if (size >= DATA_LIMIT) return tell(fileTooLargeMessages, getLocalizedText(closeMessages).body);

    // The name shows while the file is read, and then while it is sent.
    const pending = dispatch(beginUpload(inputId, name));
    const content = await readAsBase64();
    if (getRawValue(getState(), inputId) !== pending) return undefined;
    if (!content.ok) {
      dispatch(finishUpload(inputId, pending));
      return fail('ERROR:', content.failure);
    }
    const file = { filename: name, base64: content.data, uri: name };
    const upload = await dispatch(uploadFile(runner, inputId, file));
    return upload.ok || !upload.counts ? undefined : fail('ERROR UPLOADING FILE:', upload.failure);
  };
}

function fail(what: string, failure: object): Promise<void> {
  console.error(what, failure);
  return tell(errorUploadingFileMessages);
}

function tell(messages: typeof fileTooLargeMessages, button?: string): Promise<void> {
  const { title, body } = getLocalizedText(messages);
  return alerts.show({ title, message: body, button });
}
