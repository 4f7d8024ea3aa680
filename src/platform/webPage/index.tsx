import {useRef} from 'react';
import {WebView} from 'react-native-webview';
import {useBackButton} from '../backButton';
import type {WebPageProps} from './types';

export function WebPage({
  url,
  headers,
  onShouldStartLoadWithRequest,
  debuggable,
  loading,
  failure,
}: WebPageProps) {
  const view = useRef<WebView>(null);
  const canGoBack = useRef(false);
  // Android's back button first goes back to earlier pages, as in a browser, then closes the view.
  useBackButton(() => (canGoBack.current ? view.current?.goBack() : false));
  return (
    <WebView
      ref={view}
      // Android doesn't reload a URL if only its headers have changed.
      key={JSON.stringify(headers)}
      source={{uri: url, headers}}
      originWhitelist={['*']}
      // Otherwise cookies would show the pages of the previous account to the next one.
      incognito
      // A link that asks for a new window loads in this one.
      setSupportMultipleWindows={false}
      onShouldStartLoadWithRequest={onShouldStartLoadWithRequest}
      onNavigationStateChange={(page) => {
        canGoBack.current = page.canGoBack;
      }}
      webviewDebuggingEnabled={debuggable}
      startInLoadingState
      renderLoading={() => loading}
      renderError={() => failure}
      // Without a listener the web view logs the whole URL.
      onError={ignore}
    />
  );
}

const ignore = () => {};
