import { isRecord } from '../pure/recordPaths';
import { reducerOf } from './reducerOf';
import type { FormInputsState, StoreState } from './state';
import { LOGOUT } from './privateTypes';
import { onceForEach } from '../pure/onceForEach';

const CHANGE_VALUES = 'CHANGE_INPUT_VALUES';
const SET_DEFAULT_VALUE = 'SET_DEFAULT_INPUT_VALUE';
const RESET_VALUE = 'RESET_INPUT_VALUE';
const MARK_SECRET = 'MARK_INPUT_SECRET';
const MARK_DRAFT = 'MARK_INPUT_DRAFT';
const DROP_DRAFTS = 'DROP_INPUT_DRAFTS';

/** What stands under a key while its picture is on the way to the upload storage. */
export interface PendingUpload {
  readonly preview: string;
  readonly _pending: true;
  /** What counts until the picture is stored, and for good if that fails. */
  readonly previous?: unknown;
}

export const isPendingUpload = (value: unknown): value is PendingUpload =>
  isRecord(value) && value._pending === true;

/** The entry without an upload that is still on its way. */
export const toSettled = (value: unknown): unknown => (isPendingUpload(value) ? value.previous : value);

export const setValues = (values: Readonly<Record<string, unknown>>) => ({ type: CHANGE_VALUES, values });

export const changeValue = (key: string, value: unknown) => setValues({ [key]: value });

/** Readers get the default until something is chosen; undefined takes it away. */
export const setDefaultValue = (key: string, value: unknown) => ({ type: SET_DEFAULT_VALUE, key, value });

/** Leaves neither a value nor a default. */
export const resetValue = (key: string) => ({ type: RESET_VALUE, key });

/** The key holds a password. Mark it before the first value is written: it must never reach the disk. */
export const markSecret = (key: string) => ({ type: MARK_SECRET, key });

/** What stands under the key is part of a draft: it outlives its input, until the screen is left for good. */
export const markDraft = (key: string, screen: string) => ({ type: MARK_DRAFT, key, screen });

/** The last open page of the screen has gone. */
export const dropDrafts = (screen: string) => ({ type: DROP_DRAFTS, screen });

type Values = FormInputsState['values'];

const holds = (values: Values, key: string, value: unknown) =>
  Object.hasOwn(values, key) && Object.is(values[key], value);

const without = (values: Values, key: string): Values => {
  if (!Object.hasOwn(values, key)) return values;
  const { [key]: _, ...others } = values;
  return others;
};

const initial: FormInputsState = { values: {}, defaults: {}, secrets: {}, drafts: {} };

export const formInputs = reducerOf<FormInputsState>(initial, {
  [CHANGE_VALUES]: (state, { values }: ReturnType<typeof setValues>) =>
    Object.entries(values).every(([key, value]) => holds(state.values, key, value))
      ? state
      : { ...state, values: { ...state.values, ...values } },
  [SET_DEFAULT_VALUE]: (state, { key, value }: ReturnType<typeof setDefaultValue>) =>
    Object.is(state.defaults[key], value)
      ? state
      : { ...state, defaults: { ...state.defaults, [key]: value } },
  [RESET_VALUE]: (state, { key }: ReturnType<typeof resetValue>) => {
    const values = without(state.values, key);
    const defaults = without(state.defaults, key);
    return values === state.values && defaults === state.defaults ? state : { ...state, values, defaults };
  },
  [MARK_SECRET]: (state, { key }: ReturnType<typeof markSecret>) =>
    state.secrets[key] ? state : { ...state, secrets: { ...state.secrets, [key]: true } },
  [MARK_DRAFT]: (state, { key, screen }: ReturnType<typeof markDraft>) =>
    state.drafts[key] === screen ? state : { ...state, drafts: { ...state.drafts, [key]: screen } },
  [DROP_DRAFTS]: (state, { screen }: ReturnType<typeof dropDrafts>) => {
    const isOther = ([key]: readonly [string, unknown]) => state.drafts[key] !== screen;
    const others = <Of>(entries: Readonly<Record<string, Of>>) =>
      Object.fromEntries(Object.entries(entries).filter(isOther));
    if (!Object.values(state.drafts).includes(screen)) return state;
    return {
      ...state,
      values: others(state.values),
      defaults: others(state.defaults),
      drafts: others(state.drafts),
    };
  },
  // The next member must not find what this one typed.
  [LOGOUT]: ({ secrets }) => ({ ...initial, secrets }),
});

/** The entry exactly as stored, a picture on its way included. */
export const getRawValue = ({ formInputs: { values, defaults } }: StoreState, key: string): unknown =>
  Object.hasOwn(values, key) ? values[key] : defaults[key];

/** The value of an input; a picture counts once it is uploaded. */
export const getValue = (state: StoreState, key: string): unknown => toSettled(getRawValue(state, key));

const withDefaults = onceForEach(({ defaults, values }: FormInputsState): Values => ({
  ...defaults,
  ...values,
}));

/** Every input's value by its key; the same record until one of them changes. */
export const getFormInputs = ({ formInputs }: StoreState): Values => withDefaults(formInputs);
