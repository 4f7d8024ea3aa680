import useSWRImmutable from 'swr/immutable';
import {answerOf} from '@/api/answerOf';
import {getSearchResultsList} from '@/api/search';
import {useShowMicroCampings} from '@/core/remoteFlags';
import {useSearchHeaders} from '@/search/useSearchHeaders';

/** The search service returns at most this many locations per request. */
const CHUNK = 100;

/** The records of these locations, in no particular order. Cached until the app restarts. */
export function useSearchBySitecodes(siteCodes?: readonly string[]) {
  const headers = useSearchHeaders();
  const showsMicroCampings = useShowMicroCampings();
  const {data, isLoading, error} = useSWRImmutable(
    siteCodes?.length ? (['sitecodes', showsMicroCampings, siteCodes] as const) : null,
    async ([, , wanted]) => {
      const pages = await Promise.all(
        chunksOf(wanted.map(Number)).map((sitecodes) => fetchLocations(sitecodes, headers)),
      );
      return pages.flat();
    },
  );
  return {results: data, isLoading, error: error as Error | undefined};
}

const chunksOf = (sitecodes: readonly number[]) =>
  Array.from({length: Math.ceil(sitecodes.length / CHUNK)}, (_, index) =>
    sitecodes.slice(index * CHUNK, (index + 1) * CHUNK),
  );

async function fetchLocations(sitecodes: number[], headers: ReturnType<typeof useSearchHeaders>) {
  const request = getSearchResultsList({query: {sitecodes, limit: CHUNK}, headers});
  return (await answerOf(request, 'Error fetching list results by sitecode')).items ?? [];
}
