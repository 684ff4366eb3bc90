import type { ActionItem } from '../../definition/action';
import { toText } from '../bindings/conditions';
import { isRecord, type PlainRecord } from '../pure/recordPaths';
import { uploadFile } from '../services/uploads';
import { resetValue } from '../store/formInputs';
import type { EffectValues } from './effect';
import { isBase64EncodedFile } from './requestBody';
import type { ActionRun } from './startRun';

/**
 * Uploads the files that a kit component handed over with its action, so that records name the stored ones.
 * Null: one failed.
 */
export async function uploadArguments(
  { id, options }: ActionItem,
  { fields, ...others }: EffectValues,
  { context, dispatch }: ActionRun,
): Promise<EffectValues | null> {
  const stored: Record<string, unknown> = {};
  for (const { fieldId, source } of 'fields' in options ? options.fields : []) {
    const file = isRecord(source) && source.type === 'actionArgument' ? fields?.[fieldId] : undefined;
    if (!isPickedFile(file)) continue;
    const key = `${id}.${fieldId}`;
    const picked = { filename: toText(file.filename), base64: file.data.replace(/^data:[^,]*,/, '') };
    const reply = await dispatch(uploadFile(context.getBaseURL(), key, picked));
    dispatch(resetValue(key));
    if (!reply.ok) return null;
    stored[fieldId] = reply.data;
  }
  return { ...others, ...(fields && { fields: { ...fields, ...stored } }) };
}

const isPickedFile = (value: unknown): value is PlainRecord & { readonly data: string } =>
  isRecord(value) && isBase64EncodedFile(value.data);
