import {getTokenResult} from '@/core/auth';
import {useMemoizedValue} from '@/core/hooks/useMemoizedValue';
import {useSelector} from '@/core/store/hooks';
import {withToken, type PageHeaders} from './pageRules';

/**
 * The headers of a page request. They don't change when the token of the same user is renewed: new
 * headers would reload the page, and what was typed into it would be lost.
 */
export function usePageHeaders(url: string, headers: PageHeaders) {
  const {token, claims} = useSelector(getTokenResult) ?? {};
  return useMemoizedValue(withToken(url, headers, token), [
    url,
    JSON.stringify(headers),
    claims?.sub,
  ]);
}
