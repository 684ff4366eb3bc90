import { image, navigate, now, together, when } from '../../../authoring';
import { me } from '../../schema';
import { firstCouponTitle } from '../../settings';
import { expiry } from './expiry';
import { firstDownloadCoupon } from './firstDownloadCoupon';
import { cover, listedCoupon } from './listedCoupon';
import { showStaff } from './showStaff';

/** The coupon for new members. It shows to members whose shop has one, until it expires. */
export const firstDownloadCard = () =>
  when(
    me.初回DL有効期限.isAfter(now),
    when(
      me.利用店舗.isFilled,
      when(
        firstDownloadCoupon.isFilled,
        together(
          listedCoupon({
            request: showStaff,
            picture: image('firstDownload', cover),
            title: firstCouponTitle,
            expiry: expiry([me.初回DL有効期限.inFull, 'まで有効']),
          }),
          { tap: navigate('初回DL特典確認') },
        ),
      ),
    ),
  );
