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
import {CloseBar, CloseCross} from './CloseBar';
import {followLink} from './followLink';
import type {PageHeaders} from './pageRules';
import {PageFailure, PageLoading} from './PageStates';
import {usePageHeaders} from './usePageHeaders';

type Props = {
  url: string;
  /** The page begins at the top edge, and the close button floats over it. */
  fullscreen?: boolean;
  showClose?: boolean;
  headers?: PageHeaders;
  /** Called when the screen goes, in whatever way. */
  onClose?: () => void;
  /** Decides about everything that the page wants to load. Without it, other links than to pages leave the app. */
  onShouldStartLoadWithRequest?: (request: PageRequest) => boolean;
};

/** Fills a screen with a web page. Pages of our own learn who is signed in. */
export function WebView({
  url,
  fullscreen = false,
  showClose = true,
  headers = {},
  onClose,
  onShouldStartLoadWithRequest = showsHere,
}: Props) {
  const {top, bottom} = useSafeAreaInsets();
  const pageHeaders = usePageHeaders(url, headers);
  useOpenedEvent(url);
  useBeforeRemove(onClose);
  const hasBar = showClose && !fullscreen;
  return (
    <View className="flex-1 bg-white" style={{paddingTop: hasBar ? top : 0, paddingBottom: bottom}}>
      {hasBar && <CloseBar />}
      <WebPage
        url={url}
        headers={pageHeaders}
        allows={onShouldStartLoadWithRequest}
        debuggable={isNonProductionBuild()}
        loading={<PageLoading />}
        failure={<PageFailure />}
      />
      {showClose && fullscreen && (
        // Below the status bar, where a press would not arrive.
        <View className="absolute right-3.5" style={{top: Math.max(14, top)}}>
          <CloseCross />
        </View>
      )}
    </View>
  );
}

const showsHere = (request: PageRequest) => followLink(request) === 'here';

function useOpenedEvent(url: string) {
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
