import {useEffect, useRef, useState, type RefObject} from 'react';
import {View} from 'react-native';
import type {WebPageProps} from './types';

/**
 * Shows the page in an iframe. It can't send headers, so our own pages don't know who is signed in.
 * It also can't ask the app before it follows a link, or report that a page has failed to load.
 */
export const WebPage = (props: WebPageProps) => (
  // Reloads if the URL or the headers change, as on phones.
  <Frame key={JSON.stringify([props.url, props.headers])} {...props} />
);

function Frame({url, onShouldStartLoadWithRequest, loading, renderFailure}: WebPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const [isLoading, setIsLoading] = useState(true);
  // Stays true when the connection is lost, so that a loaded page remains visible.
  const [canLoad, setCanLoad] = useState(navigator.onLine);
  useLinksToApp(frame, onShouldStartLoadWithRequest);
  if (!canLoad) {
    return <View style={{flex: 1}}>{renderFailure(() => setCanLoad(navigator.onLine))}</View>;
  }

  const [, , host] = url.split('/');
  return (
    <View style={{flex: 1}}>
      <iframe ref={frame} src={url} title={host} style={fill} onLoad={() => setIsLoading(false)} />
      {isLoading && loading}
    </View>
  );
}

/** An iframe can't open links into the app. Our own pages post them to the app as `{link}`. */
function useLinksToApp(
  frame: RefObject<HTMLIFrameElement | null>,
  onShouldStartLoadWithRequest: WebPageProps['onShouldStartLoadWithRequest'],
) {
  useEffect(() => {
    const follow = ({source, data}: MessageEvent<{link?: unknown} | null>) => {
      const isFromPage = source === frame.current?.contentWindow;
      if (isFromPage && typeof data?.link === 'string')
        onShouldStartLoadWithRequest?.({url: data.link});
    };
    window.addEventListener('message', follow);
    return () => window.removeEventListener('message', follow);
  }, [frame, onShouldStartLoadWithRequest]);
}

const fill = {width: '100%', height: '100%', borderWidth: 0};
