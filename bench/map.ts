import type {Browser, Page} from 'playwright-core';
import {serveApp} from '../backend/serveApp';
import {median, percentile, type Measurement} from './measurement';
import {recordFrames} from './frames';
import {consentGiven} from '../script/consentGiven';
import {compareVisits, PHONE, waitForValue} from './start';

const SITES = 10_000;
const PANS = 8;
const ROUNDS = 40;
/** Time for the map to draw the new pins, in ms. */
const DRAW_DELAY_MS = 300;

/** Measures the map: panning it with many sites, and showing new pins. */
export const measureMap = async (browser: Browser, folder: string): Promise<Measurement[]> => {
  const server = await serveApp(folder);
  const open = (count: number, mode?: string) => openMap(browser, server.url, count, mode);
  const pages = {full: await open(SITES), empty: await open(0)};
  const frames = await panAlternately(pages);
  // In offline mode the app clusters the pins first, and draws fewer of them.
  const online = await open(0, 'ONLINE');
  const times = {pins: [] as number[], repaint: [] as number[], library: [] as number[]};
  for (let round = 0; round < ROUNDS; round++) {
    const sites = `map.setState({markers: createTestSites(300, ${2 + round / 10})})`;
    times.pins.push(await online.evaluate(timeToPins(sites)));
    await online.waitForTimeout(DRAW_DELAY_MS);
    times.repaint.push(await online.evaluate(TIME_TO_REPAINT));
    await online.waitForTimeout(DRAW_DELAY_MS);
    await online.evaluate(`${SOURCE}.getData().then((data) => void (window.drawn = data))`);
    times.library.push(await online.evaluate(timeToPins(`${SOURCE}.setData(drawn)`)));
    await online.waitForTimeout(DRAW_DELAY_MS);
  }
  await Promise.all([online, ...Object.values(pages)].map((page) => page.close()));
  server.close();
  return [
    ...compareFrames(frames, `${SITES} sites`),
    {
      name: 'New pins on the map, from their response on',
      measured: median(times.pins),
      baseline: median(times.repaint),
      baselineIs: 'drawing the same map once more',
      unit: 'ms',
      maxRatio: 4,
    },
    {
      // Shows the app's own share: without a GPU, most of the time goes into drawing the map.
      name: 'The same, compared with the map library alone',
      measured: median(times.pins),
      baseline: median(times.library),
      baselineIs: 'the same pins, given to the library itself',
      unit: 'ms',
      maxRatio: 1.5,
    },
  ];
};

/** Opens the app's map with this number of sites. */
export const openMap = async (browser: Browser, url: string, sites: number, mode = 'OFFLINE') => {
  const page = await browser.newPage(PHONE);
  await page.goto(url);
  await page.waitForFunction('window.map && window.setMode');
  await page.evaluate(`setMode('${mode}'); map.setState({markers: createTestSites(${sites})})`);
  await waitUntilLoaded(page);
  return page;
};

type Pair<Value> = {full: Value; empty: Value};

/** Alternates, so that other load on the machine affects both. */
export const panAlternately = async (pages: Pair<Page>) => {
  const frames: Pair<number[]> = {full: [], empty: []};
  for (let pan = 0; pan < PANS; pan++) {
    for (const kind of ['full', 'empty'] as const) {
      await pages[kind].bringToFront();
      frames[kind].push(...(await recordFrames(pages[kind], () => panMap(pages[kind], pan))));
    }
  }
  return frames;
};

export const compareFrames = ({full, empty}: Pair<number[]>, load: string): Measurement[] =>
  [50, 95].map((percent) => ({
    name: `Frame while the map is panned with ${load}, ${percent}th percentile`,
    measured: percentile(full, percent),
    baseline: percentile(empty, percent),
    baselineIs: 'the same map without any',
    unit: 'ms',
    maxRatio: 1.6,
  }));

const VISITS = 9;

/** Measures the time from opening the URL to a complete map with its sites. */
export const measureMapStart = async (
  browser: Browser,
  {app, bareMap}: {app: string; bareMap: string},
): Promise<Measurement> => ({
  name: 'Start, from URL to a map with sites',
  ...(await compareVisits({app, bare: bareMap}, VISITS, (url, kind) =>
    timeToMap(browser, url, kind === 'app' ? 'sites' : 'base'),
  )),
  baselineIs: 'the bare map in an empty page',
  unit: 'ms',
  maxRatio: 2,
});

const timeToMap = async (browser: Browser, url: string, source: string) => {
  const page = await browser.newPage({...PHONE, ...consentGiven(url)});
  await page.addInitScript(`{
    const look = () => {
      const map = ${LIBRARY};
      if (!map) return setTimeout(look, 1);
      map.on('idle', () => {
        const isThere = map.getSource('${source}') && map.querySourceFeatures('${source}', {sourceLayer: 'place'}).length;
        // A drawn map reaches the screen with the next frame.
        const note = () => (window.mapAfter ??= performance.now());
        if (isThere) requestAnimationFrame(() => setTimeout(note));
      });
    };
    look();
  }`);
  await page.goto(url);
  const time = await waitForValue(page, 'mapAfter');
  await page.close();
  return time;
};

/** MapLibre's map object. A string, since it is evaluated in the page. */
const LIBRARY = `document.querySelector('[data-testid=map]')?.map`;

export const waitUntilLoaded = (page: Page) => page.waitForFunction(`${LIBRARY}?.loaded()`);

/** Drags the map down or, every second time, back up, as fast as a thumb does. */
const panMap = async ({mouse}: Page, pan: number) => {
  const top = {x: 200, y: 250};
  const bottom = {x: 240, y: 650};
  const [from, to] = pan % 2 ? [bottom, top] : [top, bottom];
  await mouse.move(from.x, from.y);
  await mouse.down();
  await mouse.move(to.x, to.y, {steps: 40});
  await mouse.up();
};

/**
 * Measures the time from a change of the pins until a frame shows them. MapLibre reports the old
 * source as loaded until the first new tile arrives, so this waits for that tile first.
 */
const timeToPins = (change: string) => `new Promise((resolve) => {
  const library = ${LIBRARY};
  const begin = performance.now();
  const look = () => {
    if (!library.isSourceLoaded('sites')) return;
    library.off('render', look);
    resolve(performance.now() - begin);
  };
  library.on('data', function wait({sourceId, tile}) {
    if (sourceId !== 'sites' || !tile) return;
    library.off('data', wait);
    library.on('render', look);
  });
  ${change};
})`;

const SOURCE = `${LIBRARY}.getSource('sites')`;

/**
 * Measures how long the unchanged map takes to be painted again. The frame reaches the screen long
 * after MapLibre's `render` event.
 */
const TIME_TO_REPAINT = `new Promise((resolve) => {
  const begin = performance.now();
  const note = () => resolve(performance.now() - begin);
  ${LIBRARY}.once('render', () => requestAnimationFrame(() => setTimeout(note))).triggerRepaint();
})`;
