import {useEffect, useState} from 'react';
import {getTokenResult, useAccessToken} from '@/core/auth';
import {useSelector} from '@/core/store/hooks';
import {loadAuth} from '@/platform/auth';
import {isOwnPage, withToken, type PageHeaders} from './pageRules';

/**
 * The headers of a page request. Undefined while one of our own pages has to wait for the user's
 * token. A renewed token of the same user doesn't change them: new headers would reload the page,
 * and what was typed into it would be lost.
 */
export function usePageHeaders(url: string, headers: PageHeaders) {
  const userId = useSelector((state) => getTokenResult(state)?.claims.sub);
  const recipient = isOwnPage(url) ? userId : undefined;
  const session = useSession(recipient);
  const isLoading = session?.userId !== recipient;
  return isLoading ? undefined : withToken(url, headers, session?.token);
}

/**
 * Fetches a valid token for this user: the token in the store may have expired while the phone was
 * asleep. If that fails, it tries again as soon as the store gets another token.
 */
function useSession(userId: string | undefined) {
  const storedToken = useAccessToken();
  const [session, setSession] = useState<{userId: string; token?: string}>();
  const hasToken = session?.userId === userId && !!session?.token;
  useEffect(() => {
    if (!userId || hasToken) return undefined;
    let isOutdated = false;
    const keep = (token?: string | null) => {
      if (!isOutdated) setSession({userId, token: token ?? undefined});
    };
    loadAuth()
      .then((auth) => auth.getIdToken())
      .then(keep, () => keep());
    return () => {
      isOutdated = true;
    };
  }, [userId, hasToken, storedToken]);
  return userId ? session : undefined;
}
