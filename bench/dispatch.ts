import type {Browser} from 'playwright-core';
import {builtApp} from '../backend/builtApp';
import {listen} from '../backend/listen';
import {median, type Measurement} from './measurement';
import {PHONE, waitForValue} from './start';

/** Measures one dispatch that makes 200 mounted selectors run. */
export const measureDispatch = async (browser: Browser, folder: string): Promise<Measurement> => {
  const server = await listen(builtApp(folder).fetch);
  const page = await browser.newPage(PHONE);
  await page.goto(server.url);
  const times = await waitForValue<Record<'app' | 'bare', number[]>>(page, 'times');
  await page.close();
  server.close();
  return {
    name: 'Dispatch through all slices, 200 selectors',
    measured: median(times.app),
    baseline: median(times.bare),
    baselineIs: 'a store with one value, 200 selectors',
    unit: 'ms',
  };
};
