import { links } from '../../device/links';
import type { AlertMessage } from '../../device/contracts/alerts';
import { initializeStore } from '../appStore';
import { testDevice } from '../testing/device';
import { openLink, parseURL } from './links';

test.each([
  ['https://app.example/open?screen=abc&prevScreen=home&params=%7B%22id%22%3A5%7D', { id: '5' }],
  ['ostrel://screen=abc&prevScreen=home&params[id]=5', { id: '5' }],
  ['/a/b/?screen=abc&prevScreen=home&params=%7Bid', {}],
  ['/?screen=abc&prevScreen=home&params=[1]', {}],
  ['/?screen=abc&prevScreen=home', undefined],
])('%s names a screen', (url, params) => {
  expect(parseURL(url)).toEqual({ screen: 'abc', prevScreen: 'home', ...(params && { params }) });
});

test('an address without a screen names none', () => {
  expect([null, '', 'https://app.example/', '/?screen[a]=b&%'].map(parseURL)).toEqual([{}, {}, {}, {}]);
});

describe('a link opens', () => {
  async function open(address: string, useSystemBrowser?: boolean) {
    const opened: string[] = [];
    const openBy = (way: string) => async (url: string) => {
      opened.push(`${way} ${url}`);
      return { ok: true, data: undefined } as const;
    };
    const device = testDevice({
      links: { ...testDevice().links, openPage: openBy('over the app:'), openOutside: openBy('outside:') },
    });
    await initializeStore(device).dispatch(openLink(address, useSystemBrowser));
    return opened[0];
  }

  test.each([
    ['shop.example/a b', false, 'over the app: https://shop.example/a%20b'],
    ['https://shop.example/', true, 'outside: https://shop.example/'],
    ['tel:03-0000-0001', false, 'outside: tel:03-0000-0001'],
  ])('%s', async (address, useSystemBrowser, way) => {
    expect(await open(address, useSystemBrowser)).toBe(way);
  });
});

test('an address that would run code is refused and named', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const alerts: AlertMessage[] = [];
  const store = initializeStore(
    testDevice({ alerts: { show: async alert => void alerts.push(alert) }, links }),
  );
  await store.dispatch(openLink('javascript:alert(1)'));
  expect(alerts).toEqual([{ title: 'Could not load link', message: 'javascript:alert(1)' }]);
});
