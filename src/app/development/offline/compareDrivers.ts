import {NetworkMode} from '@/core/network/networkSlice';
import type {FilterSet} from '@/search/filters';
import {getSearchDriver} from '@/search/getSearchDriver';

export type DriverResult = {
  count: number;
  milliseconds: number;
  /** The names of sites that the other driver doesn't find. */
  missingInOther: string[];
};

/** Searches these countries online and then offline, and compares the results. */
export const compareDrivers = async (filters: FilterSet, countryIds: readonly number[]) => {
  const countries = countryIds.map((id) => `country-${id}`);
  const set = [...filters, {field: 'type', value: 'poi'}, {field: 'parents', value: countries}];
  const online = await search(NetworkMode.ONLINE, set);
  const offline = await search(NetworkMode.OFFLINE, set);
  return {online: toDriverResult(online, offline), offline: toDriverResult(offline, online)};
};

const search = async (mode: NetworkMode, filters: FilterSet) => {
  const start = performance.now();
  const options = {fields: ['id', 'title']};
  const page = {from: 0, size: 10_000};
  const {items} = await getSearchDriver(mode).fetchSuggestions(filters, options, page);
  return {items, milliseconds: performance.now() - start};
};
type SearchResult = Awaited<ReturnType<typeof search>>;

const toDriverResult = ({items, milliseconds}: SearchResult, other: SearchResult): DriverResult => {
  const known = new Set(other.items.map(({id}) => id));
  const missingInOther = items.filter(({id}) => !known.has(id)).map(({id, title}) => title ?? id);
  return {count: items.length, milliseconds, missingInOther};
};
