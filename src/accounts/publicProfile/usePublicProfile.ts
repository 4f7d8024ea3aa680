import useSWR from 'swr';
import {answerOf, ServiceError} from '@/api/answerOf';
import {getV1UsersByUsername} from '@/api/apiV2';
import {toPathSegment} from '@/core/toPathSegment';

/**
 * What everybody may see of a user, or null if nobody has this name. Without a name there is nothing to
 * load.
 */
export function usePublicProfile(username: string | undefined) {
  const {data, isLoading, error, mutate} = useSWR(username || null, fetchPublicProfile, {
    // Each new try would put the outline of a profile in place of the notice.
    shouldRetryOnError: false,
    revalidateOnFocus: false,
  });
  return {data, isLoading, error: error as Error | undefined, retry: () => void mutate()};
}

async function fetchPublicProfile(username: string) {
  // The client encodes names itself, but has no way to write those that lead elsewhere.
  if (!toPathSegment(username)) return null;
  try {
    return await answerOf(
      getV1UsersByUsername({path: {username}}),
      'Error fetching public profile',
    );
  } catch (failure) {
    if (failure instanceof ServiceError && failure.status === 404) return null;
    throw failure;
  }
}
