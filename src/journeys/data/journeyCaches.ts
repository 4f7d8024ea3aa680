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

const RECORDS = [JOURNEY_CACHE_KEY, JOURNEY_PERMALINK_CACHE_KEY];
const LISTS = [JOURNEYS_CACHE_KEY, JOURNEYS_BY_IDS_CACHE_KEY];

type Key = readonly unknown[];
type ChangeHit = (hit: JourneyHit) => JourneyHit | undefined;

/** Reads and changes all cached journeys, in every language and list. */
export function useJourneyCaches() {
  const {cache, mutate} = useSWRConfig();
  return useMemo(() => createJourneyCaches(cache, mutate), [cache, mutate]);
}

function createJourneyCaches(cache: Cache, mutate: ScopedMutator) {
  const {findKeys, read, change, askAgain} = openFamilies(cache, mutate);

  const readJourney = (id: string) =>
    findKeys(RECORDS)
      .map((key) => read<JourneyResponse>(key).data)
      .find((journey) => journey?.id === id);

  const changeHits = (id: string, changeHit: ChangeHit) =>
    change<JourneySearchResponse>(LISTS, (answer) =>
      answer.journeys?.some((hit) => hit.id === id)
        ? {
            ...answer,
            journeys: answer.journeys.flatMap((hit) =>
              hit.id === id ? (changeHit(hit) ?? []) : hit,
            ),
          }
        : answer,
    );

  const changeMyJourneys = (
    userId: string,
    changeMine: (mine: MyJourneysResponse) => MyJourneysResponse,
  ) =>
    change<MyJourneysResponse>([ME_JOURNEYS_CACHE_KEY], (mine, [, owner]) =>
      owner === userId ? changeMine(mine) : mine,
    );

  const askForLists = () => void askAgain([...LISTS, ME_JOURNEYS_CACHE_KEY]);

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
    changeJourney: (id: string, by: Change, changeHit?: ChangeHit) => {
      const before = readJourney(id) ?? {id};
      const news = differences(before, by(before));
      change<JourneyResponse>(RECORDS, (journey) => (journey.id === id ? by(journey) : journey));
      changeHits(id, changeHit ?? ((hit) => updateJourneyHit(hit, news)));
    },

    /** Screens that show the journey by its permalink keep it until they are closed. */
    removeJourney: (id: string) => {
      change<JourneyResponse>([JOURNEY_CACHE_KEY], (journey) =>
        journey.id === id ? undefined : journey,
      );
      changeHits(id, () => undefined);
      change<MyJourneysResponse>([ME_JOURNEYS_CACHE_KEY], (mine) =>
        mine.myJourneys?.includes(id)
          ? {...mine, myJourneys: mine.myJourneys.filter((one) => one !== id)}
          : mine,
      );
    },

    /** Adds a new journey to the user's own ones, and fetches the lists again. */
    welcomeJourney: (id: string | undefined, userId: string | undefined) => {
      if (id && userId) {
        changeMyJourneys(userId, (mine) => ({
          ...mine,
          myJourneys: [...(mine.myJourneys ?? []).filter((one) => one !== id), id],
        }));
      }
      askForLists();
    },

    // These fetch data again, for example after a request that got no response but may have worked.
    askForLists,
    askForAll: () => void askAgain([...RECORDS, ...LISTS, ME_JOURNEYS_CACHE_KEY]),
    askForMyJourneys: () => askAgain([ME_JOURNEYS_CACHE_KEY]),
  };
}

/**
 * Reads and changes all cache entries whose key starts with one of the given names. Data is never
 * passed as a promise, so changes take effect synchronously.
 */
const openFamilies = (cache: Cache, mutate: ScopedMutator) => {
  const findKeys = (families: readonly string[]) => {
    const found: Key[] = [];
    // SWR has no function that lists its keys, but it passes them to this filter.
    void mutate((key) => {
      if (isOf(families, key)) found.push(key);
      return false;
    });
    return found;
  };

  const read = <Data>(key: Key) =>
    (cache.get(unstable_serialize([...key])) ?? {}) as {data?: Data; isValidating?: boolean};

  /** If `by` returns undefined, the entry's data is removed. */
  const change = <Data>(
    families: readonly string[],
    by: (data: Data, key: Key) => Data | undefined,
  ) => {
    for (const key of findKeys(families)) {
      const {data, isValidating = false} = read<Data>(key);
      const changed = data && by(data, key);
      if (data ? changed === data : !isValidating) continue;
      // SWR ignores the response to a request that was sent before this change, because it may be
      // outdated. So the entry has to be fetched again.
      const revalidate = isValidating && !(data && !changed);
      void mutate(key, changed, {revalidate});
    }
  };

  const askAgain = (families: readonly string[]) => mutate((key) => isOf(families, key));

  return {findKeys, read, change, askAgain};
};

const isOf = (families: readonly string[], key: unknown): key is Key =>
  Array.isArray(key) && families.includes(key[0]);

const differences = (before: JourneyResponse, after: JourneyResponse): JourneyResponse =>
  Object.fromEntries(
    Object.entries(after).filter(([name, value]) => value !== before[name as keyof typeof before]),
  );
