/*
 * Builds the pages about one shop or one person from the last part of the address. Each page
 * function looks up its subject in the same constants that seed the records, and returns undefined
 * when there is none, which the router turns into a 404. Where a page has a thanks text, the
 * router shows it in place of the form after a POST.
 */
import { html } from 'hono/html';
import { staff } from '../menu';
import { shopDetails, type ShopKey } from '../shops';
import { booking } from './booking';
import { choice, facts, form, things } from './parts';
import type { Page } from './showPage';

/** All take the last part of their address, which names the shop or the person. */

const findShop = (key: string) => Object.entries(shopDetails).find(([known]) => known === key)?.[1];

const thanks = 'ご予約を承りました。ご来店をお待ちしております。';

const about = (shop: (typeof shopDetails)[ShopKey]) =>
  facts('店舗のご案内', {
    営業時間: shop.営業時間,
    定休日: shop.定休日,
    駐車場: shop.駐車場,
    電話番号: shop.電話番号,
    住所: shop.住所,
  });

/**
 * Matches by the shop's key, not by name, and a shop without staff gets an empty list.
 */
const colleagues = (key: string) =>
  staff
    .filter(({ shop }) => shop === key)
    .map(({ number, 料理名, 肩書き }) => ({
      picture: `staff-${number}`,
      name: 料理名,
      text: 肩書き,
      link: `/demo/staff/${number}`,
    }));

export function menuPage(key: string): Page | undefined {
  const shop = findShop(key);
  // Covers both an unknown key and a known shop without a menu, such as kyoto.
  if (!shop?.メニューあり) return undefined;
  return {
    from: shop.店舗名,
    title: 'メニューとWEB予約',
    text: 'メニューと日時をえらんで、そのままご予約いただけます。',
    picture: shop['スタンプ画像/ホーム'],
    body: html`${booking(shop.定休日)} ${things('担当をえらんで予約する', colleagues(key))} ${about(shop)}`,
    thanks,
  };
}

export function staffPage(key: string): Page | undefined {
  // The comparison is between strings, so "3" finds a person but "03" and an empty part do not.
  const person = staff.find(({ number }) => String(number) === key);
  if (!person) return undefined;
  const { 店舗名, 定休日 } = shopDetails[person.shop];
  return {
    from: 店舗名,
    title: `${person.料理名}の指名予約`,
    text: `${person.肩書き}\n${person.紹介文}`,
    picture: `staff-${key}`,
    ratio: '1',
    body: booking(定休日),
    thanks,
  };
}

export function reviewPage(key: string): Page | undefined {
  // Unlike the menu page, this one does not ask for メニューあり, so kyoto has a review page as well.
  const shop = findShop(key);
  return (
    shop && {
      from: shop.店舗名,
      title: '口コミを書く',
      text: 'ご来店ありがとうございました。ご感想をお聞かせください。',
      picture: shop['スタンプ画像/ホーム'],
      body: form(
        [
          choice('評価', ['満足', '良い', '普通', '不満']),
          html`<fieldset>
            <legend>ご感想</legend>
            <textarea name="text" aria-label="ご感想" rows="5" required></textarea>
          </fieldset>`,
        ],
        '投稿する',
      ),
      thanks: '口コミを受け付けました。またのご来店をお待ちしております。',
    }
  );
}

export function mapPage(key: string): Page | undefined {
  const shop = findShop(key);
  return (
    shop && {
      from: shop.店舗名,
      title: 'アクセス',
      text: 'ピンの場所でお待ちしております。',
      picture: 'map',
      body: about(shop),
    }
  );
}
