import {useEffect} from 'react';
import {useNavigation} from '@react-navigation/native';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import {log} from '@/core/log';
import {useNavigationParam} from '@/core/navigation/useNavigationParam';
import {IS_ANDROID} from '@/core/platformFlags';
import {links} from '@/platform/links';
import type {PageRequest} from '@/platform/webPage/types';
import {getLinkTarget, isWebAddress, type PageHeaders} from './pageRules';
import {WebView} from './WebView';

type Params = {url: string; fullscreen?: boolean; headers?: PageHeaders};

declare module '@/core/screens' {
  interface RouteParams {
    webViewScreen: Params;
    webViewScreenModal: Params;
  }
}

/** Shows the web page of its route. Links from outside lead here too, so the address can be anything. */
export function WebViewScreen() {
  const leave = useStableCallback(useNavigation().goBack);
  const url = useNavigationParam('url', '');
  const fullscreen = useNavigationParam('fullscreen', false);
  const headers = useNavigationParam<PageHeaders | string | string[]>('headers', {});
  const isPage = isWebAddress(url);

  useEffect(() => {
    if (!isPage) leave();
  }, [isPage, leave]);
  if (!isPage) return null;

  const follow = (request: PageRequest) => {
    const target = getLinkTarget(request);
    if (target === 'intent' && IS_ANDROID) open(request.url, 'Error opening intent-link:');
    if (target === 'system' || target === 'browser') open(request.url, 'Error:');
    if (target === 'browser') leave();
    return target === 'here';
  };
  return (
    <WebView
      url={url}
      fullscreen={fullscreen}
      // A link can say only texts; what the app itself sends along is a record.
      headers={typeof headers === 'string' || Array.isArray(headers) ? undefined : headers}
      onShouldStartLoadWithRequest={follow}
    />
  );
}

const open = (url: string, complaint: string) =>
  void links.openUrl(url).catch((error) => log.error(complaint, error));
