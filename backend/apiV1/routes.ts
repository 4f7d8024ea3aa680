import {encode} from '@googlemaps/polyline-codec';
import type {CamperRouteDay, CamperRouteSight} from '@/api/apiV1/types.gen';
import type * as operations from '@/api/apiV1/sdk.gen';
import type {Handlers} from '../contract/handlers';
import {refuse} from '../contract/refuse';
import {findDrivingRoute} from '../map/findDrivingRoute';
import {landscapePath} from '../pictures/paths';
import {camperRoutes} from '../world/camperRoutes';
import type {CamperRoute, RouteDay, RouteSight, RouteTexts} from '../world/camperRoutes/model';
import type {Locale, Point} from '../world/model';
import {world} from '../world/world';
import {toPicture} from './review';

export const routes: Handlers<typeof operations> = {
  getApiV1Routes: ({locale, origin}) => {
    const items = camperRoutes.map((route) => {
      const photo = toPhoto(route.id, 0, origin);
      return {
        ...summarise(route, locale),
        coverPhoto: {...photo, createdDate: '2026-05-01T08:00:00Z', subtitle: ''},
      };
    });
    return [200, {totalItems: items.length, items}];
  },

  getApiV1RoutesById: ({path, locale, origin}) => {
    const route = routeById(path.id);
    return [
      200,
      {
        ...summarise(route, locale),
        days: route.days.map((day, index) => toDay(route, day, index, locale, origin)),
        photos: Array.from({length: route.photos}, (_each, index) => ({
          ...toPhoto(route.id, index, origin),
          order: index,
        })),
        extra: route.extra && inLocale(route.extra, locale),
      },
    ];
  },

  getApiV1RoutesByIdPolylines: ({path}) => {
    const {id, days} = routeById(path.id);
    return [
      200,
      days.map((day, index) => ({
        id: toDayId(id, index),
        number: index + 1,
        polyline: encodeRoadLine(day),
      })),
    ];
  },
};

const routeById = (id: number) =>
  camperRoutes.find((route) => route.id === id) ?? refuse(404, 404, 'There is no such route');

const inLocale = (texts: RouteTexts, locale: Locale) =>
  locale in texts ? texts[locale as keyof RouteTexts] : texts.en;

const summarise = ({id, days, countries, ...texts}: CamperRoute, locale: Locale) => ({
  id,
  title: inLocale(texts.title, locale),
  intro: inLocale(texts.intro, locale),
  description: inLocale(texts.description, locale),
  numberOfDays: days.length,
  numberOfSights: days.flatMap(({sights}) => sights).length,
  length: days.reduce((sum, {kilometres}) => sum + kilometres, 0),
  countries: countries.map((code) => ({name: countryNames(locale).of(code)!})),
});

/**
 * Doesn't use `world`, which takes seconds to build: the app requests the routes at every start.
 */
const countryNames = (locale: Locale) => new Intl.DisplayNames([locale], {type: 'region'});

const toDayId = (routeId: number, index: number) => routeId * 100 + index + 1;

const encodeRoadLine = (day: RouteDay) => {
  const {line} = findDrivingRoute(stopsOf(day)) ?? {line: []};
  return encode(line.map(({lat, lon}) => [lat, lon]));
};

const toDay = (
  route: CamperRoute,
  day: RouteDay,
  index: number,
  locale: Locale,
  origin: string,
): CamperRouteDay => {
  const id = toDayId(route.id, index);
  const [start, end] = [day.from, day.to].map((name) => world.cityNamed(name));
  return {
    id,
    number: index + 1,
    title: inLocale(day.title, locale),
    description: inLocale(day.description, locale),
    type: day.kilometres ? 'travelingDay' : 'stayingDay',
    numberOfSights: day.sights.length,
    duration: Math.round(day.kilometres / AVERAGE_SPEED),
    length: day.kilometres,
    startCityId: start.id,
    endCityId: end.id,
    photo: day.hasPhoto === false ? undefined : toPhoto(id, 0, origin),
    waypoints: stopsOf(day).map(({lat, lon}, order) => ({order, latitude: lat, longitude: lon})),
    sights: day.sights.map((sight, n) => toSight(id * 10 + n, sight, locale, origin)),
  };
};

/** The average speed of a motorhome on these routes, in km/h. */
const AVERAGE_SPEED = 50;

/** The points that the day's road passes. On a rest day, that is just one town. */
const stopsOf = ({from, to, kilometres, sights}: RouteDay): Point[] =>
  kilometres
    ? [world.cityNamed(from), ...sights.flatMap(({at}) => at ?? []), world.cityNamed(to)]
    : [world.cityNamed(from)];

const toSight = (
  id: number,
  {title, description, place, at, website, phone, hasPhoto}: RouteSight,
  locale: Locale,
  origin: string,
): CamperRouteSight => ({
  id,
  title: inLocale(title, locale),
  subtitle: place,
  description: inLocale(description, locale),
  latitude: at?.lat ?? null,
  longitude: at?.lon ?? null,
  photos: hasPhoto === false ? [] : [0, 1].map((n) => toPhoto(id, n, origin)),
  contactDetails: website || phone ? {website, phoneNumber: phone} : null,
});

const toPhoto = (id: number, index: number, origin: string) => ({
  ...toPicture(landscapePath(id * 7, index), origin),
  width: 1200,
  height: 800,
});
