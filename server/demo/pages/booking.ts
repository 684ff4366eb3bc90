/*
 * Builds the booking form that the shop and staff pages share. Treatments come from the seeded
 * menu, and days are worked out at each request from the shop's closing text.
 */
import { html } from 'hono/html';
import { DAY } from '../../../runner/data/pure/dates';
import { menu } from '../menu';
import { choice, form } from './parts';
import { pictureAddress } from './showPage';

const times = ['11:00', '12:00', '13:30', '14:30', '15:30', '16:30', '17:30', '18:00'];

/**
 * The long weekday reads like 火曜日, which 毎週火曜日 contains, so that day is dropped. Of the next nine
 * days, one closed weekday takes two at most, leaving enough for the four shown.
 */
const day = (moment: number, options: Intl.DateTimeFormatOptions) =>
  new Date(moment).toLocaleDateString('ja-JP', options);

/** The next days on which the shop is open. */
const openDays = (closed: string) =>
  Array.from({ length: 9 }, (_, index) => Date.now() + (index + 1) * DAY)
    .filter(moment => !closed.includes(day(moment, { weekday: 'long' })))
    .slice(0, 4)
    .map(
      moment =>
        html`${day(moment, { month: 'numeric', day: 'numeric' })}<br />${day(moment, { weekday: 'short' })}`,
    );

/** Treatment, day and time of a visit. */
export const booking = (closed: string) =>
  form(
    [
      choice(
        'メニューをえらぶ',
        Object.values(menu)
          .flat()
          .map(
            ({ 料理名, 紹介文, 写真, 価格 }) =>
              html`<img src="${pictureAddress(写真)}" alt="" />
                <span><strong>${料理名}</strong><small>${紹介文}</small></span>
                ${価格.toLocaleString('ja-JP')}円`,
          ),
        'wide',
      ),
      choice('日にちをえらぶ', openDays(closed)),
      choice('時間をえらぶ', times),
    ],
    'この内容で予約する',
  );
