import { randomBytes } from 'node:crypto';
import { tables } from '../../app/schema';
import { DAY, toStoredDateText } from '../../runner/data/pure/dates';
import { hashPassword } from './passwords';

const hashId = tables.Users.fields['Temporary Password'].id;
const expiryId = tables.Users.fields['Temporary Password Expiration'].id;

export const makeTemporaryPassword = () => randomBytes(6).toString('base64url');

/** What a user's record holds while the temporary password is valid. */
export const toTemporary = async (password: string) => ({
  [hashId]: await hashPassword(password),
  [expiryId]: toStoredDateText(Date.now() + DAY),
});

export const noTemporary = { [hashId]: null, [expiryId]: null };
