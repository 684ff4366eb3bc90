import { back, stop, when } from '../../../authoring';
import { me } from '../../schema';
import { isTooEarlyForStamp } from '../shared/gates';

/**
 * For the visit of a screen that leads to a stamp, whichever way people came there. Nothing may follow it:
 * administrators needn't wait, so for them the list ends here.
 */
export const turnBackIfTooEarly = [when(me.管理者, stop), when(isTooEarlyForStamp, back)];
