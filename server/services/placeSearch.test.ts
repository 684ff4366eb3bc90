import { Hono } from 'hono';
import { placeSearchRoutes } from './placeSearch';

const service = new Hono().route('/', placeSearchRoutes).onError(({ message }, c) => c.text(message, 404));

const ask = async (address: string): Promise<unknown> => (await service.request(address)).json();
const search = async (query: string) =>
  ((await ask(`/proxy-api/google/app?${query}`)) as { primaryText: string }[]).map(
    ({ primaryText }) => primaryText,
  );

test('places are found in both languages, the nearest first, and told in that of the person', async () => {
  expect(await search('search=castle&language=ja')).toEqual(['名古屋城', '大阪城']);
  expect(await search('search=大阪&language=en&latitude=34.69&longitude=135.53')).toEqual([
    'Osaka Castle',
    'Osaka Station',
  ]);
  expect(await search('search=%20')).toEqual([]);
  const [first] = (await ask('/proxy-api/google/app?search=kyoto')) as [{ id: string }];
  expect(await ask(`/google?placeId=${first.id}&language=en`)).toMatchObject({
    name: 'Kyoto Station',
    fullAddress: 'Kyoto Station, Shimogyo, Kyoto',
  });
  expect((await service.request('/google?placeId=constructor')).ok).toBe(false);
});
