import type {PlaceSuggestion, PoiSuggestion} from '@/api/search/types.gen';
import type {Locale, Place, Site} from '../world/model';
import {world} from '../world/world';
import {allNames, pathOf, permalinkOf, placeWithParents, subtitleOf} from './names';
import {toCorners} from './places';
import {idOf} from './records';

export const toSiteSuggestion = (site: Site, locale: Locale): PoiSuggestion => ({
  id: idOf(site),
  osmId: null,
  title: site.name,
  subtitle: subtitleOf(site, locale),
  location: {lat: site.lat, lon: site.lon},
  permalink: permalinkOf(site, locale),
  sitecode: site.sitecode,
  type: site.type,
});

export const toPlaceSuggestion = (place: Place, locale: Locale): PlaceSuggestion => {
  const name = place.names[locale];
  return {
    ...describePlaces(place, locale),
    id: `osm-${place.id}`,
    osmId: place.id,
    name,
    altNames: allNames(place).filter((other) => other !== name),
    permalink: pathOf(place, locale),
    location: {lat: place.lat, lon: place.lon},
    // Without a box, the app searches around the centre, because most sites lie outside of cities.
    boundingBox: place.type === 'city' ? null : toCorners(place.box),
    type: place.type,
  };
};

/** A site as a feature of OpenStreetMap, where it has another id. */
export const toFeatureSuggestion = (site: Site, locale: Locale): PlaceSuggestion => {
  const {city, state, ...places} = describePlaces(world.placeById(site.cityId)!, locale);
  const osmId = FIRST_FEATURE + site.id;
  return {
    ...places,
    city,
    state,
    id: `osm-${osmId}`,
    osmId,
    name: site.name,
    subtitle: [city, state].join(', '),
    location: {lat: site.lat, lon: site.lon},
    boundingBox: null,
    type: features[site.type],
  };
};
const FIRST_FEATURE = 1_000_000_000;
const features: Record<Site['type'], string> = {
  camping: 'camp_site',
  microcamping: 'camp_site',
  camperplace: 'caravan_site',
  serviceplace: 'sanitary_dump_station',
};

const describePlaces = (place: Place, locale: Locale) => {
  const nameOf = (type: Place['type']) =>
    placeWithParents(place).find((each) => each.type === type)?.names[locale];
  return {
    city: nameOf('city'),
    state: nameOf('region'),
    subtitle: place.type === 'city' ? nameOf('region') : undefined,
    country: nameOf('country'),
    countryCode: place.countryCode,
  };
};
