import {useReducer, useRef} from 'react';
import {WebView} from 'react-native-webview';
import {useBackButton} from '../backButton';
import type {WebPageProps} from './types';

export function WebPage(props: WebPageProps) {
  const [startCount, startOver] = useReducer((count: number) => count + 1, 0);
  // A new web view, because Android doesn't reload a URL if only its headers have changed.
  const key = JSON.stringify([props.headers, startCount]);
  return <Page key={key} {...props} startOver={startOver} />;
}

function Page({
  url,
  headers,
  onShouldStartLoadWithRequest,
  debuggable,
  loading,
  renderFailure,
  startOver,
}: WebPageProps & {startOver: () => void}) {
  const view = useRef<WebView>(null);
  const canGoBack = useRef(false);
  const isReloading = useRef(false);
  // Android's back button first goes back to earlier pages, as in a browser, then closes the view.
  useBackButton(() => (canGoBack.current ? view.current?.goBack() : false));
  return (
    <WebView
      ref={view}
      source={{uri: url, headers}}
      originWhitelist={['*']}
      // Otherwise cookies would show the pages of the previous account to the next one.
      incognito
      // A link that asks for a new window loads in this one.
      setSupportMultipleWindows={false}
      onShouldStartLoadWithRequest={(request) => {
        const sendsFormAgain = isReloading.current && request.navigationType === 'formresubmit';
        // A payment form that is sent twice could pay twice.
        if (sendsFormAgain) startOver();
        return !sendsFormAgain && (onShouldStartLoadWithRequest?.(request) ?? true);
      }}
      onNavigationStateChange={(page) => {
        canGoBack.current = page.canGoBack;
      }}
      webviewDebuggingEnabled={debuggable}
      // While another app is open, such as that of a bank, phones may end the page to save memory.
      // iOS can reload the page where it was. On Android, the web view can't be used any more.
      onContentProcessDidTerminate={() => {
        isReloading.current = true;
        view.current?.reload();
      }}
      onRenderProcessGone={startOver}
      onLoadEnd={() => {
        isReloading.current = false;
      }}
      startInLoadingState
      renderLoading={() => loading}
      renderError={() => renderFailure(startOver)}
      // Without a listener the web view logs the whole URL.
      onError={ignore}
    />
  );
}

const ignore = () => {};
