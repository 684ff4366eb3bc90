import { atMost } from './atMost';

test('whoever finds too many waiting is refused, and the others have their turn', async () => {
  const takeTurns = atMost(1, 2);
  const done: number[] = [];
  const work = (number: number) => takeTurns(async () => void done.push(number));
  const works = await Promise.allSettled([1, 2, 3, 4].map(work));
  expect(works.map(({ status }) => status)).toEqual(['fulfilled', 'fulfilled', 'fulfilled', 'rejected']);
  await work(5);
  expect(done).toEqual([1, 2, 3, 5]);
});
