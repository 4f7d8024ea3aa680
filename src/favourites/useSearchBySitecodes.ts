import useSWRImmutable from 'swr/immutable';
import {unwrapResponse} from '@/api/unwrapResponse';
import {getSearchResultsList} from '@/api/search';
import {useSearchHeaders} from '@/search/useSearchHeaders';

/** The search service returns at most this many locations per request. */
const CHUNK_SIZE = 100;

/** The records of these locations, in no particular order. Cached until the app restarts. */
export function useSearchBySitecodes(siteCodes?: readonly string[]) {
  const headers = useSearchHeaders();
  const {data, isLoading, error, mutate} = useSWRImmutable(
    siteCodes?.length ? (['sitecodes', siteCodes, headers] as const) : null,
    async ([, requestedCodes, requestHeaders]) => {
      const pages = await Promise.all(
        splitIntoChunks(requestedCodes.map(Number)).map((sitecodes) =>
          fetchLocations(sitecodes, requestHeaders),
        ),
      );
      return pages.flat();
    },
  );
  return {
    results: data,
    isLoading,
    error: error as Error | undefined,
    retry: () => void mutate(undefined),
  };
}

const splitIntoChunks = (sitecodes: readonly number[]) =>
  Array.from({length: Math.ceil(sitecodes.length / CHUNK_SIZE)}, (_, index) =>
    sitecodes.slice(index * CHUNK_SIZE, (index + 1) * CHUNK_SIZE),
  );

async function fetchLocations(sitecodes: number[], headers: ReturnType<typeof useSearchHeaders>) {
  const request = getSearchResultsList({query: {sitecodes, limit: CHUNK_SIZE}, headers});
  return (await unwrapResponse(request, 'Error fetching list results by sitecode')).items ?? [];
}
