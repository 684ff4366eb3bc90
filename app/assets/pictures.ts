import type { ImageRequireSource } from 'react-native';
import type { Picture } from '../../authoring/names';

interface AppPicture extends Picture {
  readonly source: ImageRequireSource;
}

/** Drawn by tools/drawing/draw.ts, with about three pixels for each point of a phone. */
export const pictures = {
  logo: {
    asset: 'ed6916325a2764927946135f7f49ad5d1c94b56ff7316b55e22980bbc02d1669.jpg',
    source: require('./logo.png'),
    width: 480,
    height: 160,
  },
  notificationPermission: {
    asset: '6c7242a8a0ba005e57a55a39a4e655e868f0349040d374bb0d8fcf1487409116.png',
    source: require('./notification-permission.png'),
    width: 1074,
    height: 1074,
  },
  introduction1: {
    asset: '9f597db198c80dc599c5bc050ad86ef745c18988bb74dab0a9be95b98ab22014.png',
    source: require('./introduction-1.png'),
    width: 1170,
    height: 1842,
  },
  introduction2: {
    asset: '91bbfc8efb0b79988426843e0bde0f90e716f09ea27afb0a4e7481022fc126f0.png',
    source: require('./introduction-2.png'),
    width: 1170,
    height: 1842,
  },
  introduction3: {
    asset: 'c5bceae0c9a95f7c1130cf4b7f8fcb534facc20fdc562fa2613fbf10fbdd0079.png',
    source: require('./introduction-3.png'),
    width: 1170,
    height: 1842,
  },
  loginBanner: {
    asset: '771bf793c980278ee6b6c3872b8b31d8b510368311597d4d4b230511a054f098.png',
    source: require('./login-banner.png'),
    width: 1074,
    height: 192,
  },
  reservationBanner: {
    asset: 'b848d7a23a1196cf8aff5087d36122dc38dd384b0b0a5737ccd81df9431878ef.png',
    source: require('./reservation-banner.png'),
    width: 1074,
    height: 192,
  },
  onlineStoreBanner: {
    asset: 'f5739b2b21bd24199ac619aca9ba571eb1eba1fb8ec010dfcbb8b93801b3cfaf.png',
    source: require('./online-store-banner.png'),
    width: 1074,
    height: 1074,
  },
  passportBanner: {
    asset: '47ab3772767da6f4cff8c4a2eebc244c5e95e403b50913b457bc23df704b67e2.png',
    source: require('./passport-banner.png'),
    width: 1074,
    height: 432,
  },
  updateIos: {
    asset: '9a73ff78881e7a5970bbc7cee7f94235cdc8b2c22a71e46f6b65ec415e915e06.jpg',
    source: require('./update-ios.png'),
    width: 954,
    height: 318,
  },
  updateAndroid: {
    asset: 'bff1bfc91d0bc0626968ca33ae55098e23696b806398c743d80e60ca7da043c1.jpg',
    source: require('./update-android.png'),
    width: 954,
    height: 318,
  },
  collectPoints: {
    asset: '2207432c7bf808859722e19d8bbaa3e680754ca09ba19b4e0e616723a962d697.png',
    source: require('./collect-points.png'),
    width: 1074,
    height: 771,
  },
  writeReview: {
    asset: 'dc14c6f59cf51b5c8cb058fe87154f42c4ecd997a76b8cf47e6109e85226e846.jpg',
    source: require('./write-review.png'),
    width: 1074,
    height: 771,
  },
  profileStep1: {
    asset: '39f7b9370d83d5ba6ce93921b72d7251048b1507dcb0cb918b3b5ca7081708c7.png',
    source: require('./profile-step-1.png'),
    width: 768,
    height: 200,
  },
  profileStep2: {
    asset: 'cdf7ae511d30e6f28ed98a38d97e5889d97799e477795b4cd9d3c1d15e58785a.png',
    source: require('./profile-step-2.png'),
    width: 768,
    height: 200,
  },
  profileStep3: {
    asset: '83a9625ac941ceb13919250bc910882ab9a43e094cf02e37c3e5a59cd0a9f766.png',
    source: require('./profile-step-3.png'),
    width: 768,
    height: 200,
  },
  profileStep4: {
    asset: 'e7cb6cc2d636051d54ce5ac7dbac9da993fcd1b2061e5360f674aee4e7225af1.png',
    source: require('./profile-step-4.png'),
    width: 768,
    height: 200,
  },
  firstDownload: {
    asset: 'a0ef9cb4ffdadaf429f0f94791a118e1f3d8b1e3721944585cea787969fbcce7.jpg',
    source: require('./first-download.png'),
    width: 1077,
    height: 879,
  },
  couponPlaceholder: {
    asset: 'acb321f89b941875b58b3d535ae926d742165c9265728d133f71c78a7a0587ae.png',
    source: require('./coupon-placeholder.png'),
    width: 1077,
    height: 879,
  },
  couponEditPlaceholder: {
    asset: '2b287401eb0491223457c4cb88c14eec9851e041a549a20945e3aab76e75faa6.jpg',
    source: require('./coupon-placeholder.png'),
    width: 1077,
    height: 879,
  },
  bonusPlaceholder: {
    asset: '65589784b8eb6c90f9522f4a3e33240c7c079a866c5febe176aa52b4005de170.png',
    source: require('./bonus-placeholder.png'),
    width: 1077,
    height: 879,
  },
} as const satisfies Record<string, AppPicture>;
