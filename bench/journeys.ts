import type {Browser} from 'playwright-core';
import {serveApp} from '../backend/serveApp';
import {consentGiven} from '../script/consentGiven';
import {percentile, type Measurement} from './measurement';
import {fling} from './frames';
import {PHONE} from './start';

const MANY = 1000;
const FEW = 50;
const FLINGS = 7;
const DISTANCE = 12_000;

/** Measures fast scrolling through a long list of journeys, compared with a short list. */
export const measureJourneys = async (browser: Browser, folder: string): Promise<Measurement> => {
  const server = await serveApp(folder);
  const open = async (count: number) => {
    const page = await browser.newPage({...PHONE, hasTouch: true, ...consentGiven(server.url)});
    await page.route('**/journeys/search?*', async (route) => {
      const response = (await (await route.fetch()).json()) as {journeys: object[]};
      const journeys = Array.from({length: count}, (_, index) => ({
        ...response.journeys[index % response.journeys.length],
        id: `journey-${index}`,
        isFeatured: false,
      }));
      await route.fulfill({json: {...response, journeys}});
    });
    await page.goto(`${server.url}/journeys`);
    await page.locator(CARD).first().waitFor();
    return page;
  };
  const pages = {many: await open(MANY), few: await open(FEW)};
  const frames = {many: [] as number[], few: [] as number[]};
  // Alternating, so that other load on the machine affects both.
  for (let round = 0; round < FLINGS; round++) {
    for (const name of ['many', 'few'] as const) {
      await pages[name].bringToFront();
      frames[name].push(...(await fling(pages[name], DISTANCE)));
      await pages[name].evaluate(TO_TOP);
    }
  }
  await Promise.all([pages.many.close(), pages.few.close()]);
  server.close();
  return {
    name: `Frame during fast scrolling through ${MANY} journeys, 95th percentile`,
    measured: percentile(frames.many, 95),
    baseline: percentile(frames.few, 95),
    baselineIs: `the same with ${FEW}`,
    unit: 'ms',
    maxRatio: 1.3,
  };
};

const CARD = '[data-testid=journeyCard]';

/** Written as text, since it runs in the page. */
const TO_TOP = `{
  let list = document.querySelector('${CARD}');
  while (getComputedStyle(list).overflowY !== 'auto') list = list.parentElement;
  list.scrollTop = 0;
}`;
