import { all, list, openLink, qrCodeGenerator, screen, section, webView } from '../../../authoring';
import { Users } from '../../schema';
import { bookingPage, qrPayload } from '../../settings';
import { page } from '../shared/pages';
import { tabBar } from '../shared/tabBar';

const CODE = 180;

/** Shows its code to those who may read the shops' account, so that no member has it at home. */
const shopCode = list(all(Users).where(user => user.Email.is(qrPayload)).paged, account =>
  qrCodeGenerator({ qrCodeContent: account.Email, showQr: true, width: CODE }),
);

export default screen('  QR', page, () => [
  section(shopCode, { pinned: 'top', side: 0, height: CODE + 32 }),
  webView(bookingPage),
  tabBar('マイページ', { coupons: 'open', menu: openLink(bookingPage), noticesIcon: 'notifications-none' }),
]);
