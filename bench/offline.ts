import {chromium, type BrowserContext} from 'playwright-core';
import {serveApp} from '../backend/serveApp';
import {chromiumSettings} from '../script/chromium';
import {consentGiven} from '../script/consentGiven';
import {median, type Measurement} from './measurement';
import {PHONE, timeToTabsOn} from './start';

const SITES = 10_000;
const LOADS = 3;
const STARTS = 16;
const KINDS = ['full', 'empty'] as const;

type Pair<Value> = {app: Value; bare: Value};

/** Measures offline countries: storing one, and searching in it. */
export const measureOffline = async (folder: string): Promise<Measurement[]> => {
  const server = await serveApp(folder);
  const browser = await openBrowser();
  const page = await openPage(browser, server.url);

  const loads: Pair<{time: number; pause: number}>[] = [];
  for (let round = 0; round < LOADS; round++) loads.push(await page.evaluate(`load(${SITES})`));
  const replaced: Record<'pause' | 'wait' | 'atRest' | 'deletion', number> = await page.evaluate(
    `replace(${SITES})`,
  );
  const measurements: Measurement[] = [
    {
      name: `Writing ${SITES} sites with six prices each`,
      measured: median(loads.map(({app}) => app.time)),
      baseline: median(loads.map(({bare}) => bare.time)),
      baselineIs: 'the same rows into the bare database',
      unit: 'ms',
      maxRatio: 2,
    },
    {
      name: 'Longest pause of the page meanwhile',
      measured: Math.max(...loads.map(({app}) => app.pause)),
      allowed: 100,
      baseline: Math.max(...loads.map(({bare}) => bare.pause)),
      baselineIs: 'while the bare database writes',
      unit: 'ms',
    },
    ...(
      [
        ['pause', 'Longest pause of the page while three countries are updated', 100],
        ['wait', 'Longest wait of a search meanwhile', 1000],
        ['deletion', `Deleting one country of five with ${SITES} sites each`, 1000],
      ] as const
    ).map(([what, name, allowed]) => ({
      name,
      allowed,
      measured: replaced[what],
      baseline: replaced.atRest,
      baselineIs: 'a search at other times',
      unit: 'ms' as const,
    })),
  ];
  for (const sites of [12_000, 60_000]) {
    await page.evaluate(`store(${sites})`);
    for (const kind of ['region', 'name', 'filters']) {
      const times: Pair<number[]> = await page.evaluate(`search('${kind}')`);
      measurements.push({
        name: `Search by ${kind} among ${sites} sites on the phone`,
        measured: median(times.app),
        baseline: median(times.bare),
        baselineIs: 'the bare SQL statement',
        unit: 'ms',
        maxRatio: 2,
      });
    }
  }
  await browser.close();
  server.close();
  return measurements;
};

/** The start of the app with five countries on the phone, and with none. */
export const measureStartWithCountries = async (folders: {
  app: string;
  offline: string;
}): Promise<Measurement> => {
  const browsers = {full: await openBrowser(), empty: await openBrowser()};
  const writing = await serveApp(folders.offline);
  const page = await openPage(browsers.full, writing.url);
  await page.evaluate(`storeAll(${SITES})`);
  await page.close();
  writing.close();

  // Browsers store files by origin, so both servers need the same port.
  const app = await serveApp(folders.app, Number(new URL(writing.url).port));
  const times = {full: [] as number[], empty: [] as number[]};
  for (let round = 0; round < STARTS; round++) {
    // In changing order, since the server is still busy with the first visit during the second.
    for (const name of round % 2 ? KINDS : KINDS.toReversed()) {
      times[name].push(await timeToTabsOn(await browsers[name].newPage(), app.url));
    }
  }
  for (const name of KINDS) await browsers[name].close();
  app.close();
  return {
    name: 'Start with five countries on the phone',
    measured: median(times.full),
    baseline: median(times.empty),
    baselineIs: 'without any',
    unit: 'ms',
    maxRatio: 1.3,
  };
};

/** With a profile on disk. In Playwright's usual private windows, storage is ten times slower. */
const openBrowser = async () => {
  const browser = await chromium.launchPersistentContext('', {
    ...PHONE,
    ...chromiumSettings(),
  });
  const [{localStorage}] = consentGiven('').storageState.origins;
  const items = JSON.stringify(localStorage);
  await browser.addInitScript(
    `for (const {name, value} of ${items}) localStorage.setItem(name, value)`,
  );
  return browser;
};

const openPage = async (browser: BrowserContext, url: string) => {
  const page = await browser.newPage();
  await page.goto(url);
  await page.waitForFunction('!!window.load');
  return page;
};
