import {useHasIdToken} from './useAuth';
import {useIsLoadingWithTimeout} from './useIsLoadingWithTimeout';

/**
 * For requests that need a token. After a browser reload, their screen mounts before the token is
 * there. If it never comes, this becomes false, so that the request shows its error.
 */
export const useIsTokenLoading = () => useIsLoadingWithTimeout(!useHasIdToken());
