import {isInLists} from '@/locations/favourites/favouriteSites';
import {median, type Measurement} from './measurement';

const FAVOURITES = 1000;
const LISTS = 10;
const PINS = 500;
const ROUNDS = 101;

/** Measures how fast the map finds the favourites among its pins, right after the lists changed. */
export const measureFavourites = (): Measurement => {
  const sitecodes = Array.from({length: FAVOURITES}, (_, index) => `${10_000 + 7 * index}`);
  // One in seven is a favourite.
  const pins = Array.from({length: PINS}, (_, index) => `${10_000 + index}`);
  const known = new Set(sitecodes);
  const time = (ask: (pin: string) => boolean) => {
    const begin = performance.now();
    pins.forEach(ask);
    return performance.now() - begin;
  };
  const times = {lists: [] as number[], set: [] as number[]};
  for (let round = 0; round < ROUNDS; round++) {
    const lists = Array.from({length: LISTS}, (_, index) => ({
      id: `${index}`,
      siteCodes: sitecodes.filter((_sitecode, place) => place % LISTS === index),
    }));
    times.lists.push(time((pin) => isInLists(pin, lists)));
    times.set.push(time((pin) => known.has(pin)));
  }
  return {
    name: `Finding ${FAVOURITES} favourites among ${PINS} pins`,
    measured: median(times.lists),
    allowed: 1,
    baseline: median(times.set),
    baselineIs: 'looking them up in a set',
    unit: 'ms',
  };
};
