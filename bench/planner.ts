import type {Browser} from 'playwright-core';
import {serveApp} from '../backend/serveApp';
import {median, type Measurement} from './measurement';
import {compareFrames, openMap, panAlternately, waitUntilLoaded} from './map';

const SITES = 500;
const POINTS = 30_000;
const TRIPS = 7;
/** In ms, until a page that was just opened has nothing else to do. */
const SETTLE_MS = 1500;

/** Measures a trip of 1,500 km: panning its map, and finding the search area along its route. */
export const measurePlanner = async (browser: Browser, folder: string): Promise<Measurement[]> => {
  const server = await serveApp(folder);
  const open = async (sites: number) => {
    const page = await openMap(browser, server.url, sites, 'ONLINE');
    await page.waitForTimeout(SETTLE_MS);
    return page;
  };
  const full = await open(SITES);
  const points = routePoints.map(([longitude, latitude]) => ({latitude, longitude}));
  await full.evaluate(`setRoute(${JSON.stringify(points)})`);
  const empty = await open(0);
  await waitUntilLoaded(full);
  const frames = await panAlternately({full, empty});
  await Promise.all([full.close(), empty.close()]);

  const geometry = {type: 'LineString', coordinates: routePoints};
  const response = JSON.stringify({code: 'Ok', routes: [{geometry, distance: 1_500_000}]});
  const corridors: {time: number; pause: number}[] = [];
  const readings: number[] = [];
  for (let trip = 0; trip < TRIPS; trip++) {
    // A new page for each trip: the first trip takes longest, and most users plan only one.
    const page = await open(0);
    await page.route(/\/driving\//, (route) =>
      route.fulfill({contentType: 'application/json', body: response}),
    );
    readings.push(await page.evaluate(timeToRead, response));
    corridors.push(await page.evaluate('findCorridor()'));
    await page.close();
  }
  server.close();

  const baselineIs = 'parsing the response as JSON';
  return [
    ...compareFrames(frames, `a route of ${POINTS} points and ${SITES} sites`),
    {
      name: `Search area along a route of ${POINTS} points, from its response on`,
      measured: median(corridors.map(({time}) => time)),
      allowed: 100,
      baseline: median(readings),
      baselineIs,
      unit: 'ms',
    },
    {
      name: 'Longest pause of the page meanwhile',
      measured: Math.max(...corridors.map(({pause}) => pause)),
      allowed: 50,
      baseline: Math.max(...readings),
      baselineIs,
      unit: 'ms',
    },
  ];
};

const timeToRead = (text: string) => {
  const begin = performance.now();
  JSON.parse(text);
  return performance.now() - begin;
};

/** From the Netherlands to Sardinia, with as many bends as roads have. Longitude first. */
const routePoints = Array.from({length: POINTS}, (_, index) => {
  const part = index / (POINTS - 1);
  const bend = 0.3 * Math.sin(part * 40) + 0.01 * Math.sin(part * 3000);
  return [5 + 4 * part + bend, 52 - 12 * part].map((degrees) => Number(degrees.toFixed(5)));
});
