import type { KeyValueStorage } from '../../device/contracts/storage';
import { isRecord, type PlainRecord } from '../pure/recordPaths';
import type { FunctionAction } from '../store/dispatch';
import { toSettled } from '../store/formInputs';
import type { FormInputsState, StoreState } from '../store/state';
import { SLICES_RESTORED } from '../store/privateTypes';

const key = 'root';
const saved = ['auth', 'attempts', 'formInputs', 'random'] as const;

/** Reads back what the device kept of the store. */
export const restoreSlices = (): FunctionAction<Promise<void>> => async (dispatch, getState, device) => {
  const kept = parse(await device.storage.read(key));
  const { attempts, formInputs, random } = getState();
  const slices = {
    attempts: read(attempts, kept.attempts),
    // An older version kept everything that was typed.
    formInputs: draftsOnly(read(formInputs, kept.formInputs)),
    random: read(random, kept.random),
  };
  dispatch({ type: SLICES_RESTORED, slices });
};

function parse(text: string | null): PlainRecord {
  try {
    const value: unknown = JSON.parse(text ?? '{}');
    return isRecord(value) ? value : {};
  } catch {
    return {};
  }
}

/** The slice as it was kept. An older version knew less of it, and what is damaged is left unread. */
function read<Slice extends object>(slice: Slice, kept: unknown): Slice {
  const whole: Slice & PlainRecord = { ...slice, ...(isRecord(kept) && kept) };
  const isSound = Object.entries(slice).every(
    ([name, member]) => typeof whole[name] === typeof member && isRecord(whole[name]) === isRecord(member),
  );
  return isSound ? whole : slice;
}

/**
 * Writes the slices that outlive the app whenever one of them has changed, the newest state last.
 * Begins once they have been read back: nothing may cover them before.
 */
export function saveSlices(storage: KeyValueStorage) {
  let areRestored = false;
  let newest: StoreState | undefined;
  let writing = false;

  async function write() {
    writing = true;
    while (newest) {
      const text = JSON.stringify(slicesToSave(newest));
      newest = undefined;
      await storage.write(key, text);
    }
    writing = false;
  }

  return (type: string, before: StoreState, after: StoreState) => {
    const isRestoring = type === SLICES_RESTORED;
    areRestored ||= isRestoring;
    if (!areRestored || (!isRestoring && saved.every(name => before[name] === after[name]))) return;
    newest = after;
    if (!writing) void write();
  };
}

const slicesToSave = ({ auth, attempts, formInputs, random }: StoreState) => ({
  auth: { ...auth, tokens: {} },
  attempts,
  formInputs: draftsOnly(formInputs),
  random,
});

/** All else that is typed or chosen begins afresh with the app, as do passwords and pictures still on their way. */
const draftsOnly = (inputs: FormInputsState): FormInputsState => ({
  ...inputs,
  defaults: {},
  values: Object.fromEntries(
    Object.entries(inputs.values)
      .filter(([key]) => key in inputs.drafts && !inputs.secrets[key])
      .map(([key, value]) => [key, toSettled(value)]),
  ),
});
