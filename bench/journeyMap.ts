import type {Browser} from 'playwright-core';
import {serveApp} from '../backend/serveApp';
import {median, type Measurement} from './measurement';
import {compareFrames, openMap, panAlternately, waitUntilLoaded} from './map';
import {timeToPaintScript} from './timeToPaintScript';

const STOPS = 30;
const POINTS = 20_000;
const ADDITIONS = 15;
/** Time for the map to draw the new stop, in ms. */
const DRAW_DELAY_MS = 300;

/** Measures the map of a long journey: panning it, and adding a stop. */
export const measureJourneyMap = async (
  browser: Browser,
  folder: string,
): Promise<Measurement[]> => {
  const server = await serveApp(folder);
  const full = await openMap(browser, server.url, 0);
  const empty = await openMap(browser, server.url, 0);
  const journey = {journeyItems: stops.slice(0, STOPS), routeCoordinates: routePoints};
  await full.evaluate(`window.journey = ${JSON.stringify(journey)}; setJourney(journey)`);
  await full.waitForTimeout(DRAW_DELAY_MS);
  await waitUntilLoaded(full);
  const frames = await panAlternately({full, empty});

  await full.bringToFront();
  const times = {added: [] as number[], nothing: [] as number[]};
  for (let added = 0; added < ADDITIONS; added++) {
    const action = addStop(stops[STOPS + added]);
    times.added.push(await full.evaluate(timeToPaintScript(action, HAS_ALL_PINS)));
    await full.waitForTimeout(DRAW_DELAY_MS);
    times.nothing.push(await full.evaluate(timeToPaintScript('')));
  }
  await Promise.all([full.close(), empty.close()]);
  server.close();
  return [
    ...compareFrames(frames, `${STOPS} stops and a route of ${POINTS} points`),
    {
      name: 'A new stop on the map of a journey',
      measured: median(times.added),
      allowed: 50,
      baseline: median(times.nothing),
      baselineIs: 'a frame without one',
      unit: 'ms',
    },
  ];
};

const addStop = (stop: object) => `
  window.journey = {...journey, journeyItems: [...journey.journeyItems, ${JSON.stringify(stop)}]};
  setJourney(journey);
`;

const HAS_ALL_PINS = `
  document.querySelectorAll('.maplibregl-marker').length >= journey.journeyItems.length
`;

/** A point of a route through the middle of the map, with as many bends as real ones have. */
const pointAt = (part: number) => ({
  latitude: 52 - 4 * part,
  longitude: 5 + 0.5 * part + 0.2 * Math.sin(part * 40) + 0.01 * Math.sin(part * 3000),
});

const routePoints = Array.from({length: POINTS}, (_, index) => pointAt(index / (POINTS - 1)));

const stops = Array.from({length: STOPS + ADDITIONS}, (_, index) => ({
  id: `stop-${index}`,
  name: `Stop ${index}`,
  location: '',
  nights: 1,
  pinIcon: 'pin_truck',
  ...pointAt(index / (STOPS + ADDITIONS)),
}));
