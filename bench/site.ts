import type {Browser} from 'playwright-core';
import {serveApp} from '../backend/serveApp';
import {consentGiven} from '../script/consent';
import {median, percentile, type Figure} from './figure';
import {fling} from './frames';
import {PHONE} from './start';

const ROUNDS = 15;
const FLINGS = 5;
/** In ms. */
const SETTLED_AFTER = 500;
/** Slides would hide how soon a page is there. */
const CALM_PHONE = {...PHONE, hasTouch: true, reducedMotion: 'reduce'} as const;

/** What a site's page shows, for bare screens to show as well. */
export interface Content {
  photo?: string;
  texts: string[];
  /** The last one that needs no scrolling. */
  lastInSight: string;
  /** All that the page is made of. */
  parts: number;
  height: number;
}

/** The page of a site: until it can be read, and while it is flung. */
export const measureSite = async (
  browser: Browser,
  folders: {app: string; bareSite: string},
): Promise<Figure[]> => {
  const [app, bare] = await Promise.all([serveApp(folders.app), serveApp(folders.bareSite)]);
  const page = await browser.newPage({...CALM_PHONE, ...consentGiven(app.address)});
  await page.goto(app.address);
  await page.getByText('List', {exact: true}).click();
  // The first visit fetches what the page needs, so that the backend's time is left out.
  await page.locator(CARD).first().click();
  await page.waitForURL(/\d{5}\//);
  await page.waitForLoadState('networkidle');
  const content = await page.evaluate<Content>(READ_PAGE);
  await page.goBack();

  const barePage = await browser.newPage(CALM_PHONE);
  await barePage.addInitScript(`window.site = ${JSON.stringify(content)}`);
  await barePage.goto(bare.address);
  await barePage.locator(TEXTS).waitFor();

  const times = {page: [] as number[], texts: [] as number[]};
  const frames = {page: [] as number[], boxes: [] as number[]};
  // Taken in turns, so that whatever else the machine does slows both.
  for (let round = 0; round < ROUNDS; round++) {
    const isFlung = round < FLINGS;
    await page.bringToFront();
    times.page.push(await page.evaluate(timeToRead(CARD, content)));
    if (isFlung) {
      // What lies below the first picture comes after it.
      await page.waitForTimeout(SETTLED_AFTER);
      frames.page.push(...(await fling(page, content.height)));
    }
    await page.goBack();

    await barePage.bringToFront();
    times.texts.push(await barePage.evaluate(timeToRead(TEXTS, content)));
    await barePage.goBack();
    if (!isFlung) continue;
    await barePage.locator(BOXES).click();
    await barePage.waitForTimeout(SETTLED_AFTER);
    frames.boxes.push(...(await fling(barePage, content.height)));
    await barePage.goBack();
  }
  await Promise.all([page.close(), barePage.close()]);
  app.close();
  bare.close();
  return [
    {
      name: "A site's page, from the tap on its card until it can be read",
      measured: median(times.page),
      limit: median(times.texts),
      limitIs: 'the same texts and photo on a bare screen',
      unit: 'ms',
      most: 1.5,
    },
    {
      name: "Frame while a site's page is flung, 95th percentile",
      measured: percentile(frames.page, 95),
      limit: percentile(frames.boxes, 95),
      limitIs: 'as many plain boxes',
      unit: 'ms',
      most: 1.3,
    },
  ];
};

const CARD = '[data-testid=locationCard] [role=button]';
const TEXTS = '[data-testid=texts]';
const BOXES = '[data-testid=boxes]';

// Written as text, since they run in the page.

/** Gives the `Content` of the page in front. */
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

/** Presses a button and waits for the picture with the texts that it leads to. */
const timeToRead = (button: string, {lastInSight}: Content) => `new Promise((resolve) => {
  const isThere = () => [...document.querySelectorAll('[dir=auto]')].some(
    (node) => node.textContent === ${JSON.stringify(lastInSight)} && node.checkVisibility(),
  );
  const begin = performance.now();
  document.querySelector('${button}').click();
  requestAnimationFrame(function look() {
    if (isThere()) setTimeout(() => resolve(performance.now() - begin));
    else requestAnimationFrame(look);
  });
})`;
