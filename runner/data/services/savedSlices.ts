import type { KeyValueStorage } from '../../device/contracts/storage';
import { isRecord, type PlainRecord } from '../pure/recordPaths';
import type { FunctionAction } from '../store/dispatch';
import { toSettled } from '../store/formInputs';
import type { FormInputsState, StoreState } from '../store/state';
import { SLICES_RESTORED } from '../store/privateTypes';

const key = 'root';
const restored = ['creations', 'formInputs', 'random'] as const;
const saved = ['auth', ...restored] as const;

/** Reads back what the device kept of the store. */
export const restoreSlices = (): FunctionAction<Promise<void>> => async (dispatch, getState, device) => {
  const kept = parse(await device.storage.read(key));
  const state = getState();
  const slices = restored.flatMap(name => {
    // An older version knew less.
    const slice = isRecord(kept[name]) && { ...state[name], ...kept[name] };
    return hasShapeOf(state[name], slice) ? [[name, slice]] : [];
  });
  dispatch({ type: SLICES_RESTORED, slices: Object.fromEntries(slices) });
};

function parse(text: string | null): PlainRecord {
  try {
    const value: unknown = JSON.parse(text ?? '{}');
    return isRecord(value) ? value : {};
  } catch {
    return {};
  }
}

/** Another version of the app may have written something else. */
const hasShapeOf = (slice: object, value: unknown) =>
  isRecord(value) && Object.entries(slice).every(([name, member]) => typeof value[name] === typeof member);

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

/** No session, no password, no picture that is still on its way. */
const slicesToSave = ({ auth, creations, formInputs, random }: StoreState) => ({
  auth: { ...auth, tokens: {} },
  creations,
  formInputs: withoutSecrets(formInputs),
  random,
});

function withoutSecrets({ values, defaults, secrets, drafts }: FormInputsState): FormInputsState {
  const open = (inputs: FormInputsState['values']) =>
    Object.fromEntries(
      Object.entries(inputs).flatMap(([id, value]) => (secrets[id] ? [] : [[id, toSettled(value)]])),
    );
  return { values: open(values), defaults: open(defaults), secrets, drafts };
}
