/*
 * Holds the pages that belong to the salon as a whole and not to one shop or person. They are
 * built once, when the module loads, and the router hands out the same objects for each request.
 * None has a thanks text, so posting to one shows the page again.
 */
import { html } from 'hono/html';
import { shopDetails } from '../shops';
import { things } from './parts';
import type { Page } from './showPage';

const from = 'Ostrel';

/**
 * Shared by the menu and site pages. Shops without メニューあり are left out because their menu page
 * would be a 404; of the four, that drops kyoto.
 */
const shops = things(
  '店舗をえらぶ',
  Object.entries(shopDetails)
    .filter(([, { メニューあり }]) => メニューあり)
    .map(([key, shop]) => ({
      picture: shop['スタンプ画像/ホーム'],
      name: shop.店舗名,
      text: shop.住所,
      link: `/demo/menu/${key}`,
    })),
  'wide',
);

/**
 * A page without its own ratio shows its picture at 3 / 2.
 */
export const salonPages: Readonly<Record<'menu' | 'site' | 'store' | 'campaign' | 'app', Page>> = {
  menu: {
    from,
    title: 'メニューとWEB予約',
    text: '店舗ごとのメニューから、そのままご予約いただけます。',
    body: shops,
  },
  site: {
    from,
    title: '髪から、毎日をかろやかに',
    text: 'ひとりひとりの髪と暮らしに合わせて、扱いやすく美しい形をご提案します。',
    picture: 'shop-kyoto',
    body: html`${shops}
    ${things('得意なメニュー', [
      { picture: 'menu-head-bath', name: '頭浸浴', text: '温かいお湯で、芯からほぐします' },
      { picture: 'menu-hair-quality', name: '髪質改善', text: 'うねりと広がりをおさえます' },
    ])}`,
  },
  store: {
    from: 'PARVONA',
    title: 'オンラインストア',
    text: 'サロンの仕上がりを、ご自宅でも。',
    body: things('ヘアケア', [
      { picture: 'product-shampoo', name: 'シャンプー', text: '300ml 3,960円' },
      { picture: 'product-treatment', name: 'トリートメント', text: '200g 4,620円' },
      { picture: 'product-comb', name: 'つげ櫛', text: '1本 5,500円' },
      { picture: 'product-towels', name: 'ヘアタオル', text: '3枚組 2,970円' },
    ]),
  },
  campaign: {
    from,
    title: '会員限定キャンペーン',
    text: '期間中にご来店いただいたアプリ会員さまに、いずれかひとつをプレゼントします。\n受付でアプリの画面をご提示ください。',
    picture: 'notice-campaign',
    body: things('えらべる特典', [
      { picture: 'product-shampoo', name: 'シャンプー', text: '旅行にも便利な小さなボトル' },
      { picture: 'menu-fringe', name: '前髪カット', text: '次のご来店まで整った形に' },
    ]),
  },
  app: {
    from,
    title: 'アプリのアップデート',
    text: '最新のアプリでは、クーポンとポイントをより見やすくご覧いただけます。',
    picture: 'tile-point-card',
    ratio: '358 / 144',
  },
};
