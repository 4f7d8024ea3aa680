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

/** What the app knows of journeys, in all languages, and how an answer changes it. */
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

    /** In every entry that holds the journey. Lists get what they show of it, or what `changeHit` makes of it. */
    changeJourney: (id: string, by: Change, changeHit?: ChangeHit) => {
      const before = readJourney(id) ?? {id};
      const news = differences(before, by(before));
      change<JourneyResponse>(RECORDS, (journey) => (journey.id === id ? by(journey) : journey));
      changeHits(id, changeHit ?? ((hit) => updateJourneyHit(hit, news)));
    },

    /** Who reads it by its link keeps it until they leave. */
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

    /** A journey is new: it is the user's own from now on, and the lists are asked for anew. */
    welcomeJourney: (id: string | undefined, userId: string | undefined) => {
      if (id && userId) {
        changeMyJourneys(userId, (mine) => ({
          ...mine,
          myJourneys: [...(mine.myJourneys ?? []).filter((one) => one !== id), id],
        }));
      }
      askForLists();
    },

    // After a request without an answer: what it was to change may be changed all the same.
    askForLists,
    askForAll: () => void askAgain([...RECORDS, ...LISTS, ME_JOURNEYS_CACHE_KEY]),
    askForMyJourneys: () => askAgain([ME_JOURNEYS_CACHE_KEY]),
  };
}

/** Families of keys, with plain functions in place of promises: changes take effect at once. */
const openFamilies = (cache: Cache, mutate: ScopedMutator) => {
  const findKeys = (families: readonly string[]) => {
    const found: Key[] = [];
    // The request cache tells its keys to nobody else.
    void mutate((key) => {
      if (isOf(families, key)) found.push(key);
      return false;
    });
    return found;
  };

  const read = <Data>(key: Key) =>
    (cache.get(unstable_serialize([...key])) ?? {}) as {data?: Data; isValidating?: boolean};

  /** Nothing in place of the data takes it away. */
  const change = <Data>(
    families: readonly string[],
    by: (data: Data, key: Key) => Data | undefined,
  ) => {
    for (const key of findKeys(families)) {
      const {data, isValidating = false} = read<Data>(key);
      const changed = data && by(data, key);
      if (data ? changed === data : !isValidating) continue;
      // What was asked before the change may be answered without it, and the cache drops that: it has to ask again.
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
