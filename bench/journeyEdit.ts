import type {Browser} from 'playwright-core';
import {serveApp} from '../backend/serveApp';
import {consentGiven} from '../script/consentGiven';
import {median, type Measurement} from './measurement';
import {PHONE} from './start';
import {timeToPaintScript} from './timeToPaintScript';

const KEYS = 100;
const SIGN_IN = '/en/e2e-login?email=anna%40tarvio.example&password=Camper-2030';
const JOURNEY = '/en/users/AnnaOnTour/journeys/our-year-off-thirty-stops-one-dog-41';

/** An author types in a journey of 30 stops and 150 activities. */
export const measureJourneyEdit = async (
  browser: Browser,
  folder: string,
): Promise<Measurement> => {
  const server = await serveApp(folder);
  const page = await browser.newPage({...PHONE, hasTouch: true, ...consentGiven(server.url)});
  await page.goto(server.url + SIGN_IN);
  await page.waitForURL((url) => !url.pathname.includes('e2e-login'));
  await page.goto(server.url + JOURNEY);
  await page.getByText('Edit journey').filter({visible: true}).click();
  const field = page.locator('textarea').nth(3);
  await field.click();
  await page.evaluate(ADD_PLAIN_FIELD);
  const times = {journey: [] as number[], plain: [] as number[]};
  // Not alternating: a field that loses the focus saves, which would be measured, too.
  for (let key = 0; key < KEYS; key++) times.journey.push(await page.evaluate(TYPE));
  await page.locator('#plain').focus();
  for (let key = 0; key < KEYS; key++) times.plain.push(await page.evaluate(TYPE));
  await page.close();
  server.close();
  return {
    name: 'A typed character in a journey with 30 stops and 150 activities, until it is visible',
    measured: median(times.journey),
    baseline: median(times.plain),
    baselineIs: 'a plain field',
    unit: 'ms',
    maxRatio: 2,
  };
};

/** Written as text, since it runs in the page. */
const ADD_PLAIN_FIELD = `{
  const field = document.createElement('textarea');
  field.id = 'plain';
  field.style = 'position: fixed; top: 0; z-index: 99';
  document.body.append(field);
}`;

const TYPE = timeToPaintScript(`document.execCommand('insertText', false, 'a')`);
