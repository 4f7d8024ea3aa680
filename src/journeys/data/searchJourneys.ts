import {unwrapResponse} from '@/api/unwrapResponse';
import {getSearch} from '@/api/journeysSearch';
import type {Locale} from '@/core/configs/configsSlice';
import type {JourneysQuery} from './journeysQuery';

/** Ids in one request. With more, the URL gets too long for servers. */
const MAX_IDS = 300;

export async function searchJourneys(query: JourneysQuery, locale: Locale) {
  const ids = query.journeyIds?.split(',') ?? [];
  const idBatches = Array.from({length: Math.ceil(ids.length / MAX_IDS) || 1}, (_, index) =>
    ids.slice(index * MAX_IDS, (index + 1) * MAX_IDS).join(','),
  );
  const [first, ...others] = await Promise.all(
    idBatches.map((journeyIds) =>
      unwrapResponse(
        getSearch({
          query: ids.length ? {...query, journeyIds} : query,
          headers: {'Accept-Language': locale},
        }),
      ),
    ),
  );
  if (!others.length) return first;
  const responses = [first, ...others];
  const journeys = responses.flatMap((response) => response.journeys);
  return {
    total: responses.reduce((sum, {total}) => sum + total, 0),
    journeys:
      query.sortBy === 'newest'
        ? [...journeys].sort((one, other) => other.createdAt.localeCompare(one.createdAt))
        : journeys,
    topCountries: [...new Set(responses.flatMap(({topCountries = []}) => topCountries))],
  };
}
