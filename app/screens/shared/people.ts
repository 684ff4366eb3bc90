import { me } from '../../schema';

/** Somebody who isn't signed in. */
export const isVisitor = me.Email.isEmpty;
export const isMember = me.Email.isFilled;
