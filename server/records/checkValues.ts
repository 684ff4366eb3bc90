import { tables } from '../../app/schema';
import { isRecord, type PlainRecord } from '../../runner/data/pure/recordPaths';
import type { FieldSchema, RelationFieldType } from '../../runner/definition/schema';
import { Refusal } from '../http/Refusal';
import { findAccount } from '../sessions/accounts';
import type { Fields, Row } from '../storage/row';
import type { Store } from '../storage/store';
import { getField, isFarSide, isRelation } from './schema';
import { readScalar, type ReadValue } from './values';

const { Email, Password, Username, ...others } = tables.Users.fields;

/** Fields that only the server itself writes. */
const serverFields: readonly string[] = [
  others['Temporary Password'].id,
  others['Temporary Password Expiration'].id,
];

/**
 * The values as they are stored, passwords left out. `record` is the one that they change, if any.
 * A value that can't be stored is refused with a sentence under its field.
 */
export function checkValues(store: Store, tableId: string, values: PlainRecord, record?: Row): Fields {
  const fields: Record<string, unknown> = {};
  const problems: Record<string, string> = {};
  for (const [fieldId, value] of Object.entries(values)) {
    const field = getField(tableId, fieldId);
    const read = field
      ? readField(store, fieldId, field, value)
      : { problem: `There is no field ${fieldId}.` };
    if ('problem' in read) problems[fieldId] = read.problem;
    else if (field?.type !== 'password') fields[fieldId] = read.value;
  }
  if (tableId === tables.Users.id) Object.assign(problems, findAccountProblems(store, values, record));
  if (Object.keys(problems).length) throw new Refusal(400, problems);
  return fields;
}

const isEmpty = (value: unknown) => value === undefined || value === null || value === '';

function readField(store: Store, fieldId: string, { type }: FieldSchema, value: unknown): ReadValue {
  if (serverFields.includes(fieldId)) return { problem: 'この項目は変更できません。' };
  if (type === 'password') {
    return typeof value === 'string' && value ? { value } : { problem: 'パスワードを入力してください。' };
  }
  if (isEmpty(value)) return { value: null };
  return isRelation(type) ? readRelation(store, type, value) : readScalar(type, value);
}

function readRelation(store: Store, relation: RelationFieldType, value: unknown): ReadValue {
  const isList = Array.isArray(value);
  if (isFarSide(relation) || isList !== (relation.type === 'manyToMany')) {
    return { problem: 'この項目はここでは変更できません。' };
  }
  const ids = (isList ? value : [value]).map(toId);
  if (!ids.every(id => store.find(relation.tableId, id))) return { problem: '選んだ項目が見つかりません。' };
  return { value: isList ? [...new Set(ids)] : ids[0] };
}

const toId = (value: unknown) => Number(isRecord(value) ? value.id : value);

/** Every account needs an e-mail address and a password, and names of its own to log in with. */
function findAccountProblems(store: Store, values: PlainRecord, record?: Row): Record<string, string> {
  const problems: Record<string, string> = {};
  const email = values[Email.id];
  const username = values[Username.id];
  const isTaken = (names: Parameters<typeof findAccount>[1]) => {
    const account = findAccount(store, names);
    return account !== undefined && account.id !== record?.id;
  };
  if (!record && !values[Password.id]) problems[Password.id] = 'パスワードを入力してください。';
  if ((!record || Email.id in values) && !(typeof email === 'string' && /^\S+@\S+$/.test(email.trim()))) {
    problems[Email.id] = 'メールアドレスを入力してください。';
  }
  if (isTaken({ email })) problems[Email.id] = 'このメールアドレスはすでに登録されています。';
  if (isTaken({ username })) problems[Username.id] = 'このユーザー名はすでに使われています。';
  return problems;
}
