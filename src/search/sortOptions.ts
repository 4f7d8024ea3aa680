import type {SORT_ORDER} from '@/core/constants';
import type {MessageId} from '@/i18n/messageIds';

export const SORT_TYPES = {
  DISTANCE: 'DISTANCE',
  RELEVANCE: 'RELEVANCE',
  PRICE: 'PRICE',
  RATING: 'RATING',
  CREATED: 'CREATED',
} as const;
export type SortType = keyof typeof SORT_TYPES;

type SortValue = {
  sortBy: Lowercase<SortType>;
  sortOrder: (typeof SORT_ORDER)[keyof typeof SORT_ORDER];
};
export type SortOption = {type: SortType; label: MessageId; value: SortValue};

export const sortOptions: readonly SortOption[] = [
  {type: 'DISTANCE', label: 'poi.sort.distance', value: {sortBy: 'distance', sortOrder: 'asc'}},
  {type: 'RELEVANCE', label: 'poi.sort.relevance', value: {sortBy: 'relevance', sortOrder: 'desc'}},
  {type: 'PRICE', label: 'poi.sort.price', value: {sortBy: 'price', sortOrder: 'asc'}},
  {type: 'RATING', label: 'poi.sort.rating', value: {sortBy: 'rating', sortOrder: 'desc'}},
  {type: 'CREATED', label: 'poi.sort.created', value: {sortBy: 'created', sortOrder: 'desc'}},
];

/** The phone doesn't know which sites are new. */
export const offlineSortOptions = sortOptions.filter(({type}) => type !== 'CREATED');

const SORT_ORDER_WEB: readonly SortType[] = ['RELEVANCE', 'PRICE', 'RATING'];

const flatOptions = [...SORT_ORDER_WEB, SORT_TYPES.CREATED].flatMap((type) =>
  sortOptions.filter((option) => option.type === type).map(({label, value}) => ({label, ...value})),
);

/**
 * @unused so far: screens use `sortOptions`. With `isFlat`, the values are in the option itself,
 * and sorting by distance is left out.
 */
export function useSortOptions(isFlat: true): typeof flatOptions;
export function useSortOptions(isFlat?: false): typeof sortOptions;
export function useSortOptions(isFlat?: boolean) {
  return isFlat ? flatOptions : sortOptions;
}
