import { randomBytes } from 'node:crypto';
import { tables } from '../../app/schema';
import { DAY, toMoment, toStoredDateText } from '../../runner/data/pure/dates';
import type { Row } from '../storage/row';
import { hashPassword, isPassword } from './passwords';

const hashId = tables.Users.fields['Temporary Password'].id;
const expiryId = tables.Users.fields['Temporary Password Expiration'].id;

export const makeTemporaryPassword = () => randomBytes(6).toString('base64url');

/** What a user's record holds while the temporary password is valid. */
export const toTemporary = async (password: string) => ({
  fields: { [expiryId]: toStoredDateText(Date.now() + DAY) },
  secrets: { [hashId]: await hashPassword(password) },
});

export const noTemporary = { fields: { [expiryId]: null }, secrets: { [hashId]: '' } };

export const isTemporaryPassword = async ({ fields, secrets }: Row, password: string) =>
  toMoment(fields[expiryId]) > Date.now() && (await isPassword(password, secrets[hashId]));
