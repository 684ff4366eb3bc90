import {
  adding,
  all,
  back,
  icon,
  image,
  list,
  openLink,
  routeRecord,
  screen,
  type Text,
  update,
} from '../../../authoring';
import { me, アップデートリスト, 認証コード } from '../../schema';
import { card, popUp } from '../shared/popUp';

/** Notes who has followed the notice, and leads to the app's page in the store. */
const toStore = (address: Text) => [
  update(routeRecord(アップデートリスト), { Users: adding(me) }),
  openLink(address, { inSystemBrowser: true }),
];

export default screen('アップデート通知', popUp, () =>
  card([
    icon({
      iconName: 'close',
      iconSize: 32,
      iconColor: '#000000',
      accessibleName: '閉じる',
      onPress: back,
      align: 'right',
    }),
    list(all(認証コード).first(1).paged, stores => [
      image('updateIos', { accessibleName: 'iOS版を更新', tap: toStore(stores['apple store']) }),
      image('updateAndroid', {
        accessibleName: 'Android版を更新',
        tap: toStore(stores['google play store']),
      }),
    ]),
  ]),
);
