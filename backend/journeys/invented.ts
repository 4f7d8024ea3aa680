import {readdirSync, readFileSync} from 'node:fs';
import {join} from 'node:path';
import {idOfAccount} from '../people/invented';
import {landscapePath} from '../pictures/paths';
import {lazy} from '../memoize';
import {distanceInKm} from '../world/landscapes';
import type {Place, Point, Site} from '../world/model';
import {randomInteger, random} from '../world/random';
import {world} from '../world/world';
import {linkTo} from './links';
import type {Activity, InventedReactions, Journey, Photo, Visit, Stop} from './model';
import {AVOID_NOTHING} from './findRoute';
import {readJourneys, type WrittenJourney, type WrittenVisit} from './writtenJourneys';
import {tags} from './tags';
import {idOfJourney, uuidOf} from './uuid';

/** The example journeys from the files in `invented/`. */
export const inventedJourneys = lazy((): readonly Journey[] => {
  const written = readdirSync(FOLDER)
    .sort()
    .flatMap((file) => readJourneys(readFileSync(join(FOLDER, file), 'utf8')));
  return written.map(toJourney);
});

const FOLDER = join(__dirname, 'invented');

const toJourney = (written: WrittenJourney): Journey => {
  const {number, name, by, on, hearts, is} = written;
  const createdAt = `${on}T18:30:00Z`;
  const accountId = idOfAccount(by);
  const stops = written.stops.map((stop, index): Stop => {
    const key = number * 10_000 + index * 100;
    const visit = toVisit(stop, key);
    const near = visit.point ?? world.cityNamed(stop.where);
    return {
      ...visit,
      nights: stop.nights,
      activities: stop.activities.map((activity, n): Activity => {
        const own = toVisit(activity, key + n + 1);
        const point = own.point ?? pointNear(near, key + n + 1);
        return {...own, point, createdAt, modifiedAt: createdAt};
      }),
    };
  });
  return {
    id: idOfJourney(number),
    number,
    userId: accountId ?? uuidOf(by),
    by: accountId ? undefined : by,
    name,
    links: [linkTo(by, name, number)],
    isPublic: !is.includes('private'),
    isDraft: false,
    isFeatured: is.includes('featured'),
    isDeleted: is.includes('deleted'),
    cover: is.includes('bare') ? undefined : photosOf(number * 10_000 - 1, 1)[0],
    tags: written.tags.map((identifier) => tags.find((tag) => tag.identifier === identifier)!.id),
    avoid: AVOID_NOTHING,
    route: written.road,
    copyCount: Math.round(hearts / 9),
    stops,
    inventedReactions: inventReactions(number, hearts),
    createdAt,
    modifiedAt: createdAt,
  };
};

const toVisit = (written: WrittenVisit, key: number): Visit => {
  const {kind, where, title, text: description, photos, at: point} = written;
  const visit = {
    id: uuidOf(`spot ${key}`),
    description,
    photos: photosOf(key, photos),
    inventedReactions: inventReactions(key, description ? randomInteger(3, 30, key, 'readers') : 0),
  };
  if (kind === 'point') return {...visit, title, point};
  const town = world.cityNamed(where);
  const site = kind === 'site' ? nearestSite(town) : undefined;
  if (site) return {...visit, title: site.name, sitecode: `${site.sitecode}`};
  const {id, lat, lon, localName} = town;
  return {...visit, title: localName, osmId: `${id}`, point: {lat, lon}};
};

const photosOf = (key: number, count: number): Photo[] =>
  Array.from({length: count}, (_, index) => ({
    id: uuidOf(`photo ${key} ${index}`),
    path: landscapePath(key * 7, index),
  }));

/** Invents the number of each reaction, in proportion to the number of hearts. */
const inventReactions = (key: number, hearts: number): InventedReactions => {
  const share = (most: number, purpose: string) => Math.round(hearts * most * random(key, purpose));
  return {
    hearts,
    cool: share(0.2, 'cool'),
    super: share(0.3, 'super'),
    awesome: share(0.15, 'awesome'),
    fun: share(0.1, 'fun'),
    traveling: share(0.12, 'traveling'),
  };
};

/** A point within a few minutes' walk. */
const pointNear = ({lat, lon}: Point, key: number): Point => ({
  lat: round(lat + (random(key, 'north') - 0.5) * 0.012),
  lon: round(lon + (random(key, 'east') - 0.5) * 0.018),
});
const round = (degrees: number) => Math.round(degrees * 1e5) / 1e5;

/** The nearest site for an overnight stay, or undefined if there is none within `MAX_SITE_DISTANCE`. */
const nearestSite = (town: Place): Site | undefined => {
  let [nearest, least]: [Site | undefined, number] = [undefined, MAX_SITE_DISTANCE];
  for (const site of world.sites) {
    if (site.type === 'serviceplace') continue;
    const distance = distanceInKm(site, town);
    if (distance < least) [nearest, least] = [site, distance];
  }
  return nearest;
};
/** In kilometres. */
const MAX_SITE_DISTANCE = 8;
