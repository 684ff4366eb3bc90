import {
  adding,
  all,
  back,
  icon,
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
import { card, popUp } from '../shared/popUp';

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
  card([
    icon({
      iconName: 'close',
      iconSize: 32,
      iconColor: '#000000',
      accessibleName: '閉じる',
      onPress: back,
      above: 8,
      side: 8,
      align: 'right',
    }),
    list(all(認証コード).first(1).paged, stores => [
      toStore('updateIos', 'iOS版を更新', stores['apple store']),
      toStore('updateAndroid', 'Android版を更新', stores['google play store']),
    ]),
  ]),
);
