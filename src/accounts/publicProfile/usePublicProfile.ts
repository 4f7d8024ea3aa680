import useSWR from 'swr';
import {unwrapResponse, isNotFound} from '@/api/unwrapResponse';
import {getV1UsersByUsername} from '@/api/apiV2';
import {toPathSegment} from '@/core/toPathSegment';

/**
 * The public profile of a user. Null: there is no such user. Without a username, nothing is loaded.
 */
export function usePublicProfile(username: string | undefined) {
  const {data, isLoading, error, mutate} = useSWR(username || null, fetchPublicProfile, {
    // Each retry would replace the error notice with the loading skeleton.
    shouldRetryOnError: false,
    revalidateOnFocus: false,
  });
  return {data, isLoading, error: error as Error | undefined, retry: () => void mutate()};
}

async function fetchPublicProfile(username: string) {
  // The client encodes usernames, but can't encode "." and "..", which would change the path.
  if (!toPathSegment(username)) return null;
  try {
    return await unwrapResponse(
      getV1UsersByUsername({path: {username}}),
      'Error fetching public profile',
    );
  } catch (failure) {
    if (isNotFound(failure)) return null;
    throw failure;
  }
}
