import {useRef} from 'react';
import {WebView} from 'react-native-webview';
import {useBackButton} from '../backButton';
import type {WebPageProps} from './types';

export function WebPage({url, headers, allows, debuggable, loading, failure}: WebPageProps) {
  const view = useRef<WebView>(null);
  const canGoBack = useRef(false);
  // Android's button leads from page to page, as in a browser, before it closes the view.
  useBackButton(() => (canGoBack.current ? view.current?.goBack() : false));
  return (
    <WebView
      ref={view}
      // Android doesn't load the same address again for the sake of other headers.
      key={JSON.stringify(headers)}
      source={{uri: url, headers}}
      originWhitelist={['*']}
      // Cookies would show the next account the pages of the last one.
      incognito
      // A link that asks for a new window loads in this one.
      setSupportMultipleWindows={false}
      onShouldStartLoadWithRequest={allows}
      onNavigationStateChange={(page) => {
        canGoBack.current = page.canGoBack;
      }}
      webviewDebuggingEnabled={debuggable}
      startInLoadingState
      renderLoading={() => loading}
      renderError={() => failure}
      // Without a listener the kit writes the whole address to the console.
      onError={ignore}
    />
  );
}

const ignore = () => {};
