import type { ActionItem } from '../../definition/action';
import type { ActionArgumentSource, ValueSource } from '../../definition/binding';
import type { FileValue } from '../../definition/record';
import { getActionSourceValue } from '../bindings/actionValues';
import { toText } from '../bindings/conditions';
import { getParts, isBinding } from '../bindings/sources';
import { isRecord, type PlainRecord } from '../pure/recordPaths';
import { uploadFile } from '../services/uploads';
import { resetValue } from '../store/formInputs';
import type { EffectValues } from './effect';
import { isBase64EncodedFile } from './requestBody';
import type { ActionRun } from './startRun';

/**
 * Uploads the files that a kit component handed over with its action, so that records name the stored ones. A text
 * that a file is part of holds its address. Null: one failed.
 */
export async function uploadArguments(
  { id, options }: ActionItem,
  { fields, ...others }: EffectValues,
  run: ActionRun,
): Promise<EffectValues | null> {
  const stored: Record<string, unknown> = {};
  for (const { fieldId, source } of 'fields' in options ? options.fields : []) {
    const files = new Map<number, FileValue>();
    for (const { argumentIndex } of argumentsIn(source)) {
      const picked = run.context.getActionArguments?.(argumentIndex);
      if (!isPickedFile(picked)) continue;
      const file = await upload(picked, `${id}.${fieldId}`, run);
      if (!file) return null;
      files.set(argumentIndex, file);
    }
    const [file] = files.values();
    if (file) stored[fieldId] = Array.isArray(source) ? writeText(source, files, run) : file;
  }
  return { ...others, ...(fields && { fields: { ...fields, ...stored } }) };
}

const argumentsIn = (source: ValueSource): readonly ActionArgumentSource[] =>
  getParts(source).flatMap(part => {
    const read = isBinding(part) ? part.source : part;
    return read.type === 'actionArgument' ? [read] : [];
  });

type PickedFile = PlainRecord & { readonly data: string };

const isPickedFile = (value: unknown): value is PickedFile =>
  isRecord(value) && isBase64EncodedFile(value.data);

async function upload({ filename, data }: PickedFile, key: string, { context, dispatch }: ActionRun) {
  const picked = { filename: toText(filename), base64: data.replace(/^data:[^,]*,/, '') };
  const reply = await dispatch(uploadFile(context, key, picked));
  dispatch(resetValue(key));
  return reply.ok ? reply.data : null;
}

function writeText(text: ValueSource, files: ReadonlyMap<number, FileValue>, { context }: ActionRun) {
  const getActionArguments = (index: number) => files.get(index)?.url ?? context.getActionArguments?.(index);
  return getActionSourceValue(context.getStore().getState(), text, { ...context, getActionArguments }).value;
}
