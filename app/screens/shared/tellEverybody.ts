import { all, type ScreenName, sendPush, type Text } from '../../../authoring';
import { Users } from '../../schema';

/** A push message to all members; a tap on it opens the screen. */
export const tellEverybody = (title: Text, body: Text, opens: ScreenName) =>
  sendPush({ to: all(Users), title, body, opens });
