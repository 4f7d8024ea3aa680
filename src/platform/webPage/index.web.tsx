import {useEffect, useRef, useState, type RefObject} from 'react';
import {View} from 'react-native';
import {onConnectionChange} from '../connectivity';
import type {WebPageProps} from './types';

/**
 * The page in a frame. What a frame cannot do: send headers, so our own pages don't know who is signed in;
 * ask before it follows a link; tell that a page didn't load, unless there is no connection at all.
 */
export const WebPage = (props: WebPageProps) => (
  // Loads anew whenever a phone would.
  <Frame key={JSON.stringify([props.url, props.headers])} {...props} />
);

function Frame({url, allows, loading, failure}: WebPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const [isLoading, setIsLoading] = useState(true);
  const canLoad = useConnectionOnce();
  useLinksToApp(frame, allows);
  if (!canLoad) return <View style={{flex: 1}}>{failure}</View>;

  const [, , host] = url.split('/');
  return (
    <View style={{flex: 1}}>
      <iframe ref={frame} src={url} title={host} style={fill} onLoad={() => setIsLoading(false)} />
      {isLoading && loading}
    </View>
  );
}

/** Whether there has been a connection since the page was opened: what has loaded stays without one. */
function useConnectionOnce() {
  const [wasConnected, setWasConnected] = useState(navigator.onLine);
  useEffect(() => onConnectionChange(({isConnected}) => isConnected && setWasConnected(true)), []);
  return wasConnected;
}

/** A frame can't leave for the app's own links. Pages that know it post them to the app, as `{link}`. */
function useLinksToApp(frame: RefObject<HTMLIFrameElement | null>, allows: WebPageProps['allows']) {
  useEffect(() => {
    const follow = ({source, data}: MessageEvent<{link?: unknown} | null>) => {
      const isFromPage = source === frame.current?.contentWindow;
      if (isFromPage && typeof data?.link === 'string') allows?.({url: data.link});
    };
    window.addEventListener('message', follow);
    return () => window.removeEventListener('message', follow);
  }, [frame, allows]);
}

const fill = {width: '100%', height: '100%', borderWidth: 0};
