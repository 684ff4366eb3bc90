import { buildBrowserApp } from './buildBrowserApp';
import { provideChromium } from './chromium';

/** Gives journeys their browser, and the app as it stands now. */
export default async function prepareJourneys(): Promise<void> {
  await provideChromium();
  await buildBrowserApp();
}
