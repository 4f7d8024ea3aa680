import type {Browser, Page} from 'playwright-core';
import {serveApp} from '../backend/serveApp';
import {consentGiven} from '../script/consentGiven';
import {median, type Measurement} from './measurement';
import {PHONE, waitForValue} from './start';
import {timeToPaintScript} from './timeToPaintScript';

const LOCATIONS = 1000;
const ROUNDS = 15;

/** Measures the time from opening a long list until its first cards are visible. */
export const measureFavouriteList = async (
  browser: Browser,
  folder: string,
): Promise<Measurement> => {
  const server = await serveApp(folder);
  const page = await browser.newPage({...PHONE, ...consentGiven(server.url)});
  await fillList(page, server.url);
  await page.goto(server.url);
  await waitForValue(page, 'isReady');

  const times = {list: [] as number[], cards: [] as number[]};
  // Alternating, so that other load on the machine affects both.
  for (let round = 0; round < ROUNDS; round++) {
    for (const name of ['list', 'cards'] as const) {
      times[name].push(
        await page.evaluate(timeToPaintScript(`show('${name}')`, `${CARD}?.checkVisibility()`)),
      );
      await page.evaluate('hide()');
      await page.waitForFunction(`!${CARD}`);
    }
  }
  await page.close();
  server.close();
  return {
    name: `Opening a list of ${LOCATIONS} favourites until its first cards are visible`,
    measured: median(times.list),
    baseline: median(times.cards),
    baselineIs: 'the same cards without the rest of the screen',
    unit: 'ms',
    maxRatio: 1.5,
  };
};

/** Gives the user a single list: all sites that the search finds around the middle of Europe. */
const fillList = async (page: Page, url: string) => {
  const around = `lat=48&lon=8&distance=900km&limit=${LOCATIONS}`;
  const response = await fetch(`${url}/services/search/search/results/list?${around}`);
  const {items} = (await response.json()) as {items: {sitecode: number}[]};
  const siteCodes = items.map(({sitecode}) => String(sitecode));
  const list = {id: 'long', name: 'All', description: '', siteCodes, count: LOCATIONS, type: 'own'};
  await page.route('**/favorites/locations/lists', (route) => route.fulfill({json: [list]}));
  await page.route('**/favorites/locations/lists/long', (route) =>
    route.fulfill({json: siteCodes.map((siteCode) => ({siteCode}))}),
  );
};

const CARD = "document.querySelector('[data-testid=locationCard]')";
