import useSWR from 'swr';
import {getV1UsersByUsername} from '@/api/apiV2';
import {toPathSegment} from '@/core/toPathSegment';

/** What everybody may see of a user. Without a name there is nothing to load. */
export function usePublicProfile(username: string | undefined) {
  const {data, isLoading, error} = useSWR(username || null, fetchPublicProfile, {
    // Each new try would put the outline of a profile in place of the notice that there is none.
    shouldRetryOnError: false,
    revalidateOnFocus: false,
  });
  return {data, isLoading, error: error as Error | undefined};
}

async function fetchPublicProfile(username: string) {
  // The client encodes names itself, but has no way to write those that lead elsewhere.
  const {data, error} = toPathSegment(username)
    ? await getV1UsersByUsername({path: {username}})
    : {error: true};
  if (error) throw new Error('Error fetching public profile');
  return data;
}
