import {basename} from 'node:path';
import {zipSync, type Zippable} from 'fflate';
import {toPoi} from '../apiV1/poi';
import {withReply} from '../apiV1/reviews';
import {drawLandscape} from '../pictures/landscapes';
import {LANDSCAPE_COUNT} from '../pictures/paths';
import {memoize} from '../memoize';
import {parentNamesOf} from '../search/names';
import {relevanceOf} from '../search/sorting';
import type {Locale} from '../world/model';
import {world} from '../world/world';
import {findCountry} from './countries';
import {drawTiles} from './tiles';

/** The archives of an offline package. Each is created at the first request, then cached. */
export const archives = {
  places: memoize(20, (code: string, locale: Locale) => {
    const {places} = findCountry(code);
    const records = places.map((place) => ({
      id: place.id,
      type: place.type,
      level: place.level,
      name: place.names[locale],
      subtitle: parentNamesOf(place, locale),
      location: {lat: place.lat, lon: place.lon},
    }));
    return zipJson('geolocations.json', records);
  }),

  sites: memoize(20, (code: string, locale: Locale, origin: string) => {
    const records = findCountry(code).sites.map((site) => ({
      ...toPoi(site, locale, origin),
      relevance: relevanceOf(site),
      reviews: world
        .reviewsOf(site)
        .slice(0, REVIEWS)
        .map((review) => withReply(review, locale, origin)),
    }));
    return zipJson('pois.json', records);
  }),

  photos: memoize(10, async (code: string) => {
    const photos: Zippable = {};
    for (const site of findCountry(code).sites) {
      const [cover] = world.photosOf(site);
      if (cover) photos[`${site.id}.png`] = await drawPhoto(parseInt(basename(cover.path), 10));
    }
    return zipFiles(photos);
  }),

  tiles: memoize(10, async (code: string) => zipFiles(await drawTiles(findCountry(code)))),
};

/** How many reviews of each site a package contains: the newest ones. */
const REVIEWS = 10;

/** In pixels: as wide as a phone. */
const PHOTO_WIDTH = 480;
const drawPhoto = memoize(LANDSCAPE_COUNT, (number: number) => drawLandscape(number, PHOTO_WIDTH));

const zipJson = (file: string, records: readonly object[]) =>
  zipSync({[file]: Buffer.from(JSON.stringify(records))});

/** Stores files without compression, which can't make pictures smaller. */
const zipFiles = (files: Zippable) => zipSync(files, {level: 0});
