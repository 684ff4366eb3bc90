import type { ActionItem } from '../../../definition/action';
import type { Binding, DataSource, ValueSource } from '../../../definition/binding';
import type { FileValue } from '../../../definition/record';

/** The action that writes what a person changed in a kit into the record that the prop reads; null without one. */
export function getSavingAction({ source }: Binding, value: unknown, file?: FileValue): ActionItem | null {
  const id = 'syntheticAction';
  if (source.type === 'autosave') {
    const options = {
      fieldId: source.source.fieldId,
      object1: source.source.source as DataSource,
      object2: source.value as DataSource,
    };
    return { id, actionType: value ? 'createAssociation' : 'deleteAssociation', options };
  }
  if (source.type !== 'field') return null;
  const field = file
    ? { source: file.url, fileName: file.filename ?? '', size: file.size ?? 0 }
    : { source: value as ValueSource };
  const fields = [{ fieldId: source.fieldId, ...field }];
  return { id, actionType: 'updateObject', options: { bindingId: source.source as DataSource, fields } };
}
