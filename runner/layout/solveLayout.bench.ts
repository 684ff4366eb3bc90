import { budget, time } from '../../tools/bench/budget';
import { getScreenDesign } from './screenDesign';
import type { Reports } from '../definition/drawnBox';
import { solveLayout } from './solveLayout';
import { objectOf, screenOf } from './testing/screenOf';

budget('layout of a list of 200 rows with 12 objects each', 2, 'ms', () => {
  const texts = Array.from({ length: 11 }, (_, place) => objectOf(`text${place}`, 16 + place * 36, 20));
  const card = objectOf('card', 0, 428, { type: 'section', children: texts });
  const list = objectOf('list', 0, 428, { type: 'list', children: [card] });
  const design = getScreenDesign(screenOf([list]), 'mobile', {});
  const listItems = Array.from({ length: 200 }, (_, id) => id);
  const reports: Record<string, Reports[string]> = { list: { listItems } };
  for (const id of listItems) reports[`list - ${id}`] = {};
  let places = solveLayout(design, reports);
  for (const pushId of Object.keys(places)) if (pushId.includes('text')) reports[pushId] = { height: 24 };
  let height = 0;
  return time(() => {
    reports['list - 0.text0'] = { height: (height += 1) };
    places = solveLayout(design, reports, places);
  });
});
