import {useEffect} from 'react';
import {View} from 'react-native';
import {useNavigation} from '@react-navigation/native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {isNonProductionBuild} from '@/core/configRegistry';
import {withoutQuery} from '@/core/log';
import {WebPage} from '@/platform/webPage';
import type {PageRequest} from '@/platform/webPage/types';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {CloseBar, CloseScreenButton} from './CloseBar';
import {followLink} from './followLink';
import type {PageHeaders} from './pageRules';
import {PageLoading, renderPageFailure} from './PageStates';
import {usePageHeaders} from './usePageHeaders';

type Props = {
  url: string;
  /** The page begins at the top edge, and the close button floats over it. */
  fullscreen?: boolean;
  showClose?: boolean;
  headers?: PageHeaders;
  /** Called when the screen closes, for whatever reason. */
  onClose?: () => void;
  /** Decides whether the page may load a URL. By default, only web pages open in this view. */
  onShouldStartLoadWithRequest?: (request: PageRequest) => boolean;
};

/** Fills a screen with a web page. Our own pages also get the user's token. */
export function WebView({
  url,
  fullscreen = false,
  showClose = true,
  headers = {},
  onClose,
  onShouldStartLoadWithRequest = opensInWebView,
}: Props) {
  const {top, bottom} = useSafeAreaInsets();
  const pageHeaders = usePageHeaders(url, headers);
  useLogOpenedUrl(url);
  useBeforeRemove(onClose);
  const hasBar = showClose && !fullscreen;
  return (
    <View className="flex-1 bg-white" style={{paddingTop: hasBar ? top : 0, paddingBottom: bottom}}>
      {hasBar && <CloseBar />}
      <View className="flex-1">
        {pageHeaders ? (
          <WebPage
            url={url}
            headers={pageHeaders}
            onShouldStartLoadWithRequest={onShouldStartLoadWithRequest}
            debuggable={isNonProductionBuild()}
            loading={<PageLoading />}
            renderFailure={renderPageFailure}
          />
        ) : (
          <PageLoading />
        )}
      </View>
      {showClose && fullscreen && (
        // Not on the status bar, where a press would not reach the button.
        <View className="absolute right-3.5" style={{top: Math.max(14, top)}}>
          <CloseScreenButton />
        </View>
      )}
    </View>
  );
}

const opensInWebView = (request: PageRequest) => followLink(request) === 'here';

function useLogOpenedUrl(url: string) {
  const {logEvent} = useAnalytics();
  useEffect(() => {
    // The query of a payment page holds names and addresses.
    if (url) logEvent(ANALYTICS_EVENT.WEBVIEW_OPEN_URL, {url: withoutQuery(url)});
  }, [url, logEvent]);
}

function useBeforeRemove(listener?: () => void) {
  const navigation = useNavigation();
  useEffect(
    () => listener && navigation.addListener('beforeRemove', () => listener()),
    [navigation, listener],
  );
}
