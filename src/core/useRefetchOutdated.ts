import {unstable_serialize, useSWRConfig} from 'swr';
import {useStableCallback} from './hooks/useStableCallback';

/**
 * Returns a function for data that the traveller has changed on the server. It finds all outdated
 * entries of the request cache by their keys. Entries on screen are fetched again, and keep their
 * data until the response. The others are removed, so they are fetched when a screen needs them.
 */
export function useRefetchOutdated() {
  const {cache, mutate} = useSWRConfig();
  return useStableCallback(async (isOutdated: (key: readonly unknown[]) => boolean) => {
    const matches = (key: unknown): key is unknown[] => Array.isArray(key) && isOutdated(key);
    // Clears errors, so that screens show the loading state instead.
    void mutate(matches, (known: unknown) => known, {revalidate: false});
    // SWR only fetches what is on screen, and has set `isValidating` there when this returns.
    const responses = mutate(matches);
    const isOnScreen = (key: unknown[]) => cache.get(unstable_serialize(key))?.isValidating;
    void mutate((key) => matches(key) && !isOnScreen(key), undefined, {revalidate: false});
    await responses;
  });
}
