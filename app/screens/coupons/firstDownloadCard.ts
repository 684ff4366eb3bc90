import { image, navigate, now, together, when } from '../../../authoring';
import { me } from '../../schema';
import { expiry } from './expiry';
import { cover, listedCoupon } from './listedCoupon';
import { showStaff } from './showStaff';

/** The coupon for new members. It shows to members of the named shop until it expires. */
export const firstDownloadCard = (shop: string) =>
  when(
    me.初回DL有効期限.isAfter(now),
    when(
      me.利用店舗.店舗名.is(shop),
      together(
        listedCoupon({
          request: showStaff,
          picture: image('firstDownload', cover),
          title: 'enim頭浸浴',
          expiry: expiry([me.初回DL有効期限.inFull, 'まで有効']),
        }),
        { tap: navigate('初回DL特典確認') },
      ),
    ),
  );
