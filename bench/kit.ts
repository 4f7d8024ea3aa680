import type {Browser, Page} from 'playwright-core';
import {serveApp} from '../backend/serveApp';
import {median, percentile, type Measurement} from './measurement';
import {fling} from './frames';
import {PHONE} from './start';

const ROUNDS = 15;
const FLINGS = 5;
const CARD_HEIGHT = 150;

/** Measures long lists and texts made of the components in `ui/`. */
export const measureKit = async (browser: Browser, folder: string): Promise<Measurement[]> => {
  const server = await serveApp(folder);
  const open = async (path: string) => {
    const page = await browser.newPage({...PHONE, hasTouch: true});
    await page.goto(server.url + path);
    await page.waitForFunction('window.show');
    return page;
  };
  const measurements = [
    ...(await measureLists(await open('/'))),
    ...(await measureTexts(await open('/texts'))),
  ];
  server.close();
  return measurements;
};

const measureLists = async (page: Page): Promise<Measurement[]> => {
  const paints = {cards: [] as number[], boxes: [] as number[]};
  const frames = {cards: [] as number[], boxes: [] as number[]};
  // Alternating, so that other load on the machine affects both.
  for (let round = 0; round < ROUNDS; round++) {
    for (const kind of ['cards', 'boxes'] as const) {
      paints[kind].push(await page.evaluate(`show('${kind}')`));
      if (round < FLINGS) frames[kind].push(...(await fling(page, 80 * CARD_HEIGHT)));
      await page.evaluate('show()');
    }
  }
  await page.close();
  const against = {baselineIs: 'as many plain boxes', unit: 'ms', maxRatio: 1.5} as const;
  return [
    {
      name: 'List of 500 result cards, until it is painted',
      measured: median(paints.cards),
      baseline: median(paints.boxes),
      ...against,
    },
    {
      name: 'Frame during fast scrolling, 95th percentile',
      measured: percentile(frames.cards, 95),
      baseline: percentile(frames.boxes, 95),
      ...against,
    },
  ];
};

const measureTexts = async (page: Page): Promise<Measurement[]> => {
  const formats = [] as number[];
  const replacements = [] as number[];
  const switches = {messages: [] as number[], plain: [] as number[]};
  for (let round = 0; round < ROUNDS; round++) {
    formats.push(await page.evaluate('format()'));
    replacements.push(await page.evaluate('replace()'));
    for (const kind of ['messages', 'plain'] as const) {
      await page.evaluate(`show('de', ${kind === 'plain'})`);
      switches[kind].push(await page.evaluate(`show('it', ${kind === 'plain'})`));
    }
  }
  await page.close();
  return [
    {
      name: 'Formatting 100 texts',
      measured: median(formats),
      baseline: median(replacements),
      baselineIs: 'replacing one placeholder in each',
      unit: 'ms',
    },
    {
      name: 'Another language, with 300 texts on the screen',
      measured: median(switches.messages),
      baseline: median(switches.plain),
      baselineIs: 'as many plain texts',
      unit: 'ms',
    },
  ];
};
