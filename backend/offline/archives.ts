import {basename} from 'node:path';
import {zipSync, type Zippable} from 'fflate';
import {toPoi} from '../apiV1/poi';
import {withReply} from '../apiV1/reviews';
import {drawLandscape} from '../pictures/landscapes';
import {LANDSCAPES} from '../pictures/paths';
import {remember} from '../remember';
import {namesAround} from '../search/names';
import {relevanceOf} from '../search/sorting';
import type {Locale} from '../world/model';
import {world} from '../world/world';
import {findCountry} from './countries';
import {drawTiles} from './tiles';

/** The archives of an offline package. Each is created at the first request, then cached. */
export const archives = {
  places: remember(20, (code: string, locale: Locale) => {
    const {places} = findCountry(code);
    const records = places.map((place) => ({
      id: place.id,
      type: place.type,
      level: place.level,
      name: place.names[locale],
      subtitle: namesAround(place, locale),
      location: {lat: place.lat, lon: place.lon},
    }));
    return packList('geolocations.json', records);
  }),

  sites: remember(20, (code: string, locale: Locale, origin: string) => {
    const records = findCountry(code).sites.map((site) => ({
      ...toPoi(site, locale, origin),
      relevance: relevanceOf(site),
      reviews: world
        .reviewsOf(site)
        .slice(0, REVIEWS)
        .map((review) => withReply(review, locale, origin)),
    }));
    return packList('pois.json', records);
  }),

  photos: remember(10, async (code: string) => {
    const photos: Zippable = {};
    for (const site of findCountry(code).sites) {
      const [cover] = world.photosOf(site);
      if (cover) photos[`${site.id}.png`] = await drawPhoto(parseInt(basename(cover.path), 10));
    }
    return pack(photos);
  }),

  tiles: remember(10, async (code: string) => pack(await drawTiles(findCountry(code)))),
};

/** How many reviews of each site a package contains: the newest ones. */
const REVIEWS = 10;

/** In pixels: as wide as a phone. */
const PHOTO_WIDTH = 480;
const drawPhoto = remember(LANDSCAPES, (number: number) => drawLandscape(number, PHOTO_WIDTH));

const packList = (file: string, records: readonly object[]) =>
  zipSync({[file]: Buffer.from(JSON.stringify(records))});

/** Stores files without compression, which can't make pictures smaller. */
const pack = (files: Zippable) => zipSync(files, {level: 0});
