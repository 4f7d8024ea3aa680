import {openDatabaseAsync} from 'expo-sqlite';
import {NetworkMode} from '@/core/network/networkSlice';
import {DB_NAME} from '@/offline/database';
import {deleteAllPackages} from '@/offline/packages';
import {storePackage} from '@/offline/storePackage';
import type {FilterSet} from '@/search/filters';
import {getSearchDriver} from '@/search/getSearchDriver';
import {country, makeSites} from './sites';

export const store = async (sites: number) => {
  await deleteAllPackages();
  await storePackage(country, {places: [], pois: makeSites(sites)});
};

/** Each search as filters of the app, and as SQL that returns the same rows. */
const searches = {
  region: {
    filters: [{field: 'boundingBox', value: {north: 48, west: 2, south: 45, east: 6}}],
    where: 'latitude BETWEEN 45 AND 48 AND longitude BETWEEN 2 AND 6 LIMIT 10000',
  },
  name: {
    filters: [{field: 'name', value: 'quiet farm'}],
    where: `title LIKE '%quiet farm%' OR site_code LIKE '%quiet farm%' ORDER BY INSTR(LOWER(title), 'quiet farm') LIMIT 100`,
  },
  filters: {
    filters: [
      {field: 'filters.poiType', value: 'camping'},
      {field: 'filters.properties', property: 'amenity.water', value: true},
      {field: 'filters.rating', value: 3.5},
      {field: 'filters.price', value: '0-15'},
    ],
    where: `poi_type = 'camping' AND properties LIKE '%"amenity.water"%' AND rating >= 3.5
      AND EXISTS (SELECT 1 FROM Prices WHERE suggestion_id = Suggestions.id AND price <= 15)
      LIMIT 10000`,
  },
} satisfies Record<string, {filters: FilterSet; where: string}>;

/** Returns the times of many searches in ms, alternating between the app and bare SQL. */
export const search = async (kind: keyof typeof searches) => {
  const {filters, where} = searches[kind];
  const database = await openDatabaseAsync(DB_NAME);
  const times = {app: [] as number[], bare: [] as number[]};
  for (let round = 0; round < ROUNDS; round++) {
    const app = await time(async () => {
      const {items} = await getSearchDriver(NetworkMode.OFFLINE).fetchSuggestions(filters);
      return items.length;
    });
    const bare = await time(async () => {
      const sql = `SELECT *, (${PRICES}) FROM Suggestions WHERE ${where}`;
      return (await database.getAllAsync(sql)).length;
    });
    if (app.count !== bare.count) throw new Error(`${kind}: ${app.count} and ${bare.count} sites`);
    times.app.push(app.time);
    times.bare.push(bare.time);
  }
  return times;
};

const ROUNDS = 50;

const PRICES = `SELECT JSON_GROUP_ARRAY(JSON_OBJECT('price', price, 'currency', currency, 'dateFrom', date_from, 'dateTo', date_to))
  FROM Prices WHERE suggestion_id = Suggestions.id`;

const time = async (work: () => Promise<number>) => {
  const start = performance.now();
  const count = await work();
  return {count, time: performance.now() - start};
};
