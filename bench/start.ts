import type {Browser, Page} from 'playwright-core';
import {serveApp} from '../backend/serveApp';
import {consentGiven} from '../script/consentGiven';
import {median, type Measurement} from './measurement';

const VISITS = 15;
export const PHONE = {viewport: {width: 390, height: 844}};

/** Measures the time from opening the URL to usable tabs, with an empty browser cache. */
export const measureStart = async (
  browser: Browser,
  folders: {app: string; bare: string},
): Promise<Measurement> => ({
  name: 'Start, from URL to usable tabs',
  ...(await compareVisits(folders, VISITS, (url) => timeToTabs(browser, url))),
  baselineIs: 'navigation, gestures, sheets and one text',
  unit: 'ms',
  maxRatio: 1.6,
});

/** Visits the app and a bare page alternately, so that other load on the machine affects both. */
export const compareVisits = async (
  folders: {app: string; bare: string},
  visits: number,
  visit: (url: string, kind: 'app' | 'bare') => Promise<number>,
) => {
  const [app, bare] = await Promise.all([serveApp(folders.app), serveApp(folders.bare)]);
  const times = {app: [] as number[], bare: [] as number[]};
  for (let round = 0; round < visits; round++) {
    times.app.push(await visit(app.url, 'app'));
    times.bare.push(await visit(bare.url, 'bare'));
  }
  app.close();
  bare.close();
  return {measured: median(times.app), baseline: median(times.bare)};
};

const timeToTabs = async (browser: Browser, url: string) => {
  const page = await browser.newPage({...PHONE, ...consentGiven(url)});
  return timeToTabsOn(page, url);
};

/** Closes the page. */
export const timeToTabsOn = async (page: Page, url: string) => {
  await page.addInitScript(noteWhenUsable);
  await page.goto(url);
  const time = await waitForValue(page, 'usableAfter');
  await page.close();
  return time;
};

export const waitForValue = async <Value = number>(page: Page, name: string) => {
  const value = await page.waitForFunction(`window.${name}`);
  return (await value.jsonValue()) as Value;
};

/**
 * A string, since it runs in the page. The tabs are usable once the splash screen fades and the
 * frame with the tabs is painted.
 */
const noteWhenUsable = `
  const note = () => (window.usableAfter = performance.now());
  const look = () => {
    const splash = document.getElementById('splash');
    const isCovered = splash && !splash.getAnimations().length;
    const isThere = !isCovered && document.querySelector('[role=tab]');
    if (isThere) requestAnimationFrame(() => setTimeout(note));
    else setTimeout(look, 1);
  };
  look();
`;
