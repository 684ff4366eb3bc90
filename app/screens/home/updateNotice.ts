import {
  adding,
  all,
  image,
  list,
  openLink,
  type PictureName,
  routeRecord,
  screen,
  type Text,
  update,
} from '../../../authoring';
import { me, アップデートリスト, 認証コード } from '../../schema';
import { closableCard, popUp } from '../shared/popUp';

/** Leads to the app's page in a store, and notes who has followed the notice. */
const toStore = (picture: PictureName, accessibleName: string, address: Text) =>
  image(picture, {
    borderRadius: 8,
    accessibleName,
    tap: [
      update(routeRecord(アップデートリスト), { Users: adding(me) }),
      openLink(address, { inSystemBrowser: true }),
    ],
  });

export default screen('アップデート通知', popUp, () =>
  closableCard(
    list(all(認証コード).first(1).paged, stores => [
      toStore('updateIos', 'iOS版を更新', stores['apple store']),
      toStore('updateAndroid', 'Android版を更新', stores['google play store']),
    ]),
    { iconSize: 32 },
  ),
);
