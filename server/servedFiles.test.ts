import { datasourceId } from '../app/schema';
import { browserApp } from './servedFiles';

test.each(['/?screen=home', '/index.html'])(
  'the page at %s runs no scripts but known ones',
  async address => {
    const page = await browserApp('public').request(address);
    expect(await page.text()).toContain('<html');
    expect(page.headers.get('Content-Security-Policy')).toMatch(/^script-src 'self'/);
  },
);

test.each(['', '__Host-'])('each opening of the page renews the cookie %sSESSION_TOKEN', async prefix => {
  const cookie = `${prefix}SESSION_TOKEN-${datasourceId}=abc`;
  const page = await browserApp('public').request('/', { headers: { Cookie: cookie } });
  expect(page.headers.get('Set-Cookie')).toContain(`${cookie}; Max-Age=34560000;`);
});
