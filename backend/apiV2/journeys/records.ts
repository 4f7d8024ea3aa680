import type {
  ActivityResponse,
  DestinationResponse,
  JourneyResponse,
  LocationDetailsResponse,
} from '@/api/apiV2/types.gen';
import type {ServiceRequest} from '../../contract/handlers';
import {authorOf} from '../../journeys/authors';
import {countriesOf, placeNamesOf, routePictureOf, pointOf, siteOf} from '../../journeys/geography';
import type {Activity, Journey, Photo, Visit, Stop} from '../../journeys/model';
import {countHearts, countReactions, reactionOf} from '../../journeys/reactions';
import {findRoute, routeOf} from '../../journeys/findRoute';
import {inLocale, nightsOf} from '../../journeys/search';
import {tagById} from '../../journeys/tags';
import {ratingWithPosted} from '../../people/reviews';
import type {Site} from '../../world/model';

/** The parts of a request that the records depend on. */
export type RequestContext = Pick<ServiceRequest, 'state' | 'locale' | 'origin' | 'optionalUser'>;

export const toJourney = (journey: Journey, context: RequestContext): JourneyResponse => {
  const {state, locale, origin, optionalUser} = context;
  const {id, userId, stops, cover} = journey;
  const author = authorOf(state, journey);
  const route = routeOf(journey);
  const picture = routePictureOf(journey);
  return {
    id,
    name: journey.name,
    permalink: journey.links[0],
    isPublic: journey.isPublic,
    isDraft: journey.isDraft,
    isFeatured: journey.isFeatured ?? false,
    coverPhotoUrl: cover ? origin + cover.path : null,
    routePhotoUrl: picture ? origin + picture : null,
    routeOptions: journey.avoid,
    copiedFromJourney: journey.copiedFrom ?? null,
    copyCount: journey.copyCount,
    countries: countriesOf(journey).map(({country}) => inLocale(country, locale)!),
    tags: journey.tags.map((tag) => {
      const {identifier, names} = tagById(tag)!;
      return {id: tag, identifier, name: names[locale]};
    }),
    totalNights: nightsOf(stops),
    totalDistanceKm: route?.distanceKm ?? null,
    totalDurationMinutes: route?.durationMinutes ?? null,
    routeCoordinates: [],
    routeInfo: route ?? null,
    destinations: stops.map((_stop, index) => toDestination(journey, index, context)),
    stats: {reactions: countReactions(state, journey), totalFavorites: countHearts(state, journey)},
    author: {
      userId,
      displayName: author.username || null,
      profilePhotoUrl: author.picture ? origin + author.picture : null,
    },
    userReaction: reactionOf(state, optionalUser?.id, id)?.type ?? null,
    createdAt: journey.createdAt,
    modifiedAt: journey.modifiedAt,
  };
};

export const toDestination = (
  {stops, avoid}: Journey,
  index: number,
  context: RequestContext,
): DestinationResponse => {
  const stop = stops[index];
  const site = siteOf(stop);
  const {countryCode, ...visit} = toVisit(stop, context);
  return {
    ...visit,
    countryCode,
    order: index + 1,
    nights: stop.nights,
    activities: stop.activities.map((activity, n) => toActivity(stop, activity, n + 1, context)),
    locationDetails: site ? toDetails(site, context) : null,
    distanceFromPreviousDestinationInKm: index
      ? distanceBetween(stops[index - 1], stop, avoid)
      : null,
  };
};

export const toActivity = (
  stop: Stop,
  activity: Activity,
  order: number,
  context: RequestContext,
): ActivityResponse => {
  const {countryCode: _code, ...visit} = toVisit(activity, context);
  const {createdAt, modifiedAt} = activity;
  return {...visit, destinationId: stop.id, order, createdAt, modifiedAt};
};

const toVisit = (visit: Visit, {state, locale, origin, optionalUser}: RequestContext) => {
  const {id, title, description, sitecode, osmId, photos} = visit;
  const {city, region, country, countryCode} = placeNamesOf(visit);
  return {
    id,
    title,
    description: description ?? null,
    sitecode: sitecode ?? null,
    osmId: osmId ?? null,
    type: sitecode ? 'location' : osmId ? 'osmLocation' : 'geoLocation',
    geoLocation: pointOf(visit) ?? null,
    city: inLocale(city, locale) ?? null,
    region: inLocale(region, locale) ?? null,
    country: inLocale(country, locale) ?? null,
    cityTranslations: city ?? null,
    regionTranslations: region ?? null,
    countryTranslations: country ?? null,
    countryCode: countryCode ?? null,
    photos: photos.map((photo) => toPhoto(photo, origin)),
    reactions: countReactions(state, visit),
    userReaction: reactionOf(state, optionalUser?.id, id)?.type ?? null,
  } as const;
};

const toPhoto = ({id, path}: Photo, origin: string) => ({id, photoUrl: origin + path});

const distanceBetween = (before: Stop, stop: Stop, avoid: Journey['avoid']) => {
  const [from, to] = [pointOf(before), pointOf(stop)];
  const route = from && to && findRoute([from, to], avoid);
  return route ? Number(route.distanceKm.toFixed(1)) : null;
};

const toDetails = (site: Site, {state}: RequestContext): LocationDetailsResponse => ({
  isClaimed: site.hostId !== undefined,
  ...ratingWithPosted(state, site),
});
