import {NetworkMode} from '@/core/network/networkSlice';
import type {FilterSet} from '@/search/filters';
import {getSearchDriver} from '@/search/getSearchDriver';

export type Answer = {
  count: number;
  milliseconds: number;
  /** The names of sites that the other driver doesn't find. */
  alone: string[];
};

/** Searches these countries online and then offline, and compares the results. */
export const compareDrivers = async (filters: FilterSet, countryIds: readonly number[]) => {
  const countries = countryIds.map((id) => `country-${id}`);
  const set = [...filters, {field: 'type', value: 'poi'}, {field: 'parents', value: countries}];
  const online = await ask(NetworkMode.ONLINE, set);
  const offline = await ask(NetworkMode.OFFLINE, set);
  return {online: toAnswer(online, offline), offline: toAnswer(offline, online)};
};

const ask = async (mode: NetworkMode, filters: FilterSet) => {
  const start = performance.now();
  const options = {fields: ['id', 'title']};
  const page = {from: 0, size: 10_000};
  const {items} = await getSearchDriver(mode).fetchSuggestions(filters, options, page);
  return {items, milliseconds: performance.now() - start};
};
type Found = Awaited<ReturnType<typeof ask>>;

const toAnswer = ({items, milliseconds}: Found, other: Found): Answer => {
  const known = new Set(other.items.map(({id}) => id));
  const alone = items.filter(({id}) => !known.has(id)).map(({id, title}) => title ?? id);
  return {count: items.length, milliseconds, alone};
};
