import {View} from 'react-native';
import {isNonProductionBuild} from '@/core/configRegistry';
import {useNavigationParam} from '@/core/navigation/useNavigationParam';
import {WebPage} from '@/platform/webPage';
import {CloseBar} from '@/ui/webView/CloseBar';
import {PageLoading, renderPageFailure} from '@/ui/webView/PageStates';

declare module '@/core/screens' {
  interface RouteParams {
    webViewAnonymousScreen: {url: string};
  }
}

/** A web page that gets no token, so it doesn't know who is signed in. */
export function WebViewAnonymousScreen() {
  const url = useNavigationParam('url', '');
  return (
    <View className="flex-1 bg-white">
      <CloseBar />
      <WebPage
        url={url}
        debuggable={isNonProductionBuild()}
        loading={<PageLoading />}
        renderFailure={renderPageFailure}
      />
    </View>
  );
}
