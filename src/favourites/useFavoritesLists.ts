import {useMemo} from 'react';
import type {LocationDetailed} from '@/api/search/types.gen';
import {useFavorites} from '@/locations/favourites/useFavorites';
import {useListOperations} from './data/useListOperations';
import {useSearchBySitecodes} from './useSearchBySitecodes';

/** The locations of one of the traveller's lists, and the functions that change lists. */
export function useFavoritesLists(listId?: string) {
  const lists = useFavorites();
  const list = lists.favorites?.find(({id}) => id === listId);
  const {results, isLoading, error, retry} = useSearchBySitecodes(list?.siteCodes);
  const locations = useMemo(
    () => sortNewestFirst(results, list?.siteCodes),
    [results, list?.siteCodes],
  );
  return {
    isLoading,
    error,
    /** Newest first. Empty until they have loaded. */
    locations,
    /** Loads the locations again after an error. */
    retry,
    ...useListOperations(list, lists),
  };
}

/** `siteCodes` are in the order in which the locations were added. */
function sortNewestFirst(locations: readonly LocationDetailed[] = [], siteCodes: string[] = []) {
  const positions = new Map(siteCodes.map((siteCode, index) => [Number(siteCode), index]));
  const positionOf = ({sitecode}: LocationDetailed) => positions.get(Number(sitecode)) ?? 0;
  return [...locations].sort((a, b) => positionOf(b) - positionOf(a));
}
