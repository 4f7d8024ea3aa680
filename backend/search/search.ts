import type * as operations from '@/api/search';
import {siteById, siteBySitecode} from '../apiV1/lookUp';
import {serve} from '../contract/serve';
import type {Handlers} from '../contract/handlers';
import {refuse} from '../contract/refuse';
import {world} from '../world/world';
import {clusterSites} from './clusters';
import {matches} from './filters';
import {distanceBetween} from './geo';
import {listSites} from './list';
import {findAddress, findDestination, namePlacesAt} from './places';
import {readBox, readFilters, readPoint} from './query';
import {toCard, toPreview} from './records';
import {dayOfYear} from './seasons';
import {suggest} from './suggestions';

const handlers: Handlers<typeof operations> = {
  getSearchResultsMap({query, headers}) {
    const filters = readFilters(query);
    const sites = visibleSites(headers).filter((site) => matches(site, filters));
    return [200, clusterSites(sites, readBox(query)!)];
  },

  getSearchResultsList: ({query, headers, locale, origin}) => [
    200,
    listSites(visibleSites(headers), query, {locale, origin, day: today()}),
  ],

  getSearchResultsPreview({query, locale, origin}) {
    const point = readPoint(query.lat, query.lon);
    if (point) return [200, namePlacesAt(point, locale) ?? refuse(404, 404, 'Nothing but sea')];
    const site = query.sitecode
      ? siteBySitecode(query.sitecode)
      : siteById(query.poi_id?.replace('poi-', '') ?? '');
    return [200, toPreview(site, {locale, origin, day: today()})];
  },

  getSearchNearby({query, headers, locale, origin}) {
    const near = visibleSites(headers)
      .filter(({sitecode}) => sitecode !== query.excludedSitecode)
      .map((site) => ({site, distance: distanceBetween(query, site)}))
      .filter(({distance}) => distance < MAX_NEARBY_DISTANCE)
      .sort((a, b) => a.distance - b.distance)
      .slice(0, MAX_NEARBY_SITES);
    const context = {locale, origin, day: today(), from: query};
    return [200, near.map(({site}) => toCard(site, context))];
  },

  getSearchSuggestions({query, headers, locale}) {
    const {query: text, includePois = true, includeOsmTypes, lat, lon} = query;
    const sitesAs = includePois ? 'sites' : includeOsmTypes ? 'features' : undefined;
    const sites = visibleSites(headers);
    return [200, suggest({text, locale, sites, sitesAs, near: readPoint(lat, lon)})];
  },

  getSearchDestination: ({query, locale}) => [
    200,
    findDestination(query.slug, locale) ?? refuse(404, 404, 'There is no such place'),
  ],

  getSearchAddressGeocode: ({query, locale}) => [
    200,
    findAddress({lat: query.lat, lon: query.lng}, locale),
  ],
};

export const search = serve<typeof operations>('contract/search.yaml', handlers);

/** Only apps that send this feature flag get micro campsites. */
const visibleSites = (headers: Record<string, string>) =>
  headers['x-feature-flags']?.includes('microcamping')
    ? world.sites
    : world.sites.filter(({type}) => type !== 'microcamping');

const today = () => dayOfYear(new Date());

/** In metres. */
const MAX_NEARBY_DISTANCE = 50_000;
const MAX_NEARBY_SITES = 10;
