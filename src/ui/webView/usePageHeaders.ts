import {getTokenResult} from '@/core/auth';
import {useHeld} from '@/core/hooks/useHeld';
import {useSelector} from '@/core/store/hooks';
import {withToken, type PageHeaders} from './pageRules';

/**
 * The headers of a page request. They don't change when the token of the same user is renewed: new
 * headers would reload the page, and what was typed into it would be lost.
 */
export function usePageHeaders(url: string, headers: PageHeaders) {
  const {token, claims} = useSelector(getTokenResult) ?? {};
  return useHeld(withToken(url, headers, token), [url, JSON.stringify(headers), claims?.sub]);
}
