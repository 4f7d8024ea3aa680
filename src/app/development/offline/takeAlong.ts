import {apiHttpClient} from '@/api/apiHttpClient';
import type {Poi} from '@/api/apiV1/types.gen';
import {get} from '@/core/configRegistry';
import type {Locale} from '@/core/configs/configsSlice';
import {NetworkMode} from '@/core/network/networkSlice';
import {formatElasticSearchId} from '@/locations/formatElasticSearchId';
import {storePackage} from '@/offline/storePackage';
import {getSearchDriver} from '@/search/getSearchDriver';
import type {FilterSet} from '@/search/filters';
import type {SearchItem} from '@/search/searchDriver';

export const fetchCountries = (locale: Locale) =>
  search([{field: 'type', value: 'country'}], locale);

/**
 * Stores places and sites of a country like its downloaded package does, but asks for each site by
 * itself, and leaves out pictures and map.
 */
export const takeAlong = async (
  country: SearchItem,
  locale: Locale,
  onProgress: (part: number) => void,
) => {
  const id = toNumber(country);
  const inside = {field: 'parents', value: country.id};
  const places = await search([inside, {field: 'type', value: ['region', 'city']}], locale);
  const sites = await search([inside, {field: 'type', value: 'poi'}], locale);
  const {top_left: west, bottom_right: east} = country.boundingBox!;
  const row = {
    id,
    lastUpdatedDate: new Date().toISOString(),
    name: country.title!,
    usedSpace: 0,
    tilesDir: `/tiles/${id}`,
    photosDir: `/photos/${id}`,
    boundingBox: [west.lon, east.lat, east.lon, west.lat, ''].join(),
  };
  async function* fetchSites() {
    for (let start = 0; start < sites.length; start += AT_ONCE) {
      yield await Promise.all(sites.slice(start, start + AT_ONCE).map(fetchSite));
      onProgress(Math.min(1, (start + AT_ONCE) / sites.length));
    }
  }
  const fetchSite = async (site: SearchItem) => {
    const request = {baseURL: get('API_URL'), params: {locale}};
    return (await apiHttpClient.get<Poi>(`/api/v1/pois/${toNumber(site)}`, request)).data;
  };
  await storePackage(row, {places: [[country, ...places].map(toPlace)], pois: fetchSites()});
};

const AT_ONCE = 100;

const search = async (filters: FilterSet, locale: Locale) => {
  const driver = getSearchDriver(NetworkMode.ONLINE);
  driver.setLocale(locale);
  return (await driver.fetchSuggestions(filters, {}, {from: 0, size: 10_000})).items;
};

const toNumber = ({id}: SearchItem) => Number(formatElasticSearchId(id));

const toPlace = (item: SearchItem) => {
  const type = item.type as keyof typeof LEVELS;
  const {title: name, subtitle, location} = item;
  return {id: toNumber(item), type, level: LEVELS[type], name, subtitle, location};
};
const LEVELS = {country: 100, region: 201, city: 300} as const;
