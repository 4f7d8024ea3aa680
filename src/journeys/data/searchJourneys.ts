import {answerOf} from '@/api/answerOf';
import {getSearch} from '@/api/journeysSearch';
import type {Locale} from '@/core/configs/configsSlice';
import type {JourneysQuery} from './journeysQuery';

/** Ids in one request. With more, the URL gets too long for servers. */
const MOST_IDS = 300;

export async function searchJourneys(query: JourneysQuery, locale: Locale) {
  const ids = query.journeyIds?.split(',') ?? [];
  const parts = Array.from({length: Math.ceil(ids.length / MOST_IDS) || 1}, (_, index) =>
    ids.slice(index * MOST_IDS, (index + 1) * MOST_IDS).join(','),
  );
  const [first, ...others] = await Promise.all(
    parts.map((journeyIds) =>
      answerOf(
        getSearch({
          query: ids.length ? {...query, journeyIds} : query,
          headers: {'Accept-Language': locale},
        }),
      ),
    ),
  );
  if (!others.length) return first;
  const answers = [first, ...others];
  const journeys = answers.flatMap((answer) => answer.journeys);
  return {
    total: answers.reduce((sum, {total}) => sum + total, 0),
    journeys:
      query.sortBy === 'newest'
        ? [...journeys].sort((one, other) => other.createdAt.localeCompare(one.createdAt))
        : journeys,
    topCountries: [...new Set(answers.flatMap(({topCountries = []}) => topCountries))],
  };
}
