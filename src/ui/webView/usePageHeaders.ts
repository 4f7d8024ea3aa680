import {getTokenResult} from '@/core/auth';
import {useHeld} from '@/core/hooks/useHeld';
import {useSelector} from '@/core/store/hooks';
import {withToken, type PageHeaders} from './pageRules';

/**
 * What to send with the request for a page. A renewed token of the same user changes nothing:
 * the page would load anew, and what somebody has typed into it would be lost.
 */
export function usePageHeaders(url: string, headers: PageHeaders) {
  const {token, claims} = useSelector(getTokenResult) ?? {};
  return useHeld(withToken(url, headers, token), [url, JSON.stringify(headers), claims?.sub]);
}
