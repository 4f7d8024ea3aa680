import {useEffect} from 'react';
import {useNavigation} from '@react-navigation/native';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import {log, withoutQuery} from '@/core/log';
import {NAVIGATORS, SCREENS} from '@/core/screens';
import {links} from '@/platform/links';
import {postCustomerIOEmailLinkId} from './postCustomerIOEmailLinkId';
import {getAllowedUrl} from './redirects';

const REPORT_DELAY_MS = 1000;

/** Reports each pressed link of our e-mails, and shows its page. Mount this hook only once. */
export function useCIOEmailTracking() {
  const {navigate} = useNavigation();

  const handleDeepLink = useStableCallback((link: string) => {
    const query = URL.canParse(link) ? new URL(link).searchParams : undefined;
    const linkId = query?.get('link_id');
    if (!linkId) return log.error('No link_id parameter found in deep link URL');
    setTimeout(postCustomerIOEmailLinkId, REPORT_DELAY_MS, linkId);

    const redirectTo = query?.get('redirect_to');
    const url = redirectTo && readTarget(redirectTo);
    if (url) navigate(NAVIGATORS.app, {screen: SCREENS.webView, params: {url}});
  });

  useEffect(() => {
    links
      .initialUrl()
      .then((link) => link && handleDeepLink(link))
      .catch((error: unknown) => log.error('useCIOEmailTracking', error));
    return links.onUrl(handleDeepLink);
  }, [handleDeepLink]);
}

const readTarget = (redirectTo: string) => {
  try {
    return getAllowedUrl(redirectTo);
  } catch (error) {
    log.warn('Invalid redirect URL:', withoutQuery(redirectTo), error);
    return undefined;
  }
};
