/*
 * Answers GET requests for demo links with one small HTML page per kind of link. The first part of
 * the path picks the title and text, and the optional second part picks the shop name shown above
 * them. Nothing is read from the records, so the page stays the same whatever is changed in the
 * app.
 */
import { Hono } from 'hono';
import { html } from 'hono/html';

/** The pages behind the links of the demo data, by the first part of their path. */
const pages: Readonly<Record<string, { readonly title: string; readonly text: string }>> = {
  menu: { title: 'メニューとWEB予約', text: 'ここに、お店のメニューと予約ページが開きます。' },
  staff: { title: '指名予約', text: 'ここに、担当スタッフの予約ページが開きます。' },
  review: { title: '口コミを書く', text: 'ここに、お店の口コミページが開きます。' },
  map: { title: 'アクセス', text: 'ここに、お店の地図が開きます。' },
  campaign: { title: '会員限定キャンペーン', text: 'ここに、キャンペーンの特集ページが開きます。' },
  site: { title: '公式サイト', text: 'ここに、サロンの公式サイトが開きます。' },
  store: { title: 'オンラインストア', text: 'ここに、オンラインストアが開きます。' },
  app: { title: 'アプリのアップデート', text: 'ここに、アプリストアのページが開きます。' },
};

/**
 * The keys are the second part of a path: menu/nagoya shows "Ostrel 名古屋", while staff/3 or a path
 * without a second part falls back to "Ostrel".
 */
const shops: Readonly<Record<string, string>> = {
  aoyama: 'Ostrel 青山',
  nagoya: 'Ostrel 名古屋',
  verdalis: 'Verdalis by Ostrel',
};

/** Small pages in place of outside ones, which refuse to be shown inside the app. */
export const demoPages = new Hono().get('/:page/:about?', c => {
  // Only the first part decides between a page and a 404; the second one never leads to a refusal.
  const page = pages[c.req.param('page')];
  if (!page) return c.notFound();
  return c.html(
    html`<!doctype html>
      <html lang="ja">
        <head>
          <meta charset="utf-8" />
          <meta name="viewport" content="width=device-width, initial-scale=1" />
          <title>${page.title}</title>
          <style>
            body {
              margin: 0;
              padding: 48px 24px;
              font:
                16px/1.8 'Noto Sans JP',
                'Noto Sans CJK JP',
                sans-serif;
              color: #222;
              background: #faf8f5;
              text-align: center;
              text-wrap: balance;
            }
            small {
              letter-spacing: 0.1em;
              color: #6b6259;
            }
            h1 {
              margin: 8px 0 24px;
              font-size: 24px;
            }
          </style>
        </head>
        <body>
          <small>${shops[c.req.param('about') ?? ''] ?? 'Ostrel'}</small>
          <h1>${page.title}</h1>
          <p>${page.text}</p>
          <p>これはお試し用のページです。</p>
        </body>
      </html>`,
  );
});
