import {WebView} from 'react-native-webview';
import type {WebPageProps} from './types';

export const WebPage = ({url, headers, allows, debuggable, loading, failure}: WebPageProps) => (
  <WebView
    // Android doesn't load the same address again for the sake of other headers.
    key={JSON.stringify(headers)}
    source={{uri: url, headers}}
    originWhitelist={['*']}
    // A link that asks for a new window loads in this one.
    setSupportMultipleWindows={false}
    onShouldStartLoadWithRequest={allows}
    webviewDebuggingEnabled={debuggable}
    startInLoadingState
    renderLoading={() => loading}
    renderError={() => failure}
    // Without a listener the kit writes the whole address to the console.
    onError={ignore}
  />
);

const ignore = () => {};
