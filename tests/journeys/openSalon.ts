import { mkdirSync } from 'node:fs';
import path from 'node:path';
import { chromium, type Browser, type BrowserContext, type Page } from 'playwright-core';
import { findChromium } from '../../tools/chromium';
import { testCalls } from '../../server/testing/testCalls';
import { startServer } from '../startServer';
import { pointCameraAt } from './pointCameraAt';

const pictures = path.resolve('.cache/journeys');

interface Options {
  /** The text of the QR code that the phone's camera has in view. Without one, there is no camera. */
  readonly codeInView?: string;
}

/**
 * Gives the journeys of a file a salon of their own: the real server, fresh demo data before each journey,
 * and a phone in Japan. A journey fails when a page broke unseen. Its last view is kept in .cache/journeys/.
 */
export function openSalon({ codeInView }: Options = {}) {
  let server: Awaited<ReturnType<typeof startServer>>;
  let calls: ReturnType<typeof testCalls>;
  let browser: Browser;
  let phones: BrowserContext[] = [];
  let broken: Error[];

  beforeAll(async () => {
    server = await startServer();
    calls = testCalls(server.address);
    browser = await chromium.launch({
      executablePath: findChromium()!,
      args: [
        // These tests attach a debugger: each error thrown would have the scripts read again, a tenth of the app's start.
        '--js-flags=--no-enable-lazy-source-positions',
        ...(codeInView ? pointCameraAt(codeInView, pictures) : []),
      ],
    });
  });

  afterAll(async () => {
    await browser?.close();
    await server?.stop();
  });

  async function takePhone() {
    const phone = await browser.newContext({
      baseURL: server.address,
      viewport: { width: 390, height: 844 },
      hasTouch: true,
      isMobile: true,
      locale: 'ja-JP',
      timezoneId: 'Asia/Tokyo',
      permissions: codeInView ? ['camera'] : [],
    });
    phone.setDefaultTimeout(60_000);
    phone.on('weberror', error => broken.push(error.error()));
    phones.push(phone);
    return phone;
  }

  async function openOn(phone: BrowserContext | undefined, place = '/'): Promise<Page> {
    if (!phone) throw new Error('The app opens only within a journey.');
    const page = await phone.newPage();
    await page.goto(place);
    return page;
  }

  beforeEach(async () => {
    await calls.reset();
    broken = [];
    await takePhone();
  });

  afterEach(async () => {
    const name = (expect.getState().currentTestName ?? 'journey').replace(/[/\\]/g, '-');
    mkdirSync(pictures, { recursive: true });
    for (const [index, page] of phones.flatMap(phone => phone.pages()).entries()) {
      await page.screenshot({ path: path.join(pictures, `${name}${index ? ` ${index + 1}` : ''}.png`) });
    }
    await Promise.all(phones.map(phone => phone.close()));
    phones = [];
    expect(broken).toEqual([]);
  });

  return {
    /** Opens the app on the phone, at its start or at the address given. */
    open: (place?: string) => openOn(phones[0], place),
    /** Another phone, on which nobody has logged in yet. */
    async otherPhone() {
      const phone = await takePhone();
      return { open: (place?: string) => openOn(phone, place) };
    },
    records: ((...asked) => calls.records(...asked)) as typeof calls.records,
    refuse: ((...asked) => calls.refuse(...asked)) as typeof calls.refuse,
    outbox: (count?: number) => calls.outbox(count),
    /** Has somebody change a record beside the app. */
    call: ((...asked) => calls.call(...asked)) as typeof calls.call,
  };
}
