import { browserApp } from './servedFiles';

test.each(['/?screen=home', '/index.html'])(
  'the page at %s runs no scripts but known ones',
  async address => {
    const page = await browserApp('public').request(address);
    expect(await page.text()).toContain('<html');
    expect(page.headers.get('Content-Security-Policy')).toMatch(/^script-src 'self'/);
  },
);
