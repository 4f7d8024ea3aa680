import {useStore} from 'react-redux';
import useSWRImmutable from 'swr/immutable';
import type {UpdateUserRequest} from '@/api/apiV2/types.gen';
import {useAccessToken} from '@/core/auth';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import type {RootState} from '@/core/store/draftReducer';
import {useIntl} from '@/i18n/IntlProvider';
import {changeProfile, fetchProfile} from './data/ownProfile';

/** The signed-in user's own profile. It is fetched once per token and shared by all components. */
export function useProfile() {
  const store = useStore<RootState>();
  const getState = () => store.getState();
  const {locale} = useIntl();
  const token = useAccessToken();
  const headers = {'Accept-Language': locale};

  const {
    data: profile,
    error,
    isLoading,
    mutate,
  } = useSWRImmutable(token ? ['/v1/me', true, token] : null, () =>
    fetchProfile(getState, headers),
  );
  return {
    /** Undefined until it has loaded. Null if the app is offline and has no stored copy. */
    profile,
    isLoading,
    error: error as Error | undefined,
    updateProfile: useStableCallback((body: UpdateUserRequest) =>
      changeProfile(getState, headers, body, (changed) => mutate(changed, {revalidate: false})),
    ),
    /** Clears the profile and fetches it again. */
    revalidateProfile: useStableCallback(async () => {
      await mutate(undefined, {revalidate: false});
      await mutate();
    }),
  };
}
