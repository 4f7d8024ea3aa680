import {useEffect} from 'react';
import {useNavigation} from '@react-navigation/native';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import {useNavigationParam} from '@/core/navigation/useNavigationParam';
import type {PageRequest} from '@/platform/webPage/types';
import {followLink} from './followLink';
import {isWebUrl, type PageHeaders} from './pageRules';
import {WebView} from './WebView';

type Params = {url: string; fullscreen?: boolean; headers?: PageHeaders};

declare module '@/core/screens' {
  interface RouteParams {
    webViewScreen: Params;
    webViewScreenModal: Params;
  }
}

/** Shows the web page of its route. Deep links can open this screen, so the URL can be anything. */
export function WebViewScreen() {
  const closeScreen = useStableCallback(useNavigation().goBack);
  const url = useNavigationParam('url', '');
  // Ignored in deep links, which pass only strings. The app itself passes a boolean and an object.
  const fullscreen = useNavigationParam<boolean | string>('fullscreen') === true;
  const headers = useNavigationParam<PageHeaders | string | string[]>('headers', {});
  const isPage = isWebUrl(url);

  useEffect(() => {
    if (!isPage) closeScreen();
  }, [isPage, closeScreen]);
  if (!isPage) return null;

  const shouldStartLoad = (request: PageRequest) => {
    const target = followLink(request);
    if (target === 'browser') closeScreen();
    return target === 'here';
  };
  return (
    <WebView
      url={url}
      fullscreen={fullscreen}
      headers={typeof headers === 'string' || Array.isArray(headers) ? undefined : headers}
      onShouldStartLoadWithRequest={shouldStartLoad}
    />
  );
}
