import type {Sort} from '@/api/elastic/types.gen';
import {distanceBetween} from '../search/geo';
import type {Point} from '../world/model';
import type {Document} from './documents';

export type Hit = {document: Document; score: number};

/** Returns a new list. Each order only decides where the previous ones are equal. */
export const sortHits = (hits: readonly Hit[], orders: readonly Sort[] = []) => {
  const sorts = orders.map((order) => {
    const [[field, options]] = Object.entries(order);
    return {sortValue: toSortValue(field, order), direction: options.order === 'asc' ? 1 : -1};
  });
  return hits
    .map((hit) => ({hit, sortValues: sorts.map(({sortValue}) => sortValue(hit))}))
    .sort((a, b) => {
      for (const [i, {direction}] of sorts.entries()) {
        const order = compare(a.sortValues[i], b.sortValues[i], direction);
        if (order) return order;
      }
      return 0;
    })
    .map(({hit}) => hit);
};

const toSortValue = (field: string, order: Sort): ((hit: Hit) => number | undefined) => {
  if (field === '_score') return ({score}) => score;
  const point = order._geo_distance?.location;
  if (point) return ({document}) => distanceBetween(point, document('location') as Point);
  if (order['filters.prices.price']) return ({document}) => lowestPrice(document);
  return ({document}) => (document(field) as number | null) ?? undefined;
};

const lowestPrice = (document: Document) => {
  const periods = (document('filters.prices') ?? []) as {price?: number}[];
  const prices = periods.flatMap(({price}) => price ?? []);
  return prices.length ? Math.min(...prices) : undefined;
};

/** Hits without a value come last in both directions. */
const compare = (a: number | undefined, b: number | undefined, direction: number) => {
  if (a === undefined || b === undefined) return Number(a === undefined) - Number(b === undefined);
  return direction * (a - b);
};
