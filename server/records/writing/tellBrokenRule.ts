import type { DatabaseError } from 'pg';
import { tables } from '../../../app/schema';
import { Refusal } from '../../http/Refusal';

const { Email, Username } = tables.Users.fields;

const [TAKEN, MISSING] = ['23505', '23503'];

const taken: Readonly<Record<string, string>> = {
  [Email.id]: 'このメールアドレスはすでに登録されています。',
  [Username.id]: 'このユーザー名はすでに使われています。',
};

/**
 * The database itself keeps names apart and relations leading somewhere. Each such rule bears the id of its
 * field: whoever breaks it reads why, under the field.
 */
export async function tellBrokenRule<Result>(writing: Promise<Result>): Promise<Result> {
  try {
    return await writing;
  } catch (error) {
    const { code, constraint = '' } = error as DatabaseError;
    const problem = code === MISSING ? '選んだ項目が見つかりません。' : code === TAKEN && taken[constraint];
    throw problem ? new Refusal(400, { [constraint]: problem }) : error;
  }
}
