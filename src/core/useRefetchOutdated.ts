import {unstable_serialize, useSWRConfig} from 'swr';
import {useStableCallback} from './hooks/useStableCallback';

type IsOutdated = (key: readonly unknown[], data: unknown) => boolean;

/**
 * Returns a function for data that the traveller has changed on the server. It finds the outdated
 * entries of the request cache. Entries on screen are fetched again, and keep their data until the
 * response. The others are removed, so they are fetched when a screen needs them.
 */
export function useRefetchOutdated() {
  const {cache, mutate} = useSWRConfig();
  return useStableCallback(async (isOutdated: IsOutdated) => {
    const read = (key: unknown[]) => cache.get(unstable_serialize(key));
    const matches = (key: unknown): key is unknown[] =>
      Array.isArray(key) && isOutdated(key, read(key)?.data);
    // Removes errors, so that screens show the loading state instead.
    void mutate(matches, (known: unknown) => known, {revalidate: false});
    // SWR only fetches what is on screen, and has set `isValidating` there when this returns.
    const responses = mutate(matches);
    void mutate((key) => matches(key) && !read(key)?.isValidating, undefined, {revalidate: false});
    await responses;
  });
}
