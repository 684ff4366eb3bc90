import { readFileSync } from 'node:fs';
import path from 'node:path';
import { html, raw } from 'hono/html';

export type Html = ReturnType<typeof html>;

export interface Page {
  /** The shop whose page it is, or the salon. */
  readonly from: string;
  readonly title: string;
  readonly text: string;
  readonly picture?: string;
  /** Width to height of the part of the picture that is shown. */
  readonly ratio?: string;
  readonly body?: Html;
  /** The answer to whoever has sent its form. */
  readonly thanks?: string;
}

const styles = raw(readFileSync(path.join(__dirname, 'page.css'), 'utf8'));

export const pictureAddress = (name: string) => `/images/demo/${name}.png`;

/** One look for all pages, made for a phone. */
export const showPage = ({ from, title, text, picture, ratio = '3 / 2', body }: Page) =>
  html`<!doctype html>
    <html lang="ja">
      <head>
        <meta charset="utf-8" />
        <meta name="viewport" content="width=device-width, initial-scale=1" />
        <title>${title} | ${from}</title>
        <style>
          ${styles}
        </style>
      </head>
      <body>
        <header>
          ${picture && html`<img src="${pictureAddress(picture)}" alt="" style="aspect-ratio: ${ratio}" />`}
          <small>${from}</small>
          <h1>${title}</h1>
          <p>${text}</p>
        </header>
        <main>${body}</main>
        <footer>お試し用のページです。入力した内容は保存されません。</footer>
      </body>
    </html>`;
