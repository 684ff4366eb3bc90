import { Hono } from 'hono';
import { html } from 'hono/html';
import { salonPages } from './salonPages';
import { mapPage, menuPage, reviewPage, staffPage } from './shopPages';
import { showPage, type Page } from './showPage';

/** By the first part of their address; the second one tells of whom they are. */
const pages = new Map<string, (about: string) => Page | undefined>([
  ...Object.entries(salonPages).map(([name, page]) => [name, () => page] as const),
  ['menu', about => (about ? menuPage(about) : salonPages.menu)],
  ['staff', staffPage],
  ['review', reviewPage],
  ['map', mapPage],
]);

/** The pages behind the links of the demo data, in place of outside ones, which refuse to be shown in the app. */
export const demoPages = new Hono().on(['GET', 'POST'], ['/:page', '/:page/:about'], c => {
  const page = pages.get(c.req.param('page'))?.(c.req.param('about') ?? '');
  if (!page) return c.notFound();
  const answer = c.req.method === 'POST' && page.thanks;
  return c.html(
    showPage(answer ? { ...page, title: 'ありがとうございました', text: answer, body: html`` } : page),
  );
});
