import {useMemo} from 'react';
import {unstable_serialize, useSWRConfig, type Cache, type ScopedMutator} from 'swr';
import type {JourneyResponse, MyJourneysResponse} from '@/api/apiV2/types.gen';
import type {JourneyHit, JourneySearchResponse} from '@/api/journeysSearch/types.gen';
import {
  JOURNEY_CACHE_KEY,
  JOURNEY_PERMALINK_CACHE_KEY,
  JOURNEYS_BY_IDS_CACHE_KEY,
  JOURNEYS_CACHE_KEY,
  ME_JOURNEYS_CACHE_KEY,
} from './cacheKeys';
import type {Change} from './changes';
import {updateJourneyHit} from './updateJourneyHit';

const RECORD_KEYS = [JOURNEY_CACHE_KEY, JOURNEY_PERMALINK_CACHE_KEY];
const LIST_KEYS = [JOURNEYS_CACHE_KEY, JOURNEYS_BY_IDS_CACHE_KEY];

type Key = readonly unknown[];
type ChangeHit = (hit: JourneyHit) => JourneyHit | undefined;

/** Reads and changes all cached journeys, in every language and list. */
export function useJourneyCaches() {
  const {cache, mutate} = useSWRConfig();
  return useMemo(() => createJourneyCaches(cache, mutate), [cache, mutate]);
}

function createJourneyCaches(cache: Cache, mutate: ScopedMutator) {
  const {findKeys, read, updateEntries, refetch} = createCacheAccess(cache, mutate);

  const readJourney = (id: string) =>
    findKeys(RECORD_KEYS)
      .map((key) => read<JourneyResponse>(key).data)
      .find((journey) => journey?.id === id);

  const changeHits = (id: string, changeHit: ChangeHit) =>
    updateEntries<JourneySearchResponse>(LIST_KEYS, (response) =>
      response.journeys?.some((hit) => hit.id === id)
        ? {
            ...response,
            journeys: response.journeys.flatMap((hit) =>
              hit.id === id ? (changeHit(hit) ?? []) : hit,
            ),
          }
        : response,
    );

  const changeMyJourneys = (
    userId: string,
    change: (meJourneys: MyJourneysResponse) => MyJourneysResponse,
  ) =>
    updateEntries<MyJourneysResponse>([ME_JOURNEYS_CACHE_KEY], (meJourneys, [, owner]) =>
      owner === userId ? change(meJourneys) : meJourneys,
    );

  const refetchLists = () => void refetch([...LIST_KEYS, ME_JOURNEYS_CACHE_KEY]);

  return {
    readJourney,
    readMyJourneys: (userId: string) =>
      read<MyJourneysResponse>([ME_JOURNEYS_CACHE_KEY, userId]).data ?? {},
    changeHits,
    changeMyJourneys,

    /**
     * Changes the journey in every cache entry. Its hits in lists get the changed fields, or the
     * result of `changeHit`.
     */
    changeJourney: (id: string, change: Change, changeHit?: ChangeHit) => {
      const before = readJourney(id) ?? {id};
      const changedFields = findChangedFields(before, change(before));
      updateEntries<JourneyResponse>(RECORD_KEYS, (journey) =>
        journey.id === id ? change(journey) : journey,
      );
      changeHits(id, changeHit ?? ((hit) => updateJourneyHit(hit, changedFields)));
    },

    /** Screens that show the journey by its permalink keep it until they are closed. */
    removeJourney: (id: string) => {
      updateEntries<JourneyResponse>([JOURNEY_CACHE_KEY], (journey) =>
        journey.id === id ? undefined : journey,
      );
      changeHits(id, () => undefined);
      updateEntries<MyJourneysResponse>([ME_JOURNEYS_CACHE_KEY], (meJourneys) =>
        meJourneys.myJourneys?.includes(id)
          ? {
              ...meJourneys,
              myJourneys: meJourneys.myJourneys.filter((journeyId) => journeyId !== id),
            }
          : meJourneys,
      );
    },

    /** Adds a new journey to the user's own ones, and fetches the lists again. */
    addNewJourney: (id: string | undefined, userId: string | undefined) => {
      if (id && userId) {
        changeMyJourneys(userId, (meJourneys) => ({
          ...meJourneys,
          myJourneys: [
            ...(meJourneys.myJourneys ?? []).filter((journeyId) => journeyId !== id),
            id,
          ],
        }));
      }
      refetchLists();
    },

    // These fetch data again, for example after a request that got no response but may have worked.
    refetchLists,
    refetchAll: () => void refetch([...RECORD_KEYS, ...LIST_KEYS, ME_JOURNEYS_CACHE_KEY]),
    refetchMyJourneys: () => refetch([ME_JOURNEYS_CACHE_KEY]),
  };
}

/**
 * Reads and changes all cache entries whose key starts with one of the given names. Data is never
 * passed as a promise, so changes take effect synchronously.
 */
const createCacheAccess = (cache: Cache, mutate: ScopedMutator) => {
  const findKeys = (keyNames: readonly string[]) => {
    const found: Key[] = [];
    // SWR has no function that lists its keys, but it passes them to this filter.
    void mutate((key) => {
      if (hasKeyName(keyNames, key)) found.push(key);
      return false;
    });
    return found;
  };

  const read = <Data>(key: Key) =>
    (cache.get(unstable_serialize([...key])) ?? {}) as {data?: Data; isValidating?: boolean};

  /** If `change` returns undefined, the entry's data is removed. */
  const updateEntries = <Data>(
    keyNames: readonly string[],
    change: (data: Data, key: Key) => Data | undefined,
  ) => {
    for (const key of findKeys(keyNames)) {
      const {data, isValidating = false} = read<Data>(key);
      const changed = data && change(data, key);
      if (data ? changed === data : !isValidating) continue;
      // SWR ignores the response to a request that was sent before this change, because it may be
      // outdated. So the entry has to be fetched again.
      const revalidate = isValidating && !(data && !changed);
      void mutate(key, changed, {revalidate});
    }
  };

  const refetch = (keyNames: readonly string[]) => mutate((key) => hasKeyName(keyNames, key));

  return {findKeys, read, updateEntries, refetch};
};

const hasKeyName = (keyNames: readonly string[], key: unknown): key is Key =>
  Array.isArray(key) && keyNames.includes(key[0]);

const findChangedFields = (before: JourneyResponse, after: JourneyResponse): JourneyResponse =>
  Object.fromEntries(
    Object.entries(after).filter(([name, value]) => value !== before[name as keyof typeof before]),
  );
