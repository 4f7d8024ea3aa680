import type {Browser, Locator, Page} from 'playwright-core';
import {serveApp} from '../backend/serveApp';
import {consentGiven} from '../script/consent';
import {median, percentile, type Figure} from './figure';
import {fling} from './frames';
import {PHONE} from './start';
import {timeToPicture} from './timeToPicture';

/** One page of a browser is up to a fifth quicker than the next, however often it is asked. */
const VISITS = 3;
const ROUNDS = 15;
const FLINGS = 2;
/** In ms. */
const SETTLED_AFTER = 500;
/** Slides would hide how soon a page is there. */
const CALM_PHONE = {...PHONE, hasTouch: true, reducedMotion: 'reduce'} as const;

/** What a page shows, for bare screens to show as well. */
export interface Content {
  photo?: string;
  texts: string[];
  /** The last one that needs no scrolling. */
  lastInSight: string;
  /** All that the page is made of. */
  parts: number;
  height: number;
}

interface Opened {
  name: string;
  /** Where its card is listed. */
  findCard: (page: Page, address: string) => Promise<unknown>;
  card: string;
  /** Of the opened page, once it is complete. */
  address: RegExp;
  /** How much longer than the bare texts it may take. */
  most: number;
}

const site: Opened = {
  name: "A site's page",
  findCard: async (page, address) => {
    await page.goto(address);
    await press(page.getByText('List', {exact: true}));
  },
  card: '[data-testid=locationCard] [role=button]',
  // Its number alone comes first, and a port has five digits as well.
  address: /\/\d{5}\//,
  most: 2,
};

const journey: Opened = {
  name: 'The page of a journey with 30 stops and 150 activities',
  findCard: (page, address) => page.goto(`${address}/journeys?travelDuration=long`),
  card: '[data-testid=journeyCard] [aria-label^="Our year off"]',
  address: /our-year-off/,
  most: 2,
};

type Folders = {app: string; bareSite: string};

/** The pages of a site and of a long journey: until they can be read, and while they are flung. */
export const measureOpenedPages = async (browser: Browser, folders: Folders) => [
  ...(await measure(browser, folders, site)),
  ...(await measure(browser, folders, journey)),
];

const measure = async (
  browser: Browser,
  folders: Folders,
  {name, most, ...opened}: Opened,
): Promise<Figure[]> => {
  const [app, bare] = await Promise.all([serveApp(folders.app), serveApp(folders.bareSite)]);
  const times = {page: [] as number[], texts: [] as number[]};
  const frames = {page: [] as number[], boxes: [] as number[]};
  for (let visit = 0; visit < VISITS; visit++) {
    const {page, content} = await openApp(browser, app.address, opened);
    const barePage = await openBare(browser, bare.address, content);
    // Taken in turns, so that whatever else the machine does slows both.
    for (let round = 0; round < ROUNDS; round++) {
      const isFlung = round < FLINGS;
      await bringToFront(page);
      times.page.push(await page.evaluate(timeToRead(opened.card, content)));
      if (isFlung) {
        // What lies below the first picture comes after it.
        await page.waitForTimeout(SETTLED_AFTER);
        frames.page.push(...(await fling(page, content.height)));
      }
      await page.goBack();

      await bringToFront(barePage);
      times.texts.push(await barePage.evaluate(timeToRead(TEXTS, content)));
      await barePage.goBack();
      if (!isFlung) continue;
      await barePage.locator(BOXES).click();
      await barePage.waitForTimeout(SETTLED_AFTER);
      frames.boxes.push(...(await fling(barePage, content.height)));
      await barePage.goBack();
    }
    await Promise.all([page.close(), barePage.close()]);
  }
  app.close();
  bare.close();
  return [
    {
      name: `${name}, from the tap on its card until it can be read`,
      measured: median(times.page),
      limit: median(times.texts),
      limitIs: 'the same texts and photo on a bare screen',
      unit: 'ms',
      most,
    },
    {
      name: 'Frame while it is flung, 95th percentile',
      measured: percentile(frames.page, 95),
      limit: percentile(frames.boxes, 95),
      limitIs: 'as many plain boxes',
      unit: 'ms',
      most: 1.3,
    },
  ];
};

/** Stops at the list with the card, and gives what its page shows. */
const openApp = async (
  browser: Browser,
  start: string,
  {findCard, card, address}: Pick<Opened, 'findCard' | 'card' | 'address'>,
) => {
  const page = await browser.newPage({...CALM_PHONE, ...consentGiven(start)});
  await findCard(page, start);
  // The first visit fetches what the page needs, so that the backend's time is left out.
  await press(page.locator(card).first());
  await page.waitForURL(address);
  await page.waitForLoadState('networkidle');
  const content = await page.evaluate<Content>(READ_PAGE);
  await page.goBack();
  return {page, content};
};

const openBare = async (browser: Browser, start: string, content: Content) => {
  const page = await browser.newPage(CALM_PHONE);
  await page.addInitScript(`window.site = ${JSON.stringify(content)}`);
  await page.goto(start);
  await page.locator(TEXTS).waitFor();
  return page;
};

/** A mouse would stay above the page, where browsers look for what lies below it in every new picture. Phones have none. */
const press = (button: Locator) => button.dispatchEvent('click');

/** An app that comes to the front looks for news first. Nobody taps that soon. */
const bringToFront = async (page: Page) => {
  await page.bringToFront();
  await page.waitForTimeout(SETTLED_AFTER);
};

const TEXTS = '[data-testid=texts]';
const BOXES = '[data-testid=boxes]';

/** Gives the `Content` of the page in front. Written as text, since it runs there. */
const READ_PAGE = `(() => {
  let page = document.elementFromPoint(innerWidth / 2, innerHeight / 2);
  while (getComputedStyle(page).overflowY !== 'auto') page = page.parentElement;
  const texts = [...page.querySelectorAll('[dir=auto]')].filter((node) => node.textContent);
  const inSight = texts.filter((node) => node.getBoundingClientRect().bottom < innerHeight);
  return {
    photo: page.querySelector('img')?.src,
    texts: texts.map((node) => node.textContent),
    lastInSight: inSight.at(-1).textContent,
    parts: page.querySelectorAll('*').length,
    height: page.scrollHeight,
  };
})()`;

/** Presses a button that leads to these texts. */
const timeToRead = (button: string, {lastInSight}: Content) =>
  timeToPicture(
    `document.querySelector(${JSON.stringify(button)}).click()`,
    `[...document.querySelectorAll('[dir=auto]')].some(
      (node) => node.textContent === ${JSON.stringify(lastInSight)} && node.checkVisibility(),
    )`,
  );
