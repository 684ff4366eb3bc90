import { me } from '../../schema';

/** Uses the app without an account. */
export const isVisitor = me.Email.isEmpty;
export const isMember = me.Email.isFilled;
