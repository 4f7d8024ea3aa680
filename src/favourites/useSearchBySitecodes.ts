import useSWRImmutable from 'swr/immutable';
import {answerOf} from '@/api/answerOf';
import {getSearchResultsList} from '@/api/search';
import {useShowMicroCampings} from '@/core/remoteFlags';
import {useSearchHeaders} from '@/search/useSearchHeaders';

/** So many at most are answered at once. */
const CHUNK = 100;

/** The records of these locations, in no particular order. What was found stays for as long as the app runs. */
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
