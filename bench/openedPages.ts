import type {Browser, Locator, Page} from 'playwright-core';
import {serveApp} from '../backend/serveApp';
import {consentGiven} from '../script/consentGiven';
import {median, percentile, type Measurement} from './measurement';
import {fling} from './frames';
import {PHONE} from './start';
import {timeToPaintScript} from './timeToPaintScript';

/** Several, since some browser pages stay up to 20 % faster than others. */
const VISITS = 3;
const ROUNDS = 15;
const FLINGS = 2;
/** Time until a page has nothing left to do, in ms. */
const SETTLE_MS = 500;
/** Without transitions, which would add to the measured times. */
const PHONE_WITHOUT_ANIMATIONS = {...PHONE, hasTouch: true, reducedMotion: 'reduce'} as const;

/** The content of a page. `pages/bareSite` shows the same content without the app's components. */
export interface Content {
  photo?: string;
  texts: string[];
  /** The last text that is visible without scrolling. */
  lastInSight: string;
  /** Number of DOM elements. */
  parts: number;
  height: number;
}

interface PageToOpen {
  name: string;
  /** Opens the list that has the page's card. */
  findCard: (page: Page, url: string) => Promise<unknown>;
  card: string;
  /** URL of the opened page, once it is complete. */
  url: RegExp;
  /** Highest accepted ratio of its time to that of the bare texts. */
  maxRatio: number;
}

const site: PageToOpen = {
  name: "A site's page",
  findCard: async (page, url) => {
    await page.goto(url);
    await press(page.getByText('List', {exact: true}));
  },
  card: '[data-testid=locationCard] [role=button]',
  // With both slashes: at first the URL ends with the sitecode, and ports have five digits, too.
  url: /\/\d{5}\//,
  maxRatio: 2.5,
};

const journey: PageToOpen = {
  name: 'The page of a journey with 30 stops and 150 activities',
  findCard: (page, url) => page.goto(`${url}/journeys?travelDuration=long`),
  card: '[data-testid=journeyCard] [role=button]',
  url: /our-year-off/,
  maxRatio: 2,
};

type Folders = {app: string; bareSite: string};

/** Measures how fast the pages of a site and of a long journey open and scroll. */
export const measureOpenedPages = async (browser: Browser, folders: Folders) => [
  ...(await measure(browser, folders, site)),
  ...(await measure(browser, folders, journey)),
];

const measure = async (
  browser: Browser,
  folders: Folders,
  {name, maxRatio, ...opened}: PageToOpen,
): Promise<Measurement[]> => {
  const [app, bare] = await Promise.all([serveApp(folders.app), serveApp(folders.bareSite)]);
  const times = {page: [] as number[], texts: [] as number[]};
  const frames = {page: [] as number[], boxes: [] as number[]};
  for (let visit = 0; visit < VISITS; visit++) {
    const {page, content} = await openApp(browser, app.url, opened);
    const barePage = await openBare(browser, bare.url, content);
    // Alternating, so that other load on the machine affects both.
    for (let round = 0; round < ROUNDS; round++) {
      const isFlung = round < FLINGS;
      await bringToFront(page);
      times.page.push(await page.evaluate(timeToRead(opened.card, content)));
      if (isFlung) {
        // What needs scrolling is rendered later.
        await page.waitForTimeout(SETTLE_MS);
        frames.page.push(...(await fling(page, content.height)));
      }
      await page.goBack();

      await bringToFront(barePage);
      times.texts.push(await barePage.evaluate(timeToRead(TEXTS, content)));
      await barePage.goBack();
      if (!isFlung) continue;
      await barePage.locator(BOXES).click();
      await barePage.waitForTimeout(SETTLE_MS);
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
      baseline: median(times.texts),
      baselineIs: 'the same texts and photo on a bare screen',
      unit: 'ms',
      maxRatio,
    },
    {
      name: 'Frame during fast scrolling, 95th percentile',
      measured: percentile(frames.page, 95),
      baseline: percentile(frames.boxes, 95),
      baselineIs: 'as many plain boxes',
      unit: 'ms',
      // A dropped frame doubles it.
      maxRatio: 2.3,
    },
  ];
};

/** Opens the list with the card, and returns the content of the page behind the card. */
const openApp = async (
  browser: Browser,
  start: string,
  {findCard, card, url}: Pick<PageToOpen, 'findCard' | 'card' | 'url'>,
) => {
  const page = await browser.newPage({...PHONE_WITHOUT_ANIMATIONS, ...consentGiven(start)});
  await findCard(page, start);
  // The first visit fills the caches, so that the backend's time isn't measured.
  await press(page.locator(card).first());
  await page.waitForURL(url);
  await page.waitForLoadState('networkidle');
  const content = await page.evaluate<Content>(READ_PAGE);
  await page.goBack();
  return {page, content};
};

const openBare = async (browser: Browser, start: string, content: Content) => {
  const page = await browser.newPage(PHONE_WITHOUT_ANIMATIONS);
  await page.addInitScript(`window.site = ${JSON.stringify(content)}`);
  await page.goto(start);
  await page.locator(TEXTS).waitFor();
  return page;
};

/**
 * Clicks without a mouse pointer. Under a pointer, browsers look for the hovered element in each
 * frame, which phones don't.
 */
const press = (button: Locator) => button.dispatchEvent('click');

/** Waits, since an app that comes to the foreground first refreshes its data. */
const bringToFront = async (page: Page) => {
  await page.bringToFront();
  await page.waitForTimeout(SETTLE_MS);
};

const TEXTS = '[data-testid=texts]';
const BOXES = '[data-testid=boxes]';

/** Returns the `Content` of the visible page. A string, since it runs in the page. */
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

/** Measures the time from pressing the button until the texts are visible. */
const timeToRead = (button: string, {lastInSight}: Content) =>
  timeToPaintScript(
    `document.querySelector(${JSON.stringify(button)}).click()`,
    `[...document.querySelectorAll('[dir=auto]')].some(
      (node) => node.textContent === ${JSON.stringify(lastInSight)} && node.checkVisibility(),
    )`,
  );
